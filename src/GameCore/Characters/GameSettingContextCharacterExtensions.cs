namespace GameCore.CharactersGameCore;

public static class GameSettingContextCharacterExtensions
{
    /// <summary>Adds experience and raises the level as far as it reaches; what is left at the last level is lost.</summary>
    public static void CheckCharLevel(this GameSettingContext settings, ref int level, ref long nowExp, int maxLevel, long addExp)
    {
        while (addExp > 0 && level < maxLevel)
        {
            var need = settings.Exps.Find((uint)level + 1)?.CharExp ?? 0;
            if (need <= 0)
                return;
            var total = nowExp + addExp;
            if (total < need)
            {
                nowExp = total;
                return;
            }
            nowExp = 0;
            level++;
            addExp = total - need;
        }
    }
}

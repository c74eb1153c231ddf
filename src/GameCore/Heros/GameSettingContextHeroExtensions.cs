namespace GameCore.HerosGameCore;

/// <summary>What heroes need and cost to grow.</summary>
public static class GameSettingContextHeroExtensions
{
    public static uint GetHeroExceedPrice(this GameSettingContext settings, int star) =>
        GetByStar(settings, SysValSetting.ID.HeroExceedPrice_First, star);

    /// <summary>The hero's fragments that the next star costs; 0 means that there is no next star.</summary>
    public static uint GetHeroExceedCost(this GameSettingContext settings, int star) =>
        GetByStar(settings, SysValSetting.ID.HeroExceedCost_First, star);

    /// <summary>The fragments that a hero drawn once more turns into.</summary>
    public static uint GetHeroTransToFrag(this GameSettingContext settings, HeroRare rare) =>
        GetByRare(settings, SysValSetting.ID.HeroTransToFragCnt_N, rare);

    /// <summary>The fragments that unlock a hero; 0 means that fragments cannot.</summary>
    public static uint GetHeroUnlockCost(this GameSettingContext settings, HeroRare rare) =>
        GetByRare(settings, SysValSetting.ID.HeroUnLockNeedSoul_N, rare);

    /// <summary>The soul coins that one fragment is worth.</summary>
    public static uint GetHeroFragToSoul(this GameSettingContext settings, HeroRare rare) =>
        GetByRare(settings, SysValSetting.ID.HeroFragToSoul_N, rare);

    /// <summary>Sums the experience of the next levels. False when one of them cannot be reached.</summary>
    public static bool GetHeroTotalNeedExp(this GameSettingContext settings, int level, int levels, uint nowExp, out long total)
    {
        total = 0;
        for (var i = 1; i <= levels; i++)
        {
            if (settings.Exps.Find((uint)(level + i)) is not { HeroExp: not 0 } row)
                return false;
            total += row.HeroExp;
        }
        total -= nowExp;
        return true;
    }

    /// <inheritdoc cref="LevelUp.AddExp"/>
    public static bool CheckHeroLevel(
        this GameSettingContext settings, ref int level, ref uint exp, out bool levelUp, out long maxExp, int maxLevel, float costScale, long addExp) =>
        LevelUp.AddExp(settings, row => row.HeroExp, ref level, ref exp, out levelUp, out maxExp, maxLevel, costScale, addExp);

    private static uint GetByStar(GameSettingContext settings, SysValSetting.ID first, int star) =>
        star is >= 1 and <= 4 ? GetValue(settings, first + (uint)(star - 1)) : 0;

    private static uint GetByRare(GameSettingContext settings, SysValSetting.ID first, HeroRare rare) =>
        rare <= HeroRare.SSR ? GetValue(settings, first + (uint)rare) : 0;

    private static uint GetValue(GameSettingContext settings, SysValSetting.ID id) =>
        settings.TryGetSysVal(id, out uint value) ? value : 0;
}

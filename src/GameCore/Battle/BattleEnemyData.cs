namespace GameCore.BattleGameCore;

/// <summary>An enemy of a finished battle together with its row, for the checks of the server.</summary>
public class BattleEnemyData(GameSettingContext settings, BattleHeroData data) : BattleHeroData(data)
{
    public EnemySetting? EnemySetting { get; } = settings.Enemys.Find(data.EnemyId);

    public bool Exist => EnemySetting != null;
}

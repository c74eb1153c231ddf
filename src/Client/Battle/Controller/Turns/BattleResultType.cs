namespace Assets.Modules.Battle;

public enum BattleResultType : byte
{
    /// <summary>The battle goes on.</summary>
    None = 0,

    Player_Win = 1,
    Enemy_Win = 2,
}

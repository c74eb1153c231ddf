namespace Assets.Modules.Battle;

/// <summary>A recorded battle as designers pass it on, written with <see cref="Norv.Utilities.RecordText"/>.</summary>
public class ReplayLog
{
    public string Info = "";

    /// <summary>The text form of a <see cref="GameCore.BattleGameCore.BattleAllChessData"/>.</summary>
    public string BattleData = "";
}

using GameCore.BattleGameCore;

namespace PracticeServer.Players;

/// <summary>The battle that a player has started, kept until its end is reported; and the last answer to that.</summary>
public class RunningBattle
{
    public uint StageId;
    public BattleType Type;

    /// <summary>Whom an arena fight is against.</summary>
    public Guid DefenderId;

    /// <summary>Seed of the command log's checksum.</summary>
    public int StepSeed;

    /// <summary>Seeds of what chests hold and of captures, which the server draws again.</summary>
    public int BoxSeed, MonsterSeed;

    /// <summary>The party has been placed. Until then the player may still go, also by ending the game.</summary>
    public bool HasBegun;

    /// <summary>Sent again when the client asks again, so that nothing is paid twice.</summary>
    public M2C_BattleFinish? Answer;

    public bool IsOpen => Answer == null;

    public bool IsOpenArenaFight => Type == BattleType.MonsterPvp && IsOpen;
}

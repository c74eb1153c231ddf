using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>A fight in the player's record.</summary>
public class MonsterPvpResult : ProtocolBase
{
    /// <summary>0 when the player won.</summary>
    public byte result;

    /// <summary>A <see cref="Side"/>.</summary>
    public byte side;

    public int AddHonor;
    public string OpponentName = "";
    public int OpponentLv;

    /// <summary>The monsters of the opponent: pairs of a row id and a level, each joined by "#", separated by "/".</summary>
    public string OpponentParty = "";

    public DateTime time;

    /// <summary>The player's part in the fight.</summary>
    public enum Side : byte
    {
        Atker = 0,
        Defer = 1,
    }
}

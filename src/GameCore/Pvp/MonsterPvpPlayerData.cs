using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Where a player stands in the monster arena.</summary>
public class MonsterPvpPlayerData : ProtocolBase
{
    public Guid CharacterId;
    public Hierarchy Hierarchy;
    public SubHierarchy SubHierarchy;

    /// <summary>Counted from the entry into the step; see <see cref="MonsterPvpExtension.CalcTotalHonor(GameSettingContext, MonsterPvpPlayerData)"/>.</summary>
    public int Honor;

    // The last kill rewards that were collected; only the server reads these.
    public ulong LastGetKillRewardBasic;
    public ulong LastGetKillRewardHonor;

    public ulong TotalKill;
    public uint AtkWinCnt;
    public uint AtkCnt;

    /// <summary>Attacks won in a row.</summary>
    public uint ContinueAtkWinCnt;

    public uint WinPoint;

    /// <summary>How often the opponents can still be exchanged.</summary>
    public uint RefreshCnt;

    public uint TicketCnt;
    public DateTime NextResetTime;
    public uint DefWinCnt;
    public uint DefCnt;
    public int Rank;

    /// <summary>The hero shown as the player's picture.</summary>
    public uint MainHeroId;

    public string Name = "";
    public string Desc = "";
    public MonsterPvpPartyData[]? PartyDatas;
    public OpponentData[]? Opponents;

    public MonsterPvpPlayerData()
    {
    }

    /// <summary>Leaves out what belongs to the player rather than to the arena: rank, picture, name and description.</summary>
    public MonsterPvpPlayerData(MonsterPvpPlayerData other)
    {
        CharacterId = other.CharacterId;
        Hierarchy = other.Hierarchy;
        SubHierarchy = other.SubHierarchy;
        Honor = other.Honor;
        LastGetKillRewardBasic = other.LastGetKillRewardBasic;
        LastGetKillRewardHonor = other.LastGetKillRewardHonor;
        TotalKill = other.TotalKill;
        AtkWinCnt = other.AtkWinCnt;
        AtkCnt = other.AtkCnt;
        ContinueAtkWinCnt = other.ContinueAtkWinCnt;
        WinPoint = other.WinPoint;
        RefreshCnt = other.RefreshCnt;
        TicketCnt = other.TicketCnt;
        NextResetTime = other.NextResetTime;
        DefWinCnt = other.DefWinCnt;
        DefCnt = other.DefCnt;
        PartyDatas = other.PartyDatas;
        Opponents = other.Opponents;
    }

    public MonsterPvpPartyData[]? AtkPartyDatas => MonsterPvpPartyData.Select(PartyDatas, PartyType.Atk);

    public MonsterPvpPartyData[]? DefPartyDatas => MonsterPvpPartyData.Select(PartyDatas, PartyType.Def);
}

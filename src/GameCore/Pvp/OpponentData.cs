/*
 * Holds an opponent's standing and party records, with views that split the party by type.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>A player whom one can attack in the monster arena.</summary>
public class OpponentData : ProtocolBase
{
    public Guid CharacterId;
    public string CharacterName = "";
    public int CharacterLv;
    public Hierarchy Hierarchy;
    public SubHierarchy SubHierarchy;
    /// <summary>
    /// Honor within the present step only; CalcTotalHonor adds the thresholds of the steps reached.
    /// </summary>
    public int Honor;
    public uint AtkWinCnt;
    public uint AtkCnt;
    public uint ContinueAtkWinCnt;
    public uint WinPoint;
    public uint RefreshCnt;
    public uint TicketCnt;
    public DateTime NextResetTime;
    public uint DefWinCnt;
    public uint DefCnt;
    public int Rank;
    public uint MainHeroId;
    public MonsterPvpPartyData[]? PartyDatas;

    /// <summary>
    /// Filtered anew on each read: null if PartyDatas is null, empty if no monster matches.
    /// </summary>
    public MonsterPvpPartyData[]? AtkPartyDatas => MonsterPvpPartyData.Select(PartyDatas, PartyType.Atk);

    public MonsterPvpPartyData[]? DefPartyDatas => MonsterPvpPartyData.Select(PartyDatas, PartyType.Def);
}

using GameCore.MonstersGameCore;
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>One monster of a party in the monster arena.</summary>
public class MonsterPvpPartyData : ProtocolBase
{
    public Guid CharacterId;
    public Guid MonsterId;

    /// <summary>A <see cref="PartyType"/>.</summary>
    public byte cPartyType;

    // Its cell on the battle map.
    public int PosX;
    public int PosY;

    public uint ActionOrder;
    public MonsterData? MonsterData;

    public MonsterPvpPartyData()
    {
    }

    public MonsterPvpPartyData(Guid characterId, Guid monsterId, byte partyType, int posX, int posY, uint actionOrder, MonsterData? monsterData)
    {
        CharacterId = characterId;
        MonsterId = monsterId;
        cPartyType = partyType;
        PosX = posX;
        PosY = posY;
        ActionOrder = actionOrder;
        MonsterData = monsterData;
    }

    public MonsterPvpPartyData(MonsterPvpPartyData other) => RecordCopy.Fill(this, other);

    /// <summary>The monsters of one party, in their order; none when there are no records at all.</summary>
    internal static MonsterPvpPartyData[]? Select(MonsterPvpPartyData[]? parties, PartyType type) =>
        parties == null ? null : Array.FindAll(parties, monster => monster?.cPartyType == (byte)type);
}

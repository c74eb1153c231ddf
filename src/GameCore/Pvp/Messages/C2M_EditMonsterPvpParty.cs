/*
 * Carries monsters for the arena parties, with a party type as a raw byte.
 */
using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class C2M_EditMonsterPvpParty : ProtocolBase
{
    public MonsterPvpPartyData[] PvpPartyDatas = [];

    /// <summary>A <see cref="PvpGameCore.PartyType"/>.</summary>
    public byte PartyType;
}

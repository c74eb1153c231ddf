/*
 * Names a monster to feed, the item and its amount.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_FeedMonster : ProtocolBase
{
    public Guid MonsterId;
    public uint ItemId;
    public uint Amount;
}

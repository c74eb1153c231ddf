/*
 * Carries item log entries on their own, without any stacks.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class M2C_UpdateItemLog : ProtocolBase
{
    public ItemLog[] UpdateItemsLog = [];
}

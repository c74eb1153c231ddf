/*
 * Carries a player's item stacks together with the item log entries.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class M2C_LoadItem : ProtocolBase
{
    public ItemData[] Datas = [];
    public ItemLog[] LogDatas = [];
}

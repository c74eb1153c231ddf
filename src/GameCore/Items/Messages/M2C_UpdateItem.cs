/*
 * Carries changed stacks, with those to delete apart from those to update.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class M2C_UpdateItem : ProtocolBase
{
    public ItemData[] DeleteItems = [];
    public ItemData[] UpdateItems = [];
}

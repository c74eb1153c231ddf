using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

/// <summary>A number of items of one kind.</summary>
public class ItemCnt : ProtocolBase
{
    public uint uItemID;
    public uint Num;

    public ItemCnt()
    {
    }

    public ItemCnt(uint itemId, uint num)
    {
        uItemID = itemId;
        Num = num;
    }
}

/*
 * Asks to sell SellNum items from the stack with this Id.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class C2M_SellItem : ProtocolBase
{
    public Guid Id;
    public int SellNum;
}

/*
 * Answers a sale with the outcome that ItemTrade.CheckSell names, and with coins and a stack that
 * may be null.
 */
using GameCore.CoinsGameCore;
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class M2C_SellItem : ProtocolBase
{
    public enum ResultType : byte
    {
        Success = 0,
        ItemDataError = 1,
        CanNotSell = 2,
        ItemAmountError = 3,
    }

    public ResultType Result;
    public CoinData? CoinData;
    public ItemData? UpdateItem;
}

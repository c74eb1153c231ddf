/*
 * Answers the use of an item with the outcome, the stack and the rewards. ItemTrade.CheckUse
 * yields the values up to APFull; the later ones come from elsewhere.
 */
using Norv.Network.Protocols;

namespace GameCore.ItemsGameCore;

public class M2C_UseItem : ProtocolBase
{
    public enum ResultType : byte
    {
        Success = 0,
        ItemDataError = 1,
        CanNotUse = 2,
        ItemAmountError = 3,
        APFull = 4,
        BadgeCountMax = 5,
        SaveGetItemFaulted = 6,
        MonsterCountMax = 7,
    }

    public ResultType Result;
    public ItemData? UpdateItem;
    public GetItemBoxData[] RewardItemList = [];
}

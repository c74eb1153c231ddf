/*
 * Decides whether a stack may be sold or used, without changing it. The checks run from missing
 * data to the kind of item to the amount, and the first that fails gives the result.
 */
namespace GameCore.ItemsGameCore;

/// <summary>What the server decides about selling and using a stack.</summary>
public static class ItemTrade
{
    public static M2C_SellItem.ResultType CheckSell(ItemData? item, ItemSetting? setting, int num)
    {
        if (item == null || setting == null)
            return M2C_SellItem.ResultType.ItemDataError;
        if (!setting.IsSellable)
            return M2C_SellItem.ResultType.CanNotSell;
        // With a count of 5, selling 5 succeeds, while 0, -1 and 6 give ItemAmountError.
        return num > 0 && num <= item.Count ? M2C_SellItem.ResultType.Success : M2C_SellItem.ResultType.ItemAmountError;
    }

    /// <summary>
    /// The product is a long: a price of 3,000,000 times 1,000 gives 3,000,000,000, beyond int.
    /// CheckSell is what keeps num positive.
    /// </summary>
    public static long GetSellMoney(ItemSetting setting, int num) => (long)setting.Price * num;

    /// <param name="apRecoverMax">Stamina is already at the most that recovery may lead to.</param>
    public static M2C_UseItem.ResultType CheckUse(ItemData? item, ItemSetting? setting, bool apRecoverMax)
    {
        if (item == null || setting == null)
            return M2C_UseItem.ResultType.ItemDataError;
        if (!setting.IsUseable)
            return M2C_UseItem.ResultType.CanNotUse;
        if (item.Count == 0)
            return M2C_UseItem.ResultType.ItemAmountError;
        // Full stamina blocks stamina items only; currency items and boxes can still be used.
        return setting.ItemFunction == ItemFunction.APRecover && apRecoverMax
            ? M2C_UseItem.ResultType.APFull
            : M2C_UseItem.ResultType.Success;
    }
}

using GameCore.ItemsGameCore;

namespace GameCore;

/// <summary>Experience items fed to heroes and monsters.</summary>
internal static class ExpFood
{
    /// <summary>In the order in which both strengthening replies list these results, from their NO_ITEM on.</summary>
    public enum Result : byte
    {
        NoItem,
        ItemCountError,
        NoItemData,
        ItemFunctionError,
        CostItemFault,
        Success,
    }

    /// <summary>Takes all of the food or nothing.</summary>
    public static Result Eat(ItemCnt[]? food, ItemFunction function, GameSettingContext settings, Purse purse, out long exp)
    {
        exp = 0;
        if (food is not { Length: > 0 })
            return Result.NoItem;
        // A kind that is listed twice must be held twice.
        var kinds = food.GroupBy(item => item.uItemID, item => (long)item.Num).Select(kind => (Id: kind.Key, Num: kind.Sum())).ToArray();
        foreach (var (id, num) in kinds)
        {
            if (settings.Items.Find(id) is not { } item)
                return Result.NoItemData;
            if (item.ItemFunction != function)
                return Result.ItemFunctionError;
            if (num == 0 || !purse.HasItem(id, num))
                return Result.ItemCountError;
            exp += item.FuncValue1 * num;
        }
        foreach (var (id, num) in kinds)
            purse.TakeItem(id, (uint)num);
        return Result.Success;
    }
}

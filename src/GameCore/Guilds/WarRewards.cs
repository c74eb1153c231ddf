using GameCore.ItemsGameCore;

namespace GameCore.GuildsGameCore;

internal static class WarRewards
{
    /// <summary>Pairs without an item or a count give nothing.</summary>
    public static ItemCnt[] List(params (uint Id, uint Count)[] columns) =>
        [.. columns.Where(column => column.Id != 0 && column.Count != 0).Select(column => new ItemCnt(column.Id, column.Count))];
}

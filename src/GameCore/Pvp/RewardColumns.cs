using GameCore.ItemsGameCore;

namespace GameCore.PvpGameCore;

/// <summary>Reads reward columns, each an item id and a count.</summary>
internal static class RewardColumns
{
    /// <summary>Columns that name the same item become one reward, which stands where the last of them stood.</summary>
    public static ItemCnt[] Merge(params uint[]?[] columns)
    {
        var rewards = new List<ItemCnt>();
        foreach (var column in columns)
        {
            if (Read(column) is not { } reward)
                continue;
            reward.Num += rewards.Find(other => other.uItemID == reward.uItemID)?.Num ?? 0;
            rewards.RemoveAll(other => other.uItemID == reward.uItemID);
            rewards.Add(reward);
        }
        return [.. rewards];
    }

    public static ItemCnt? Read(uint[]? column) => column is { Length: >= 2 } ? new ItemCnt(column[0], column[1]) : null;
}

namespace GameCore.ItemsGameCore;

/// <summary>Running counts of the items a player has gathered, by kind.</summary>
public class ItemLogManagerBase : UintDataManagerBase<ItemLog>
{
    protected override uint GetUintKey(ItemLog data) => data.SettingId;

    public ItemLog? GetItemLog(uint settingId) => TryGet(settingId, out var log) ? log : null;

    public uint GetItemLogCount(uint settingId) => GetItemLog(settingId)?.Count ?? 0;

    public void UpdateItemLog(ItemLog? log) => Set(log);

    public void UpdateItemLog(IEnumerable<ItemLog?>? logs) => Set(logs);

    /// <summary>A weekly activity opens a stage once enough of its item has been gathered; 0 asks for nothing.</summary>
    public bool CheckActivityStageIsOpen(uint activityItemId, uint activityItemCount) =>
        activityItemId == 0 || activityItemCount == 0 || GetItemLogCount(activityItemId) >= activityItemCount;
}

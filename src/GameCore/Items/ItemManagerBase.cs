/*
 * Keeps a player's item stacks in the inherited store, keyed by each stack's own Id, so one
 * setting id can have several stacks. Changes go through UpdateItem, which keeps a stack of count
 * 0 out of the store.
 */
namespace GameCore.ItemsGameCore;

/// <summary>A player's stacks of items.</summary>
public class ItemManagerBase(GameSettingContext settings) : GuidDataManagerBase<ItemData>
{
    public GameSettingContext Settings { get; } = settings;

    protected override Guid GetGuidKey(ItemData data) => data.Id;

    public virtual IEnumerable<ItemData> GetItem(uint settingId) => GetAll(item => item.SettingId == settingId);

    public ItemData? GetItem(Guid id) => TryGet(id, out var item) ? item : null;

    /// <summary>
    /// Sums as long and caps the result, so large stacks cannot overflow: two stacks of
    /// 2,000,000,000 give 2,147,483,647, not a negative number.
    /// </summary>
    public int GetItemCount(uint settingId) => (int)Math.Min(GetItem(settingId).Sum(item => (long)item.Count), int.MaxValue);

    /// <summary>A stack without items leaves the store.</summary>
    public void UpdateItem(ItemData? item)
    {
        // A null item does not match this pattern and goes on to Set.
        if (item is { Count: 0 })
            Remove(item);
        else
            Set(item);
    }

    public void UpdateItem(IEnumerable<ItemData?>? items)
    {
        foreach (var item in items ?? [])
            UpdateItem(item);
    }

    public void DeleteItem(ItemData? item) => Remove(item);

    public void DeleteItem(IEnumerable<ItemData?>? items) => Remove(items);
}

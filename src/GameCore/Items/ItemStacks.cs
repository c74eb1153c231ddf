namespace GameCore.ItemsGameCore;

/// <summary>Puts items into a player's stacks and takes them out, as the server does it. Both return the changed stacks.</summary>
public static class ItemStacks
{
    /// <summary>Fills the stacks of the kind up to their limit, then opens new ones.</summary>
    public static ItemData[] Put(this ItemManagerBase items, Guid characterId, uint settingId, uint count, DateTime now)
    {
        var limit = items.Settings.Items.Find(settingId)?.StackNum ?? 0;
        if (limit == 0)
            limit = uint.MaxValue;
        var changed = new List<ItemData>();
        foreach (var item in items.GetItem(settingId).Where(item => item.Count < limit).ToArray())
        {
            if (count == 0)
                break;
            Fill(item);
        }
        while (count > 0)
            Fill(new ItemData(characterId, settingId, 0) { Id = Guid.NewGuid(), CreateTime = now });
        return [.. changed];

        void Fill(ItemData item)
        {
            var added = Math.Min(limit - item.Count, count);
            item.Count += added;
            item.UpdateTime = now;
            count -= added;
            items.UpdateItem(item);
            changed.Add(item);
        }
    }

    /// <summary>Takes all or nothing: without enough items the result is null and no stack changes.</summary>
    public static ItemData[]? Take(this ItemManagerBase items, uint settingId, uint count, DateTime now)
    {
        var stacks = items.GetItem(settingId).ToArray();
        if (stacks.Sum(item => (long)item.Count) < count)
            return null;
        var changed = new List<ItemData>();
        foreach (var item in stacks)
        {
            if (count == 0)
                break;
            var taken = Math.Min(item.Count, count);
            item.Count -= taken;
            item.UpdateTime = now;
            count -= taken;
            items.UpdateItem(item);
            changed.Add(item);
        }
        return [.. changed];
    }
}

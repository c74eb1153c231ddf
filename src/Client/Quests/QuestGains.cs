using Assets.Modules.Characters;
using GameCore.ItemsGameCore;
using Vyr.Hub;

namespace Vyr.Quests;

/// <summary>Gathers what claims have brought until it is shown: the rewards in one list, then a new level.</summary>
public sealed class QuestGains
{
    private readonly Character _character = GData.Instance.GetRequiredService<Character>();
    private readonly List<ItemCnt> _items = [];
    private int? _levelBefore;

    /// <summary>Comes before a claim is sent, since the level changes before the answer is there.</summary>
    public void Begin()
    {
        if (_items.Count == 0)
            _levelBefore = _character.Level;
    }

    public void Add(ItemCnt[]? items) => _items.AddRange(items ?? []);

    /// <param name="then">Runs when the player has seen all; not if there was nothing.</param>
    public void Show(Action? then = null)
    {
        if (_items.Count == 0)
            return;
        // Several claims may have brought the same.
        ItemData[] items = [.. _items.GroupBy(gain => gain.uItemID, (item, same) => new ItemData(Guid.Empty, item, (uint)same.Sum(gain => gain.Num)))];
        var (before, after) = (_levelBefore ?? _character.Level, _character.Level);
        _items.Clear();
        _levelBefore = null;
        AlertRewardList.Show(items, () =>
        {
            if (after <= before || PlayerLvUpWnd.Create(null, before, after, then) == null)
                then?.Invoke();
        });
    }
}

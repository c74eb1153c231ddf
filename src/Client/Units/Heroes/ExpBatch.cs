using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;

namespace HeroSpace;

/// <summary>The experience items that the player has chosen for a hero. They are sent together when the player moves on.</summary>
public sealed class ExpBatch(GameSettingContext settings)
{
    /// <summary>The preview counts on, so that it can tell what would be lost.</summary>
    private const int NoLimit = 999;

    private readonly List<ItemCnt> _items = [];

    public bool IsEmpty => _items.Count == 0;

    public uint CountOf(uint itemId) => _items.Find(item => item.uItemID == itemId)?.Num ?? 0;

    public void Add(uint itemId, uint count)
    {
        if (_items.Find(item => item.uItemID == itemId) is { } entry)
            entry.Num += count;
        else
            _items.Add(new ItemCnt(itemId, count));
    }

    /// <summary>Hands the items over and begins anew.</summary>
    public List<ItemCnt> Take()
    {
        List<ItemCnt> items = [.. _items];
        _items.Clear();
        return items;
    }

    /// <summary>What becomes of the hero. It stops just before the level that would pass the player's own.</summary>
    public HeroData Preview(HeroData hero, int characterLevel)
    {
        var exp = _items.Sum(item => settings.Items.Find(item.uItemID) is { } row ? (long)row.FuncValue1 * item.Num : 0);
        var grown = new HeroData(hero);
        settings.CheckHeroLevel(ref grown.Level, ref grown.Exp, out _, out _, NoLimit, 1, exp);
        if (grown.Level > characterLevel)
            (grown.Level, grown.Exp) = (characterLevel, Math.Max(settings.Exps.Find((uint)characterLevel + 1)?.HeroExp ?? 0, 1) - 1);
        return grown;
    }
}

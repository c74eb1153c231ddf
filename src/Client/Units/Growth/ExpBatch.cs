using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;

namespace HeroSpace;

/// <summary>The experience items that the player has chosen for a hero or monster. They are sent together when the player pauses or moves on.</summary>
public sealed class ExpBatch(GameSettingContext settings)
{
    private readonly List<ItemCnt> _items = [];
    private readonly List<ItemCnt> _sent = [];

    public bool IsEmpty => _items.Count == 0;

    private long Exp => _items.Sum(item => settings.Items.Find(item.uItemID) is { } row ? (long)row.FuncValue1 * item.Num : 0);

    /// <summary>How many the player can't choose again, though the records still have them.</summary>
    public uint CountOf(uint itemId) => (uint)_items.Concat(_sent).Where(item => item.uItemID == itemId).Sum(item => item.Num);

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
        _sent.AddRange(items);
        _items.Clear();
        return items;
    }

    /// <summary>The records know what has become of the items that were handed over.</summary>
    public void ForgetSent() => _sent.Clear();

    /// <summary>What becomes of the hero. It stops just before the level that would pass the player's own.</summary>
    public HeroData Preview(HeroData hero, int characterLevel)
    {
        var grown = new HeroData(hero);
        LevelUp.Feed(settings, row => row.HeroExp, ref grown.Level, ref grown.Exp, characterLevel, Exp);
        return grown;
    }

    /// <summary>The same for a monster.</summary>
    public MonsterData Preview(MonsterData monster, int characterLevel)
    {
        var grown = new MonsterData(monster);
        LevelUp.Feed(settings, row => row.MonsterExp, ref grown.Level, ref grown.Exp, characterLevel, Exp);
        return grown;
    }
}

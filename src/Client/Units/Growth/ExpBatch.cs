using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;

namespace HeroSpace;

/// <summary>The experience items that the player has chosen for a hero or monster. They are sent together when the player moves on.</summary>
public sealed class ExpBatch(GameSettingContext settings)
{
    private readonly List<ItemCnt> _items = [];

    public bool IsEmpty => _items.Count == 0;

    private long Exp => _items.Sum(item => settings.Items.Find(item.uItemID) is { } row ? (long)row.FuncValue1 * item.Num : 0);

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

/*
 * Shows one reward of a sweep, an item with its count or a monster. Each fill empties the icon
 * first, so that nothing of the last one shows through, and a null leaves it empty.
 */
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <summary>One reward of a sweep. Filled, it waits unseen for its owner to pop it in.</summary>
public sealed class SkipDropObj : RewardIcon
{
    [Wired] private SceneObject FragBlock = null!;
    [Wired] private FragMask FragMask = null!;

    public ItemSetting? ItemSetting { get; private set; }

    public long Count { get; private set; }

    public bool IsLoadFinish => IsLoaded;

    public void SetData(ItemSetting? item, long count)
    {
        Empty();
        if (item == null)
            return;
        (ItemSetting, Count) = (item, count);
        // Both conditions must hold: a fragment with another function keeps its rarity frame. This
        // is set before Draw, whose arguments read FragBlock to leave the frame out.
        FragBlock.Active = FragMask.IsOn = item is { ItemType: ItemType.Frag, ItemFunction: ItemFunction.CharacterFrag };
        Draw(item.IconPath(), FragBlock.Active ? null : item.RarityPicPath(), $"{count}");
        SetShown(false);
    }

    /// <summary>
    /// ItemSetting stays null and Count 0 after this fill.
    /// </summary>
    public void SetData(MonsterSetting? monster)
    {
        Empty();
        if (monster == null)
            return;
        Draw(monster.IconPath(), null, "");
        SetShown(false);
    }

    public override void Empty()
    {
        base.Empty();
        (ItemSetting, Count, FragBlock.Active, FragMask.IsOn) = (null, 0, false, false);
    }
}

using System.Collections;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace MapSpace;

/// <summary>An item that a battle or a quest can give, with a mark once the player has got it.</summary>
public sealed class DropItemObj : HeldCell
{
    [Wired] private Atlas RarityAtlas = null!;
    [Wired] private SceneObject ContentArea = null!;
    [Wired] private Image Rank = null!;
    [Wired] private SceneObject FragBlock = null!;
    [Wired] private FragMask FragMask = null!;
    [Wired] private Image ItemIcon = null!;
    [Wired] private Text ItemCount = null!;
    [Wired] private SceneObject Geted = null!;

    private ItemSetting? m_ItemSetting;
    private IWaitable? _icon;

    /// <summary>The item's picture shows, or is known to be missing.</summary>
    public bool IsLoadEnd => _icon is { IsDone: true };

    /// <param name="Count">0 shows no number.</param>
    public void SetData(ItemSetting? itemSetting, long Count = 0, bool IsGeted = false)
    {
        Empty();
        if (itemSetting == null)
            return;
        m_ItemSetting = itemSetting;
        ContentArea.Active = true;
        FragBlock.Active = FragMask.IsOn = itemSetting is { ItemType: ItemType.Frag, ItemFunction: ItemFunction.CharacterFrag };
        Rank.Show(FragBlock.Active ? null : RarityAtlas[itemSetting.RarityPicName()]);
        _icon = ItemIcon.Load(itemSetting.IconPath());
        ItemCount.Content = Count == 0 ? "" : $"{Count}";
        Geted.Active = IsGeted;
    }

    /// <summary>The same as a step of a routine.</summary>
    public IEnumerator SetDataCo(ItemSetting? itemSetting, long Count, bool IsGeted)
    {
        SetData(itemSetting, Count, IsGeted);
        yield break;
    }

    public void Empty()
    {
        ForgetPresses();
        m_ItemSetting = null;
        _icon = null;
        ItemIcon.Show(null);
        ContentArea.Active = false;
    }

    protected override IEnumerator CreateTip(bool bLeft, Action<Component> shown)
    {
        if (m_ItemSetting != null)
            yield return BaseTipObj.CreateItemTip(Object, m_ItemSetting, bLeft, shown);
    }
}

using System.Collections;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>One item of a price, on the frame of its rarity.</summary>
public sealed class CostItemCnt : Component
{
    [Wired] private Atlas IconBgAtlas = null!;
    [Wired] private Image ItemBG = null!;
    [Wired] private Image ItemIcon = null!;
    [Wired] private Text ItemCount = null!;

    /// <summary>To be started as a routine; ends when the picture is there.</summary>
    public IEnumerator SetData(ItemSetting itemSetting, uint count)
    {
        ItemIcon.CloseImage();
        ItemBG.SetImage(IconBgAtlas[itemSetting.RarityPicName()], isResize: false);
        yield return ItemIcon.Load(itemSetting.IconPath());
        ItemCount.Content = $"{count}";
    }
}

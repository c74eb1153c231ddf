using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>The picture of a product: the item or monster itself, or a drawing of what it does.</summary>
public sealed class ProductPic : GameComponent
{
    [Wired] private ItemObj Item = null!;
    [Wired] private Image ShopPic = null!;

    public void Show(ShopSetting shop)
    {
        Item.Object.Active = shop.EffectType is Effect.GiveItem or Effect.GiveMonster;
        ShopPic.Load(Item.Object.Active ? null : ShopPictures.Folder + shop.PicName);
        Item.Empty();
        if (shop.EffectType == Effect.GiveMonster)
            Item.SetData(Settings.Monsters.Find(shop.Value1));
        else if (shop.Value2 > 1)
            Item.SetData(Settings.Items.Find(shop.Value1), (int)shop.Value2);
        else
            Item.SetData(Settings.Items.Find(shop.Value1), bDoTip: false);
        // The icon is a button of its own, and would swallow the clicks that are meant for the product around it.
        Item.m_ClickAction = _ =>
        {
            if (Object.Parent?.GetAbove<Button>() is { CanReact: true } product)
                product.Clicked?.Invoke();
        };
    }

    /// <summary>Says on the item how many one purchase brings.</summary>
    public void ShowUnits(uint units) => Item.ShowAmount($"X{units}");

    public void Show(string picture)
    {
        Item.Object.Active = false;
        ShopPic.Load(ShopPictures.Folder + picture);
    }
}

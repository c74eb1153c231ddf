using System.Collections;
using Assets.Modules.Coins;
using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using Assets.Modules.Shops;
using GameCore;
using GameCore.IAPGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Shows what the store sells for real money, and how many points the player has bought and been given.</summary>
public sealed class DiamondShopWnd : Component
{
    private const string Layout = "Assets/Bundles/GUI/Shop/DiamondShopWnd";

    /// <summary>Stands for "as many as you like" when products are put in order.</summary>
    private const uint Unlimited = 99;

    [Wired] private ListView Scroller = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private Text PointRes = null!;
    [Wired] private Text FreeRes = null!;

    private readonly ShopManager ShopManager = GData.Instance.GetRequiredService<ShopManager>();
    private readonly CoinManager CoinManager = GData.Instance.GetRequiredService<CoinManager>();
    private IAPSetting[] IAPSettings = [];

    /// <summary>Ends when the window is open.</summary>
    public static IEnumerator Create(SceneObject parent) => WindowLoad.Open<DiamondShopWnd>(Layout, parent);

    protected override void OnCreated()
    {
        BlockBtn.Clicked = CloseBtn.Clicked = Object.Destroy;
        ShopManager.BuyShopItemSucceed += UpdatePage;
    }

    protected override void OnStart()
    {
        IAPSettings = FindProducts();
        Scroller.Show<ShopObj>(IAPSettings.Length, (cell, index) => cell.SetData(IAPSettings[index]));
        ShowPoints();
    }

    protected override void OnDestroyed() => ShopManager.BuyShopItemSucceed -= UpdatePage;

    /// <summary>What can still be bought comes first, then the largest.</summary>
    private static IAPSetting[] FindProducts()
    {
        var platform = GData.Instance.GetRequiredService<ShopOption>().IAPPlatform;
        var now = GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime;
        var map = GData.Instance.GetRequiredService<MapManager>();
        var counters = GData.Instance.GetRequiredService<IAPShopManager>();
        return
        [
            .. GData.Instance.GetRequiredService<GameSettingContext>().IAPs
                .Where(product => product.IsSale(platform, now, map))
                .OrderByDescending(product => counters.GetCanBuyAmount(product, now, Unlimited))
                .ThenByDescending(product => product.Order)
                .ThenBy(product => product.GroupId),
        ];
    }

    private void UpdatePage()
    {
        ShowPoints();
        Scroller.Refresh();
    }

    private void ShowPoints()
    {
        PointRes.Content = $"{CoinManager.Point:N0}";
        FreeRes.Content = $"{CoinManager.FreePoint:N0}";
    }
}

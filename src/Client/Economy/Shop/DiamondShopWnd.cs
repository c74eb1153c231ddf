/*
 * Lists the real-money catalogue beside the paid and free balances. OnStart loads the products and
 * ties each cell to its purchase; a successful shop purchase then runs UpdatePage, which redraws
 * the balances and cells.
 */
using Assets.Modules.Shops;
using GameCore.IAPGameCore;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>The catalogue alone, for those who are about to run out of star glass.</summary>
[Window("GUI/Shop/DiamondShopWnd")]
public sealed class DiamondShopWnd : Popup
{
    private readonly ShopManager ShopManager = Service<ShopManager>();

    [Wired] private ListView Scroller = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private CoinObj PointRes = null!;
    [Wired] private CoinObj FreeRes = null!;

    private IAPSetting[] IAPSettings = [];

    protected override void OnCreated()
    {
        CloseBtn.Clicked = Close;
        PointRes.Initialize(CoinObj.CoinObjType.ChargePoint, 0);
        FreeRes.Initialize(CoinObj.CoinObjType.FreePoint, 0);
        Listen(ShopManager.BuyShopItemSucceed, UpdatePage);
    }

    protected override void OnStart()
    {
        // Loaded once, so the order by remaining purchases stays put while the window is open;
        // UpdatePage redraws the cells from this same array.
        IAPSettings = Catalogue.GetProducts();
        Scroller.Show<ShopObj>(IAPSettings.Length, (cell, i) => cell.SetData(IAPSettings[i], () => Catalogue.Buy(IAPSettings[i])));
    }

    private void UpdatePage()
    {
        PointRes.UpdateCoin();
        FreeRes.UpdateCoin();
        Scroller.Refresh();
    }
}

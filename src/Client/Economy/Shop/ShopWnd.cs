/*
 * Shows three shop pages in one list and fills it anew when another tab is chosen. A tab click
 * starts Turn, which slides the list out, calls SetClickPage and slides it back in. Page is read
 * from the tab box each time, so no second copy of the choice has to be kept in step. Products of
 * the Charge page are bought through Catalogue, the others through ClickShopItem and ShopManager.
 * Successful purchases and coin changes lead to UpdatePage, which refreshes the amounts and cells
 * but keeps the chosen rows.
 */
using System.Collections;
using Assets.Modules.Coins;
using Assets.Modules.Shops;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace ShopSpace;

/// <summary>The shop of the night market: three pages of goods, and its keeper, who has something to say.</summary>
[Window("GUI/Shop/ShopWnd")]
public sealed class ShopWnd : SlidingWindow
{
    private const uint TitleString = 173;
    /// <summary>
    /// The value of the page is added to this id: Charge is 271, Point 272 and Money 273.
    /// </summary>
    private const uint PageString = 270;
    private const uint QuestionString = 2402;
    private const uint KeeperId = 20004;
    private const uint GuidedStep = 10219;

    private readonly ShopManager ShopManager = Service<ShopManager>();
    private readonly ShopHeroRelationDialog Lines = new();

    [Wired] private Text ListTitle = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template ShopTabBtnPrefab = null!;
    [Wired("ShopArea")] private TweenPosition ShopTwnP = null!;
    [Wired] private TweenPosition TabTwnP = null!;
    [Wired(".")] private TweenAlpha Fade = null!;
    [Wired] private CoinObj PointRes = null!;
    [Wired] private CoinObj PageRes = null!;
    [Wired] private HeroSpineObj Keeper = null!;

    /// <summary>
    /// The running page turn, or null. It keeps a second turn from starting on the same tween.
    /// </summary>
    private Routine? _turning;

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [Fade, TabTwnP, ShopTwnP];

    private PageType Page => (PageType)TabBox.m_nSelect;

    public override void Close() => Leave(Object.Destroy);

    protected override void OnStart()
    {
        // A click during a turn starts nothing new. It still counts if it comes before the list is
        // out, because Turn reads the page only then.
        TabBox.OnClickTab += _ => _turning ??= IsLeaving ? null : StartRoutine(Turn());
        SetShopTab(PageType.Charge, ItemDefine.ItemID.Point);
        SetShopTab(PageType.Point, ItemDefine.ItemID.Point);
        SetShopTab(PageType.Money, ItemDefine.ItemID.Money);
        // Must come before SetClickPage, which takes the page to fill from this selection.
        TabBox.SetSelect((int)PageType.Money);
        SetClickPage();
        Keeper.ChooseLine = Lines.Next;
        Keeper.FixedExpression = new() { EyePic1 = "e01", MouthPic1 = "m01", MouthPic2 = "m01a", BrowPic = "b01" };
        Keeper.SetData(KeeperId);
        // Moves the tutorial on only if it is waiting at exactly this step; opening the shop
        // during another one leaves it alone.
        if (TutorialWnd.Instance is { TutorialId: GuidedStep } guide)
            guide.NextGuide();
        Listen(ShopManager.BuyShopItemSucceed, UpdatePage);
        Listen(Service<CoinManager>().UpdateCoinAction, UpdatePage);
    }

    protected override void OnDestroyed() => MainScreen.Instance.OrNone()?.SetSecretColor(Color.White);

    private void SetShopTab(PageType page, ItemDefine.ItemID icon)
    {
        var tab = ShopTabBtnPrefab.Copy<CommonPicTabBtn>(TabBox.m_BtnGrid.Object);
        tab.Init(Settings.GetString(PageString + (uint)page), (int)page, TabBox);
        // If the item is missing, the tab keeps the picture of its template.
        if (Settings.Items.Find((uint)icon) is { } item)
            tab.SetPic(item.IconPath());
    }

    /// <summary>Fills the page that is chosen.</summary>
    private void SetClickPage()
    {
        ListTitle.Content = Settings.GetString(PageString + (uint)Page);
        PointRes.Object.Active = Page != PageType.Money;
        // Initialized on the money page too, where it is hidden, because UpdatePage updates both
        // displays whatever the page.
        PointRes.Initialize(CoinObj.CoinObjType.ChargePoint, 0);
        PageRes.Initialize(Page == PageType.Money ? CoinObj.CoinObjType.Money : CoinObj.CoinObjType.FreePoint, 0);
        if (Page == PageType.Charge)
        {
            var products = Catalogue.GetProducts();
            Scroller.Show<ShopObj>(products.Length, (cell, i) => cell.SetData(products[i], () => Catalogue.Buy(products[i])));
            return;
        }

        var now = Service<ServerTimeManager>().ServerTime;
        var type = Page == PageType.Money ? ShopType.MoneyShop : ShopType.PointShop;
        // Made into an array once per filling, so that a cell and its click callback mean the same
        // row by the same index.
        var shops = Settings.Shops.Where(shop => shop.ShopType == type && shop.IsOpen(now)).OrderBy(shop => shop.Id).ToArray();
        Scroller.Show<ShopObj>(shops.Length, (cell, i) => cell.SetData(shops[i], () => ClickShopItem(shops[i])));
    }

    private void UpdatePage()
    {
        PointRes.UpdateCoin();
        PageRes.UpdateCoin();
        Scroller.Refresh();
    }

    private void ClickShopItem(ShopSetting shop) => StartRoutine(AlertBuyShop.CreateBuyShop(
        WindowHost.Popups, Settings.GetString(QuestionString), shop,
        prompt => Ask<M2C_BuyShopProduct>(() => ShopManager.BuyShopProduct(shop.Id, (int)prompt.uSelectNum), shop.TellRefusal)));

    private IEnumerator Turn()
    {
        try
        {
            ShopTwnP.Play(false);
            yield return Wait.While(() => ShopTwnP.IsRunning);
            // The window may have begun to leave during the wait. The tween is also one of the
            // Slides, so playing it forward now would work against the leaving.
            if (IsLeaving)
                yield break;
            SetClickPage();
            ShopTwnP.Play();
        }
        finally
        {
            // In a finally block, so that the early exit frees the lock as well; otherwise no tab
            // click could turn the page again.
            _turning = null;
        }
    }
}

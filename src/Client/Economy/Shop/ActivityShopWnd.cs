/*
 * Shows one currency shop: its keeper, the balances it takes and the products on sale. Open
 * creates the window and hands it the shop's id, from which SetData looks up the set and fills the
 * page once. A click on a product opens AlertBuyShop, whose confirmation sends the purchase; the
 * answer, like UpdateShopAction, leads to UpdatePage, which redraws the same balances and cells.
 */
using Assets.Modules.Shops;
using GameCore;
using GameCore.MapGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using ShopSpace;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Economy;

/// <summary>A shop with a currency of its own: the dungeon's, the guild's, the arena's or an event's.</summary>
[Window("GUI/Shop/ActivityShopWnd")]
public sealed class ActivityShopWnd : Popup
{
    public const uint DungeonSet = 1;
    public const uint GuildSet = 2;
    public const uint PvpSet = 3;

    private const uint QuestionString = 2402;

    private readonly ShopManager ShopManager = Service<ShopManager>();

    [Wired] private Template CoinObjPrefab = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private Button CloseBtn = null!;
    [Wired] private Text ShopTitle = null!;
    [Wired] private SceneObject CoinParent = null!;
    [Wired] private Image LeftBackground = null!;
    [Wired] private WeeklyActivityHeroSpineObj HeroPicArea = null!;
    [Wired("Bubble")] private SceneObject TalkArea = null!;
    [Wired("BubbleName")] private Text TalkName = null!;
    [Wired] private Text TalkContent = null!;

    private List<CoinObj> CoinObjs = [];
    private Action? CloseAction;

    /// <param name="closeAction">Runs however the shop is closed.</param>
    public static void Open(uint activityShopId, Action? closeAction = null)
    {
        // If no window opens, closeAction is dropped and never runs.
        if (WindowHost.Open<ActivityShopWnd>() is not { } window)
            return;
        window.CloseAction = closeAction;
        window.SetData(activityShopId);
    }

    public override void Close()
    {
        base.Close();
        // Runs after the base class has closed the window, so the callback should not count on it
        // being open.
        CloseAction?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseBtn.Clicked = Close;
        // Stays hidden unless ShowKeeper finds a line to put in it.
        TalkArea.Active = false;
        Listen(ShopManager.UpdateShopAction, UpdatePage);
    }

    private void SetData(uint activityShopId)
    {
        if (Settings.ActivityShopSets.Find(activityShopId) is not { } set)
        {
            EngineLog.Warning("activityShopSetting is null.");
            HeroPicArea.Object.Active = false;
            return;
        }

        ShopTitle.Content = set.Name;
        ShowKeeper(set);
        var now = Service<ServerTimeManager>().ServerTime;
        // Taken once, by server time at opening. Refreshes reuse this array, so a product whose
        // sale starts or ends meanwhile changes nothing until the shop is opened again.
        var shops = Settings.Shops.Where(shop => shop.IsSale(ShopType.EventShop, set.ShopId, now)).ToArray();
        // Products with an equal pair of currency and event item share one balance.
        CoinObjs = CoinObj.CreateCoinObjs(shops.Select(shop => new CoinObjInfo(shop.CoinType, shop.EventItemId)).Distinct(), CoinObjPrefab, CoinParent);
        Scroller.Show<ShopObj>(shops.Length, (cell, i) => cell.SetData(shops[i], () => ClickShopItem(shops[i])));
    }

    private void ShowKeeper(ActivityShopSetSetting set)
    {
        LeftBackground.Load(set.BackgroundPath());
        HeroPicArea.Host(set.HeroPic, set.TalkId, set.Expression);
        // The bubble is for shops without a keeper's picture, marked by HeroPic 0; otherwise the
        // talk id goes only to HeroPicArea.
        if (set.HeroPic != 0 || Settings.Dialog.Find(set.TalkId) is not { } line)
            return;
        (TalkName.Content, TalkContent.Content) = (line.TalkName, line.Content);
        TalkArea.Active = true;
    }

    private void UpdatePage()
    {
        CoinObjs.ForEach(coin => coin.UpdateCoin());
        Scroller.Refresh();
    }

    private void ClickShopItem(ShopSetting shop) => StartRoutine(AlertBuyShop.CreateBuyShop(
        WindowHost.Popups, Settings.GetString(QuestionString), shop,
        prompt => Ask<M2C_BuyShopProduct>(() => ShopManager.BuyShopProduct(shop.Id, (int)prompt.uSelectNum), answer =>
        {
            shop.TellRefusal(answer);
            // Runs for refusals too, so the cells and balances are redrawn after either answer.
            UpdatePage();
        })));
}

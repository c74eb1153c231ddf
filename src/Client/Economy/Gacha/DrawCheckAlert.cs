/*
 * Confirms a draw in two stages. SetAlert stores the draw, its shop row, the ticket and the parent
 * window, then fills in the question and the balances before and after. The OK button, or the
 * tutorial through SendDraw, runs CheckDraw, which tests everything afresh because time, stock and
 * balances may have changed since the question appeared, and passes the request to DrawCardWnd.
 * Both answers end in CloseAlert, which runs the callback and closes.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.Shops;
using Assets.Modules.Tips;
using GameCore;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;

namespace DrawCardSpace;

/// <summary>Asks before a draw, shows what it leaves of the player's currency, and sends one request at most.</summary>
[Window("GUI/DrawCard/DrawCheckAlert")]
public sealed class DrawCheckAlert : Popup
{
    private const uint OneDrawString = 2001;
    private const uint MultiDrawString = 2002;
    private const uint QuestionString = 2010;
    private const uint ClosedString = 2101;
    private const uint SoldOutString = 2102;
    private const string PriceText = "<color=#19FFAB>{1}{0}</color>";

    private readonly CoinManager CoinManager = Service<CoinManager>();

    [Wired] private Text Title = null!;
    [Wired] private Text Content = null!;

    /// <summary>Says that free star glass is spent first.</summary>
    [Wired] private SceneObject WarningArea = null!;

    [Wired] private BalanceLine ResNum1 = null!;
    [Wired] private BalanceLine ResNum2 = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private DrawCardType DrawType;
    private ShopSetting? CheckDrawShop;
    private ItemSetting? UseItem;
    private DrawCardWnd? ParentWnd;
    private Action? aCallBack;

    /// <param name="useItem">The ticket that pays; none for the row's price.</param>
    /// <param name="onCallBack">Runs when the question is answered, either way.</param>
    public void SetAlert(DrawCardType type, ShopSetting? checkShop, DrawCardWnd? drawCardWnd, ItemSetting? useItem, Action? onCallBack)
    {
        // Nothing is stored or drawn without a row and a window; on a new alert CheckDrawShop then
        // stays null, which CheckDraw refuses.
        if (checkShop == null || drawCardWnd == null)
            return;
        (DrawType, CheckDrawShop, UseItem, ParentWnd, aCallBack) = (type, checkShop, useItem, drawCardWnd, onCallBack);
        Title.Content = Settings.GetString(type == DrawCardType.MULTI_DRAW ? MultiDrawString : OneDrawString);
        // Point is the one currency that is paid from two balances, and a ticket touches neither
        // of them.
        WarningArea.Active = useItem == null && checkShop.CoinType == CurrencyType.Point;
        ResNum2.Object.Active = useItem == null && checkShop.CoinType is CurrencyType.Point or CurrencyType.ChargePoint;
        // PriceText puts {1} first: a row priced 300 reads as 300, a space and the currency's
        // title, while a ticket leaves {1} empty and shows its name alone.
        var price = useItem == null
            ? string.Format(PriceText, " " + checkShop.CoinTitle(Settings), $"{checkShop.Price:N0}")
            : string.Format(PriceText, useItem.ItemName, "");
        Content.Content = Settings.Format(QuestionString, price, Title.Content);
        if (useItem != null)
            ShowTickets(useItem);
        else if (ResNum2.Object.Active)
            ShowPoints(checkShop);
        else
            ResNum1.Show(checkShop.CoinPicPath(Settings), checkShop.CoinTitle(Settings), checkShop.BeforeCoin(), checkShop.BeforeCoin() - checkShop.Price);
    }

    /// <summary>The player agrees.</summary>
    public void SendDraw()
    {
        // Has to come before CloseAlert, since CheckDraw gives up once this popup is no longer
        // alive.
        CheckDraw(DrawType, CheckDrawShop);
        CloseAlert();
    }

    public void CloseAlert()
    {
        aCallBack?.Invoke();
        Close();
    }

    /// <summary>Sends the request if the draw is still possible; else says why not.</summary>
    public void CheckDraw(DrawCardType type, ShopSetting? shopXml)
    {
        // These cases end without a message: no row, no parent window, no draw selected there, or
        // a draw still being shown.
        if (!this.Alive() || shopXml == null || ParentWnd is not { AnimationLock: false, TargetDrawData: { } draw }
            || MainScreen.Instance?.CheckrefershTime() == true)
            return;
        var now = Service<ServerTimeManager>().ServerTime;
        if (!draw.IsOpen(now))
            AlertMessage.Create(ClosedString);
        else if (!Service<ShopManager>().ShopCanBuy(shopXml.Id, now, false))
            AlertMessage.Create(SoldOutString);
        else if (DrawCardWnd.CheckPrice(shopXml, UseItem))
            Send(type, draw, shopXml);
    }

    protected override void OnCreated()
    {
        OKBtn.Clicked = SendDraw;
        CancelBtn.Clicked = CloseAlert;
    }

    private void Send(DrawCardType type, DrawCardData draw, ShopSetting shop)
    {
        // Set before the request leaves; DrawCardWnd clears it when it is destroyed.
        Service<TipManager>().DelayShow = true;
        ParentWnd?.SendDraw(type, draw.UniqueId, shop.Id, false);
    }

    private void ShowTickets(ItemSetting ticket)
    {
        var held = Service<ItemManager>().GetItemCount(ticket.Id);
        // One ticket pays for the whole draw, whichever type it is.
        ResNum1.Show(ticket.IconPath(), ticket.ItemName, held, held - 1);
    }

    /// <summary>Free star glass goes first, unless the draw takes only paid.</summary>
    private void ShowPoints(ShopSetting shop)
    {
        var (free, paid) = (CoinManager.FreePoint, CoinManager.Point);
        // With a price of 300, 120 free and 500 paid, Point takes 120 free and 180 paid, leaving 0
        // and 320. ChargePoint takes nothing free, leaving 120 and 200.
        var fromFree = shop.CoinType == CurrencyType.Point ? Math.Min(free, shop.Price) : 0;
        var picture = shop.CoinPicPath(Settings);
        ResNum1.Show(picture, Settings.GetString(CoinObj.FreePointString), free, free - fromFree);
        ResNum2.Show(picture, Settings.GetString(CoinObj.ChargePointString), paid, paid - (shop.Price - fromFree));
    }
}

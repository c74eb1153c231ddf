/*
 * Asks for the number of a shop product to buy and previews what the player will then hold.
 * CreateBuyShop stores the product and the callbacks, and SetData works out the balance, the
 * holdings and the largest number allowed before it starts the picker. Each change of the picker
 * runs UpdateNum, which rewrites the hint, the item line and the price lines from those stored
 * figures. The purchase itself is left to okFunc, which reads uSelectNum from the prompt.
 */
using System.Collections;
using Assets.Modules.Coins;
using Assets.Modules.Shops;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Asks how many of a product the player wants, as far as the limit and their purse reach.</summary>
[Window("GUI/Alert/AlertBuyShop")]
public sealed class AlertBuyShop : Popup
{
    /// <summary>The most that can be bought at once.</summary>
    private const int MAX_SELECT_NUM = 99;

    private const uint TodayString = 2407;
    private const uint EverString = 2411;

    private readonly CoinManager CoinManager = Service<CoinManager>();

    [Wired] private Text AlertTitle = null!;
    [Wired] private ProductPic Picture = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Text ItemDesc = null!;
    [Wired] private Text AlertLabel = null!;
    [Wired] private AmountPicker SelectNumArea = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private BalanceLine ItemNum = null!;
    [Wired] private BalanceLine Res = null!;
    [Wired] private BalanceLine PaidRes = null!;
    [Wired] private SceneObject FreeFirstNote = null!;

    private Action<AlertBuyShop>? ClickOKAction;
    private Action? ClickCancelAction;
    /// <summary>
    /// The balance in the product's currency, read once in SetData; the preview subtracts from it
    /// and doesn't change it.
    /// </summary>
    private int ResHaveNum;
    private long HaveNum;
    /// <summary>
    /// Tells an empty purse from a used-up limit, as both make BeforeAmount 0.
    /// </summary>
    private bool _isTooDear;

    /// <summary>The most that the player can buy now.</summary>
    private int BeforeAmount;

    public static AlertBuyShop? Instance => WindowHost.Find<AlertBuyShop>();

    public ShopSetting BuyShopSetting { get; private set; } = null!;

    /// <summary>The chosen number.</summary>
    public uint uSelectNum => SelectNumArea.Value;

    private bool IsPoint => BuyShopSetting.CoinType == CurrencyType.Point;

    /// <summary>Ends when the question is asked.</summary>
    public static IEnumerator CreateBuyShop(SceneObject parent, string message, ShopSetting buyShopSetting, Action<AlertBuyShop>? okFunc, Action? cancelFunc = null)
    {
        yield return WindowHost.OpenAsync<AlertBuyShop>(parent, prompt =>
        {
            prompt.AlertTitle.Content = message;
            prompt.BuyShopSetting = buyShopSetting;
            (prompt.ClickOKAction, prompt.ClickCancelAction) = (okFunc, cancelFunc);
            // Must come after BuyShopSetting is set, since SetData and IsPoint read it.
            prompt.SetData();
        });
    }

    public void OnClickOK()
    {
        // This method is public, so it checks for itself and doesn't rely on the disabled button.
        if (BeforeAmount == 0)
            return;
        ClickOKAction?.Invoke(this);
        Close();
    }

    public void OnClickCancel()
    {
        ClickCancelAction?.Invoke();
        Close();
    }

    protected override void OnCreated()
    {
        OKBtn.Clicked = OnClickOK;
        CancelBtn.Clicked = OnClickCancel;
        SelectNumArea.Changed = _ => UpdateNum();
    }

    private void SetData()
    {
        var (shop, now) = (BuyShopSetting, Service<ServerTimeManager>().ServerTime);
        // Value1 is an item id only for products that give an item; for others item stays null and
        // the item line is hidden.
        var item = shop.EffectType == Effect.GiveItem ? Settings.Items.Find(shop.Value1) : null;
        Picture.Show(shop);
        if (item != null)
            Picture.ShowUnits(Math.Max(shop.Value2, 1));
        ItemName.Content = shop.ProductName;
        ItemDesc.Content = shop.Desc.Length > 0 ? shop.Desc : item?.ItemDesc ?? "";
        // Pieces of equipment and badges don't stack, so there is no number to show.
        ItemNum.Object.Active = item != null && item.ItemType is not (ItemType.Equip or ItemType.Badge);
        HaveNum = item == null ? 0 : Holdings.Count(item);
        ResHaveNum = shop.CoinType switch
        {
            CurrencyType.PvPCoin => CoinManager.PvpCoin,
            CurrencyType.GuildCoin => CoinManager.GuildCoin,
            _ => shop.BeforeCoin(),
        };
        var limit = shop.GetLimit(now);
        var bought = Service<ShopManager>().GetShop(shop.Id)?.GetBuyTimes(shop.LimitTime, now) ?? 0;
        // A limit below 1 means unlimited and allows 99. Otherwise a limit of 5 with 3 bought
        // leaves 2, and buying past the limit leaves 0, not a negative number.
        var left = limit < 1 ? MAX_SELECT_NUM : Math.Max(limit - bought, 0);
        // With 250 coins, a price of 100 and 5 left, this gives 2. A free product is held to 1 at
        // a time, which also avoids dividing by zero.
        BeforeAmount = Math.Min(left, shop.Price == 0 ? 1 : ResHaveNum / shop.Price);
        OKBtn.IsInteractable = BeforeAmount > 0;
        _isTooDear = left > 0 && BeforeAmount == 0;
        // The hint has wording for daily and unlimited-period products only; with other periods it
        // appears just when the purse is too small.
        AlertLabel.Object.Active = _isTooDear || shop.LimitTime is LimitTimeType.None or LimitTimeType.OneDay;
        // A limit of 1 leaves nothing to choose, so the picker is hidden, yet it still supplies
        // the number.
        SelectNumArea.Object.Active = limit != 1;
        PaidRes.Object.Active = FreeFirstNote.Active = IsPoint;
        // Comes last because UpdateNum, which the picker's changes run, needs all the figures
        // above.
        SelectNumArea.Begin((uint)BeforeAmount);
    }

    private void UpdateNum()
    {
        var (shop, count) = (BuyShopSetting, (int)uSelectNum);
        var nothingLeft = shop.LimitTime == LimitTimeType.OneDay ? TodayString : EverString;
        AlertLabel.Content = _isTooDear ? shop.DescribeLack(Settings)
            : BeforeAmount == 0 ? Settings.GetString(nothingLeft)
            : $"{Settings.GetString(nothingLeft - 1)} {count}/{BeforeAmount}";
        if (ItemNum.Object.Active && Settings.Items.Find(shop.Value1) is { } item)
            ItemNum.Show(item.IconPath(), item.ItemName, HaveNum, HaveNum + (int)Math.Max(shop.Value2, 1) * count);
        ShowPrice(shop.Price * count);
    }

    /// <summary>Free star glass goes first.</summary>
    private void ShowPrice(int price)
    {
        var picture = BuyShopSetting.CoinPicPath(Settings);
        if (!IsPoint)
        {
            Res.Show(picture, BuyShopSetting.CoinTitle(Settings), ResHaveNum, ResHaveNum - price);
            return;
        }

        var (free, paid) = (CoinManager.FreePoint, CoinManager.Point);
        // With 30 free, 100 paid and a price of 50, all 30 free go and the paid balance drops by
        // the other 20 to 80.
        var fromFree = Math.Min(free, price);
        Res.Show(picture, Settings.GetString(CoinObj.FreePointString), free, free - fromFree);
        PaidRes.Show(picture, Settings.GetString(CoinObj.ChargePointString), paid, paid - (price - fromFree));
    }
}

/*
 * Shows one way to regain stamina and carries it out when its button is pressed. SetData keeps the
 * item and draws the row in one of two ways: the point item stands for an exchange, whose price
 * and limit come from the shop row APRecover, and any other item is shown with its count from the
 * bag. The button makes the same distinction through IsExchange and either uses the item or buys
 * one unit of that shop row. Nothing here redraws the row afterwards; that takes another call of
 * SetData.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Fatigue;
using Assets.Modules.Items;
using Assets.Modules.Shops;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace Vyr.Economy;

/// <summary>One way to get stamina back: something from the player's bag, or a purchase for points.</summary>
public sealed class APRecoverObj : GameComponent
{
    private const uint LeftToBuyString = 36;
    private const uint ExchangeString = 38;
    private const uint FullString = 2229;
    private const uint NoneLeftString = 2230;
    private const uint QuestionString = 2429;

    [Wired(".")] private RepeatPressEventTrigger Press = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Image ItemBackground = null!;
    [Wired] private Image ItemIcon = null!;
    [Wired] private Text ItemComment = null!;
    [Wired] private SceneObject LimitTextArea = null!;
    [Wired] private Text LimitText = null!;
    [Wired] private Text LimitAmountText = null!;
    [Wired] private Text UseAmountText = null!;
    [Wired] private SceneObject UseCoinPic = null!;
    [Wired] private Button UseAPButton = null!;

    private readonly ItemManager ItemManager = Service<ItemManager>();
    private readonly ShopManager ShopManager = Service<ShopManager>();
    private readonly CoinManager CoinManager = Service<CoinManager>();
    private readonly FatigueManager FatigueManager = Service<FatigueManager>();
    private readonly ServerTimeManager ServerTimeManager = Service<ServerTimeManager>();
    private readonly Character Character = Service<Character>();
    private readonly HeldTip _tip = new();
    /// <summary>
    /// The texts the layout came with. OnCreated saves them before SetData overwrites them, so that
    /// a row which showed the exchange can get them back for an item.
    /// </summary>
    private string _countLabel = "";
    private string _useLabel = "";

    private ItemData? ItemData;
    private ItemSetting? ItemSetting;

    /// <summary>
    /// Goes by the setting id alone, so the entry needs neither a real item id nor a count. It is
    /// false without data.
    /// </summary>
    private bool IsExchange => ItemData?.SettingId == ItemManager.PointItemSettingId;

    public void SetData(ItemData? data)
    {
        ItemData = data;
        ItemSetting = data?.GetSetting(Settings);
        // An item without a setting is treated like no item: Empty hides the button, so the row
        // can't be used although ItemData is set.
        if (data == null || ItemSetting == null)
        {
            Empty();
            return;
        }

        ItemBackground.Load(ItemSetting.RarityPicPath());
        ItemIcon.Load(ItemSetting.IconPath());
        ItemName.Content = ItemSetting.ItemName;
        UseAPButton.Object.Active = LimitTextArea.Active = true;
        UseCoinPic.Active = IsExchange;
        // If the shop row is missing, the exchange is drawn like an item from the bag, and its
        // button then reports that none are left.
        if (IsExchange && Settings.Shops.Find((uint)ShopId.APRecover) is { } product)
        {
            LimitText.Content = Settings.GetString(LeftToBuyString);
            LimitAmountText.Content = $"{GetLeftToBuy(product)}/{product.GetLimit(ServerTimeManager.ServerTime)}";
            ItemComment.Content = Settings.Strings.Format(ExchangeString, product.Value1, ItemSetting.ItemName, CoinManager.TotalHavePoint);
            UseAmountText.Content = $"{product.Price}";
            return;
        }

        LimitText.Content = _countLabel;
        LimitAmountText.Content = $"{data.Count}";
        ItemComment.Content = ItemSetting.ItemDesc;
        UseAmountText.Content = _useLabel;
    }

    public void Empty()
    {
        ItemName.Content = ItemComment.Content = UseAmountText.Content = "";
        ItemBackground.Load(null);
        ItemIcon.Load(null);
        UseAPButton.Object.Active = LimitTextArea.Active = false;
    }

    protected override void OnCreated()
    {
        (_countLabel, _useLabel) = (LimitText.Content, UseAmountText.Content);
        UseAPButton.Clicked = onClickUseButton;
        Press.onLongPress = ShowTip;
        Press.onPressUp = _tip.Close;
    }

    /// <summary>
    /// A row that is hidden while it is held may never see the release, and its tip would stay
    /// open.
    /// </summary>
    protected override void OnDisabled() => _tip.Close();

    private void onClickUseButton()
    {
        if (ItemData == null)
            return;
        // Comes before both ways, so that neither an item nor points are spent while stamina is
        // already at its maximum.
        if (FatigueManager.IsAPRecoverMax(ServerTimeManager.ServerTime, Character.Level))
            AlertMessage.Create(FullString);
        else if (!IsExchange)
            Ask<M2C_UseItem>(() => ItemManager.UseItem(ItemData.Id));
        else if (Settings.Shops.Find((uint)ShopId.APRecover) is { } product && GetLeftToBuy(product) > 0)
            Buy(product);
        else
            AlertMessage.Create(NoneLeftString);
    }

    /// <summary>This is the one purchase without a prompt of its own, so the option to be asked counts here.</summary>
    private void Buy(ShopSetting product)
    {
        if (Service<PlayerSetting>().DetailsInForce.BuyShopAlert)
            AlertYesNo.Create(null, Settings.Strings.Format(QuestionString, product.Price, product.CoinTitle(Settings), product.Value1), okFunc: Send);
        else
            Send();

        // Both paths end here, so a purchase sends the same request with or without the question.
        // It buys one unit, and a refusal is explained by TellRefusal.
        void Send() => Ask<M2C_BuyShopProduct>(() => ShopManager.BuyShopProduct(product.Id, 1), product.TellRefusal);
    }

    private int GetLeftToBuy(ShopSetting product)
    {
        var now = ServerTimeManager.ServerTime;
        // A missing record counts as 0 bought. The limit can shrink when the effect that raised it
        // ends: with 8 bought and a limit back at 5 the difference is -3, which is shown as 0.
        return Math.Max(product.GetLimit(now) - (ShopManager.GetShop(product.Id)?.GetBuyTimes(product.LimitTime, now) ?? 0), 0);
    }

    private void ShowTip()
    {
        if (ItemSetting is { } item)
            _tip.Show(shown => BaseTipObj.CreateItemTip(Object, item, bLeft: true, shown));
    }
}

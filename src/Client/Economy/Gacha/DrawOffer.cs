using Assets.Modules.Items;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>A button that draws heroes, with what the draw costs now. Without an offer it is hidden.</summary>
public sealed class DrawOffer : GameComponent
{
    public const int NoLimit = 99;

    private const uint LimitedString = 2032;
    private const uint TwiceString = 2033;
    private const uint OnceString = 2034;

    [Wired(".")] private Button Button = null!;
    [Wired] private Image CurPic = null!;
    [Wired] private Text Price = null!;

    /// <summary>Says that only paid star glass counts.</summary>
    [Wired] private SceneObject? ResText;

    [Wired] private SceneObject? LimitObj;
    [Wired] private Text? LimitText;

    /// <summary>How a ticket and the number of those held are written.</summary>
    public string TicketFormat { get; set; } = "{0}/1";

    /// <summary>The shop row that pays for the draw.</summary>
    public ShopSetting? Shop { get; private set; }

    /// <summary>The ticket that pays instead, while the player has one.</summary>
    public ItemSetting? Item { get; private set; }

    public Action? Clicked
    {
        set => Button.Clicked = value;
    }

    public string Caption
    {
        set => Button.Caption = value;
    }

    /// <param name="times">How often the row can still be bought.</param>
    public void Show(ShopSetting? shop, int times = NoLimit)
    {
        Shop = shop;
        Item = null;
        Object.Active = shop != null;
        if (shop == null)
            return;
        var tickets = shop.Value1 == 0 ? 0 : Service<ItemManager>().GetItemCount(shop.Value1);
        if (tickets > 0)
            Item = Settings.Items.Find(shop.Value1);
        CurPic.Load(Item?.IconPath() ?? shop.CoinPicPath(Settings));
        Price.Content = Item != null ? string.Format(TicketFormat, tickets) : $"{shop.Price:N0}";
        if (ResText != null)
            ResText.Active = Item == null && shop.CoinType == CurrencyType.ChargePoint;
        if (LimitObj != null)
            LimitObj.Active = times != NoLimit;
        if (LimitText != null)
            LimitText.Content = Settings.GetString(times switch { 1 => OnceString, 2 => TwiceString, _ => LimitedString });
    }
}

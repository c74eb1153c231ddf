/*
 * Builds and fills the cells that show currency balances. CreateCoinObjs turns a list of accepted
 * currencies into cells copied from a template, and Initialize gives each its type, label, item
 * and picture before UpdateCoin writes the amount. Type and CoinItemId stay as Initialize left
 * them, so UpdateCoin can be called again alone when a balance has changed.
 */
using System.Globalization;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore;
using GameCore.ShopGameCore;
using ItemSpace;
using Vyr.Engine;
using static GameCore.ItemsGameCore.ItemDefine;

namespace Vyr.Economy;

/// <summary>Shows how much the player has of one currency.</summary>
public sealed class CoinObj : GameComponent
{
    internal const uint ChargePointString = 2412;
    internal const uint FreePointString = 2413;

    private readonly CoinManager CoinManager = Service<CoinManager>();
    private readonly ItemManager ItemManager = Service<ItemManager>();

    [Wired] private Image CoinIcon = null!;
    [Wired] private Text PointType = null!;
    [Wired] private Text Amount = null!;

    public CoinObjType Type { get; private set; }

    /// <summary>The item whose picture stands for the currency.</summary>
    public uint CoinItemId { get; private set; }

    /// <summary>One cell for each currency; paid and free star glass are told apart only where it matters, and come last.</summary>
    public static List<CoinObj> CreateCoinObjs(IEnumerable<CoinObjInfo?> infos, Template cell, SceneObject parent)
    {
        var cells = new List<CoinObj>();
        // Both kinds of point are only noted in the loop, since how Point is shown depends on
        // whether ChargePoint turns up anywhere in the list, even later. Repeated points thus
        // share a cell, while other repeated currencies get one each.
        var (havePoint, haveChargePoint) = (false, false);
        foreach (var info in infos.OfType<CoinObjInfo>())
        {
            switch (info.CoinType)
            {
                case CurrencyType.Point:
                    havePoint = true;
                    break;
                case CurrencyType.ChargePoint:
                    haveChargePoint = true;
                    break;
                case CurrencyType.Money:
                    Add(CoinObjType.Money, info.EventItemId);
                    break;
                case CurrencyType.PvPCoin:
                    Add(CoinObjType.PvPCoin, info.EventItemId);
                    break;
                case CurrencyType.EventCoin:
                    Add(CoinObjType.EventCoin, info.EventItemId);
                    break;
                case CurrencyType.GuildCoin:
                    Add(CoinObjType.GuildCoin, info.EventItemId);
                    break;
                default:
                    EngineLog.Warning($"Unknow CurrencyType = {info.CoinType}");
                    break;
            }
        }

        if (haveChargePoint)
            Add(CoinObjType.ChargePoint, 0);
        // Point, Money, ChargePoint gives the cells Money, ChargePoint, FreePoint. Point and Money
        // alone give Money, TotalPoint.
        if (havePoint)
            Add(haveChargePoint ? CoinObjType.FreePoint : CoinObjType.TotalPoint, 0);
        return cells;

        void Add(CoinObjType type, uint eventItemId)
        {
            var coin = cell.Copy<CoinObj>(parent);
            coin.Initialize(type, eventItemId);
            cells.Add(coin);
        }
    }

    public void Initialize(CoinObjType type, uint eventItemId)
    {
        // A number cast to the enum can lie outside it. Unchecked, it would fall to the default
        // arms below and show the Point picture with an item count.
        if (!Enum.IsDefined(type))
        {
            EngineLog.Warning($"Unknow CoinObjType = {type}");
            Empty();
            return;
        }

        Type = type;
        PointType.Content = type switch
        {
            CoinObjType.ChargePoint => Settings.GetString(ChargePointString),
            CoinObjType.FreePoint => Settings.GetString(FreePointString),
            _ => "",
        };
        // Must be set before UpdateCoin, which counts event coins by this id. eventItemId matters
        // for EventCoin alone; the three point types share one item, so only their labels differ.
        CoinItemId = type switch
        {
            CoinObjType.Money => (uint)ItemID.Money,
            CoinObjType.PvPCoin => (uint)ItemID.PvpCoin,
            CoinObjType.GuildCoin => (uint)ItemID.GuildCoin,
            CoinObjType.EventCoin => eventItemId,
            _ => (uint)ItemID.Point,
        };
        // An id of 0 without an item passes silently, and any other unknown id is logged. Either
        // way the amount is still written.
        if (Settings.Items.Find(CoinItemId) is { } item)
            CoinIcon.Load(item.IconPath());
        else if (CoinItemId != 0)
            EngineLog.Warning($"Coin ItemSetting is null. CoinItemId = {CoinItemId}");
        UpdateCoin();
    }

    /// <summary>Reads the amount anew.</summary>
    public void UpdateCoin() => Amount.Content = string.Format(CultureInfo.InvariantCulture, "{0:N0}", Type switch
    {
        CoinObjType.Money => CoinManager.Money,
        CoinObjType.TotalPoint => CoinManager.TotalHavePoint,
        CoinObjType.FreePoint => CoinManager.FreePoint,
        CoinObjType.ChargePoint => CoinManager.Point,
        CoinObjType.PvPCoin => CoinManager.PvpCoin,
        CoinObjType.GuildCoin => CoinManager.GuildCoin,
        _ => ItemManager.GetItemCount(CoinItemId),
    });

    public void Empty()
    {
        CoinIcon.CloseImage();
        PointType.Content = "";
        Amount.Content = "0";
        Type = CoinObjType.Money;
        CoinItemId = 0;
    }

    /// <summary>
    /// TotalPoint, FreePoint and ChargePoint read CoinManager's TotalHavePoint, FreePoint and
    /// Point. EventCoin has no arm of its own in UpdateCoin and is counted as an item.
    /// </summary>
    public enum CoinObjType
    {
        Money = 0,
        TotalPoint = 1,
        FreePoint = 2,
        ChargePoint = 3,
        PvPCoin = 4,
        GuildCoin = 5,
        EventCoin = 6,
    }
}

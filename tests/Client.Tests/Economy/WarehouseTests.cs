using Assets.Modules.Badges;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Ui.Tabs;

namespace Client.Tests.Economy;

public sealed class WarehouseTests : SignedInScreenTest
{
    [Fact]
    public void ThingsAreUsedAndSold()
    {
        Open(3);
        var (items, coins) = (Get<ItemManager>(), Get<CoinManager>());
        var sold = Choose(item => item.GetSetting(Settings)!.IsSellable && item.Count > 2);
        var (count, money, price) = (sold.Count, coins.Money, (int)sold.GetSetting(Settings)!.Price);
        Player.PressTwice<WarehouseWnd>("SellBtn");
        Player.Await<AlertSellItem>();
        Assert.Single(Player.All<AlertSellItem>());
        Player.Press<AlertSellItem>("MaxBtn");
        Assert.Equal("0", Player.Read<AlertSellItem>("AftHaveNum"));
        Player.Press<AlertSellItem>("MinBtn");
        Player.Press<AlertSellItem>("PlusBtn");
        Player.Press<AlertSellItem>("OkBtn");
        Assert.Equal(Settings.GetString(2221), Player.ReadMessage());
        Assert.Equal((count - 2, money + (2 * price)), (items.GetItem(sold.Id)!.Count, coins.Money));

        var used = Choose(item => item.GetSetting(Settings)!.ItemFunction == ItemFunction.TreasureBox);
        count = used.Count;
        Player.Press<WarehouseWnd>("UseBtn");
        Player.Await<AlertRewardList>();
        Assert.Equal(count - 1, items.GetItem(used.Id)?.Count ?? 0);
    }

    [Fact]
    public void ALockedBadgeIsNotSold()
    {
        var badges = Get<BadgeManager>();
        Open(2);
        var (name, count) = (Player.Read<WarehouseWnd>("ItemName"), badges.GetAll().Count());
        Assert.True(Player.CanPress<WarehouseWnd>("SellBtn"));
        Player.Press<WarehouseWnd>("LockBtn");
        Player.WaitFor(() => badges.GetAll().Any(IsLocked));
        Assert.Equal(name, Assert.Single(badges.GetAll(), IsLocked).GetGroupSetting(Settings)!.Name);

        Player.Pass(0.5f);
        Assert.EndsWith("SellBtn is switched off", Player.WhyNot(Spot.In<WarehouseWnd>("SellBtn")));
        Player.PressInVain(Spot.In<WarehouseWnd>("SellBtn"));
        // The server answers in order: a sale would show before the lock is open again.
        Player.Press<WarehouseWnd>("LockBtn");
        Player.WaitFor(() => !badges.GetAll().Any(IsLocked));
        Assert.Equal(count, badges.GetAll().Count());
        Player.WaitFor(() => Player.CanPress<WarehouseWnd>("SellBtn"));

        static bool IsLocked(BadgeData badge) => badge.State == (byte)BadgeData.BadgeState.Locked;
    }

    private static void Open(int tab)
    {
        WarehouseWnd.Open();
        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), tab);
        Step(20);
    }

    /// <summary>Taps the first cell with such an item.</summary>
    private static ItemData Choose(Func<ItemData, bool> suits)
    {
        var item = Get<ItemManager>().GetAll().First(item => item.GetSetting(Settings)?.ItemType == ItemType.NormalItem && suits(item));
        Player.Press(Player.ScrollTo<ItemObj>(Spot.In<WarehouseWnd>("ItemList"), cell => cell.m_ItemSetting?.Id == item.SettingId));
        Step(20);
        return item;
    }
}

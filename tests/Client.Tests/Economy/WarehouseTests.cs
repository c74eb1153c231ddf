using Assets.Modules.Badges;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Client.Tests.SignIn;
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
        Click<WarehouseWnd>("SellBtn");
        Click<WarehouseWnd>("SellBtn");
        Assert.Single(MainScreen.Instance!.StatusAreaWnd.GetAllBelow<AlertSellItem>());
        Click<AlertSellItem>("MaxBtn");
        Assert.Equal("0", Read<AlertSellItem>("AftHaveNum"));
        Click<AlertSellItem>("MinBtn");
        Click<AlertSellItem>("PlusBtn");
        Click<AlertSellItem>("OkBtn");
        Assert.Equal(Settings.GetString(2221), ReadMessage());
        Assert.Equal((count - 2, money + (2 * price)), (items.GetItem(sold.Id)!.Count, coins.Money));

        var used = Choose(item => item.GetSetting(Settings)!.ItemFunction == ItemFunction.TreasureBox);
        count = used.Count;
        Click<WarehouseWnd>("UseBtn");
        Await<AlertRewardList>();
        Assert.Equal(count - 1, items.GetItem(used.Id)?.Count ?? 0);
    }

    [Fact]
    public void ALockedBadgeIsNotSold()
    {
        var badges = Get<BadgeManager>();
        Open(2);
        var badge = badges.GetAll().First(badge => Read<WarehouseWnd>("ItemName") == badge.GetGroupSetting(Settings)!.Name);
        Click<WarehouseWnd>("LockBtn");
        Player.WaitFor(() => badges.GetAll().Any(owned => owned.State == (byte)BadgeData.BadgeState.Locked));
        Assert.False(Window<WarehouseWnd>().Object.Find("SellBtn")!.Get<Button>()!.CanReact);
        Assert.NotNull(badge);
    }

    private static void Open(int tab)
    {
        WarehouseWnd.Open();
        Step(20);
        Window<WarehouseWnd>().Object.Find("TabBox")!.Get<TabBox>()!.ClickTab(tab);
        Step(20);
    }

    /// <summary>Taps the first cell with such an item.</summary>
    private static ItemData Choose(Func<ItemData, bool> suits)
    {
        var item = Get<ItemManager>().GetAll().First(item => item.GetSetting(Settings)?.ItemType == ItemType.NormalItem && suits(item));
        Window<WarehouseWnd>().Object.Find("ItemList")!.GetAllBelow<ItemObj>()
            .First(cell => cell.m_ItemSetting?.Id == item.SettingId).Object.Get<Button>()!.Click();
        Step(20);
        return item;
    }
}

/*
 * Plays the warehouse window of a signed-in player: selling, using, locking, scrolling, and the
 * ways to the shop and the tutorial. Most tests call Open with a tab, pick a cell in ItemList and
 * press the window's buttons, then compare the managers' data with what is on screen. Where a test
 * needs a special stock, ComeBackWith changes the player's record first, and the window is opened
 * only afterwards.
 */
using Assets.Modules.Badges;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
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
        // More than two, so that some are left after two are sold and the item can still be found
        // by its id.
        var sold = Choose(item => item.GetSetting(Settings)!.IsSellable && item.Count > 2);
        var (count, money, price) = (sold.Count, coins.Money, (int)sold.GetSetting(Settings)!.Price);
        Player.PressTwice<WarehouseWnd>("SellBtn");
        Player.Await<AlertSellItem>();
        // The quick second press must not open a second prompt.
        Assert.Single(Player.All<AlertSellItem>());
        Player.Press<AlertSellItem>("MaxBtn");
        // Max selects the whole stack, so nothing would remain.
        Assert.Equal("0", Player.Read(Spot.In<AlertSellItem>("HaveLine"), "After"));
        Player.Press<AlertSellItem>("MinBtn");
        // Min sets the amount to 1 and Plus makes it 2, which is why two are missing and twice the
        // price is earned below.
        Player.Press<AlertSellItem>("PlusBtn");
        Player.Press<AlertSellItem>("OkBtn");
        Assert.Equal(Settings.GetString(2221), Player.ReadMessage());
        Assert.Equal((count - 2, money + (2 * price)), (items.GetItem(sold.Id)!.Count, coins.Money));

        var used = Choose(item => item.GetSetting(Settings)!.ItemFunction == ItemFunction.TreasureBox);
        count = used.Count;
        // However long the press is.
        Player.Hold(Spot.In<WarehouseWnd>("UseBtn"), 1.5f);
        var named = Player.Await<AlertRewardList>().Object.GetAllBelow<ItemObj>().Select(cell => Player.Read(cell, "Label")).ToArray();
        Assert.NotEmpty(named);
        // Holds only if no label is blank and none occurs twice.
        Assert.Equal(named.Distinct().Where(name => name != ""), named);
        // The long press used up exactly one box. If it was the last, the item is gone and counts
        // as 0.
        Assert.Equal(count - 1, items.GetItem(used.Id)?.Count ?? 0);
    }

    [Theory]
    [InlineData(10001, "Collect enough and Rowan will come, or shine brighter.", true)]
    [InlineData(4301, "Monsters learn a skill from its echoes.", false)]
    public void OnlyAHerosFragmentIsToldAndCutAsOne(uint item, string description, bool isCut)
    {
        Routine.StartFree(BaseTipObj.CreateItemTip(WindowHost.Popups, Settings.Items.Find(item)!, bLeft: true, null));
        Assert.Equal((description, isCut), (Player.Read<BaseTipObj>("Description"), Player.Await<BaseTipObj>().Object.GetBelow<FragMask>()!.IsOn));
    }

    [Fact]
    public void ALockedBadgeIsNotSold()
    {
        var badges = Get<BadgeManager>();
        Open(2);
        // Keeps the name of the badge chosen at opening, to be compared with the one that gets
        // locked.
        var (name, count) = (Player.Read<WarehouseWnd>("ItemName"), badges.GetAll().Count());
        Assert.False(Player.Sees<WarehouseWnd>("SellBlock"));
        Assert.Equal("Rarity", Player.Read<WarehouseWnd>("FitterBtn"));
        Player.Press<WarehouseWnd>("FitterBtn");
        Assert.Equal("Level", Player.Read<WarehouseWnd>("FitterBtn"));
        Player.Press<WarehouseWnd>("LockBtn");
        // The lock shows in the data only once the server has answered.
        Player.WaitFor(() => badges.GetAll().Any(IsLocked));
        // Exactly one badge is locked, and it bears the name read before the sorting was changed.
        Assert.Equal(name, Assert.Single(badges.GetAll(), IsLocked).GetGroupSetting(Settings)!.Name);

        Player.Pass(0.5f);
        Player.Press<WarehouseWnd>("SellBtn");
        Assert.Equal("This badge is locked.", Player.Read<SimpleTipObj>("Val"));
        Assert.False(Player.Sees<AlertSellItem>());
        // The server answers in order: a sale would show before the lock is open again.
        Player.Press<WarehouseWnd>("LockBtn");
        Player.WaitFor(() => !badges.GetAll().Any(IsLocked));
        // The same number as at the start, so the refused press sold nothing.
        Assert.Equal(count, badges.GetAll().Count());
        Player.WaitFor(() => !Player.Sees<WarehouseWnd>("SellBlock"));

        static bool IsLocked(BadgeData badge) => badge.State == (byte)BadgeData.BadgeState.Locked;
    }

    [Fact]
    public void WhatIsGoneFarDownMakesRoomForWhatStoodBesideIt()
    {
        ComeBackWith(record =>
        {
            // Levels run from 0 to 9 six times over, so by level the end of the list holds several
            // badges at +0.
            record.Badges = [.. Enumerable.Range(0, 60).Select(i => new BadgeData { Id = Guid.NewGuid(), SettingId = 50011, Level = i % 10 })];
            // Sixty stacks of one, each with its own id, so using one removes a whole cell.
            record.Items = [.. Enumerable.Range(0, 60).Select(_ => new ItemData(record.Character.Id, 131, 1) { Id = Guid.NewGuid() })];
            record.SkillFrags = [new(record.Character.Id, 303, 0)];
        });
        Open(2);
        // Switches the sorting from rarity to level, so the last cell is a badge of level 0.
        Player.Press<WarehouseWnd>("FitterBtn");
        Step(20);
        var list = Spot.In<WarehouseWnd>("ItemList").Target!.GetBelow<ListView>()!;
        ChooseLast();
        Player.Press<WarehouseWnd>("SellBtn");
        Player.Press<AlertSellItem>("OkBtn");
        Player.ReadMessage();
        Step(20);
        // After the sale the list still stands at its end, another +0 badge is chosen in place of
        // the sold one, and 59 of 60 remain.
        Assert.Equal((1f, "+0", "59/200"), (list.Share, Player.Read<WarehouseWnd>("ItemCount"), Player.Read<WarehouseWnd>("CountValue")));

        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), 3);
        Step(20);
        ChooseLast();
        Player.Press<WarehouseWnd>("UseBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        Step(20);
        Assert.Equal((1f, "59"), (list.Share, Player.Read<WarehouseWnd>("CountValue")));
        // Echoes that are used up are no things.
        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), 6);
        Player.WaitFor(() => Player.Read<WarehouseWnd>("CountValue") == "0");

        void ChooseLast()
        {
            // Brings the end of the list into view first, since Cells[^1] is then the last entry.
            list.Reload(1);
            Player.Press(list.Cells[^1].Cell);
            Step(20);
        }
    }

    [Fact]
    public void AQuestionAboutGoldLeadsToTheShop()
    {
        ComeBackWith(record => record.Character.MainTalkFlag = 200);
        Open(2);
        WarehouseWnd.Instance!.AlertForGoToShop();
        Player.Press<AlertYesNo>("OKClickBtn");

        Player.Await<ShopSpace.ShopWnd>();
        Assert.Null(WarehouseWnd.Instance);
    }

    [Fact]
    public void TheTutorialBeginsWithTheWindow()
    {
        // Sets every flag but bit 13, which HaveTFlag knows as 14, so only that tutorial is still
        // open.
        Character.TFlag = ~(1L << 13);
        WarehouseWnd.Open();
        // Slow frames, since the overlay would begin by itself after ten seconds of the game.
        for (var frame = 0; frame < 200 && !HasBegun(); frame++, Step())
            Thread.Sleep(50);
        Assert.True(HasBegun());

        // Either sign will do: the flag is already set, or the overlay is running a tutorial.
        static bool HasBegun() => Character.HaveTFlag(14) || TutorialWnd.Instance is { TutorialId: not 0 };
    }

    private static void Open(int tab)
    {
        WarehouseWnd.Open();
        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), tab);
        // Gives the list time to fill before a test reads or presses a cell.
        Step(20);
    }

    /// <summary>Taps the first cell with such an item.</summary>
    private static ItemData Choose(Func<ItemData, bool> suits)
    {
        // Items without a setting are passed over. First throws if nothing suits, so the sample
        // player must own such an item.
        var item = Get<ItemManager>().GetAll().First(item => item.GetSetting(Settings)?.ItemType == ItemType.NormalItem && suits(item));
        // Cells are matched by setting, not by the item's own id, so two stacks of one kind are
        // not told apart here.
        Player.Press(Player.ScrollTo<ItemObj>(Spot.In<WarehouseWnd>("ItemList"), cell => cell.m_ItemSetting?.Id == item.SettingId));
        Step(20);
        return item;
    }
}

/*
 * Checks that login gifts may be heroes and money as well as items, both in the calendar and in
 * the window for continued logins. The tests overwrite the first two gifts in the loaded settings
 * before the window is filled from them.
 */
using GameCore;
using ItemSpace;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Activities;

public sealed class LoginGiftTests : SignedInScreenTest
{
    private const uint Marin = 10002;
    private const uint Gold = 1;

    private static readonly SpecialValueGroup AHero = new(ObjType.Hero, Marin, 0, 1);
    private static readonly SpecialValueGroup SomeGold = new(ObjType.Money, 0, 0, 3000);

    [Fact]
    public void ACalendarGivesHeroesAndGoldToo()
    {
        var calendar = Settings.ActivityLoginGift.First();
        // This list belongs to the settings, so writing to its entries changes what the window
        // gives.
        var gifts = Settings.SpecialValues.Find(calendar.SpecialValueId)!.ValueGroups;
        (gifts[0], gifts[1]) = (AHero, SomeGold);
        var window = WindowHost.Open<ActivityLoginGiftManageWnd>()!;
        window.CreatLoginGiftWnd(calendar);
        // The hero's cell must hold no item setting, while the money, whose own id is 0, appears
        // as item 1.
        window.ShowReward();
        // Hero and keepsake share their id.
        Assert.Equal([null, Gold], Player.All<ActivityLoginGiftObj>().Take(2).Select(day => day.Object.GetBelow<ItemObj>()!.m_ItemSetting?.Id));
    }

    [Fact]
    public void TheClockNamesThem()
    {
        var gifts = Settings.SpecialValues.Find(1)!.ValueGroups;
        (gifts[0], gifts[1]) = (AHero, SomeGold);
        var clock = WindowHost.Open<ContinueLoginWnd>()!;
        clock.Init();
        clock.ShowAllAni(null);
        // The rewards are then announced one at a time: confirming the hero brings up the gold.
        Player.Press<ContinueLoginWnd>("BlockBtn");
        Assert.Equal("Marin", Player.Read<AlertRewardWnd>("RewardName"));
        Player.Press<AlertRewardWnd>("ConfirmBtn");
        Assert.Equal("Gold", Player.Read<AlertRewardWnd>("RewardName"));
    }
}

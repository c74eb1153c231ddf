/*
 * Plays through the mail box as a signed-in player: each test rewrites the player's record with
 * ComeBackWith, opens the mail window from the top bar, claims one mail or all, and checks the
 * screen or the managers. The cases cover a hero whose id is also an item's, open windows that
 * must notice gifts claimed above them, gifts that can't be handed out, and mails without gifts.
 * Give builds the item gifts that several tests share.
 */
using Assets.Modules.Badges;
using Assets.Modules.Heros;
using Assets.Modules.Mails;
using DrawCardSpace;
using GameCore.BadgesGameCore;
using GameCore.MailsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using ItemSpace;
using MonsterSpace;
using ShopSpace;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.Social;

public sealed class MailTests : SignedInScreenTest
{
    [Fact]
    public void AHeroByMailIsNotTakenForTheirFragments()
    {
        // The hero's id must also be an item id, or the gifts below could not be confused, and the
        // player must not own the hero, or the result would not count as new.
        var hero = Settings.Heros.First(hero => Settings.Items.Find(hero.Id) != null && !Get<HeroManager>().GetAll().Any(own => own.SettingId == hero.Id)).Id;
        ComeBackWith(record => record.Mails =
        [
            new MailData
            {
                // The hero leads, followed by item 101 and by the item that has the hero's own id,
                // so the icon checked below has to be the hero's.
                Id = Guid.NewGuid(),
                CreateTime = record.Character.LoginTime,
                MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Hero, TargetSettingId = hero, TargetValue = 1 }, Give(101), Give(hero)],
            },
        ]);
        Player.Press<TopStatusBar>("MailBtn");
        var mail = Player.Await<MailObj>();
        Assert.False(mail.Object.Find("FragBlock")!.Active);
        Player.Hold(Spot.In(mail, "IconArea"), 1);
        Player.Press<HeroDetailWnd>("BackBtn");
        Player.AwaitGone<HeroDetailWithBgWnd>();

        Player.Press(mail, "GetGiftButton");
        Player.PressUntil(Spot.In<CommonDrawCardAnimWnd>("NextPartBtn"), Player.Sees<DrawCardResult>);
        // Single also proves that the item with the same id was not turned into a second hero.
        Assert.Equal((hero, true), Player.Await<DrawCardResult>().ResultHeroObjs.Select(cell => (cell.ResultHero.HeroId, cell.ResultHero.IsNew)).Single());
        Player.Press<DrawCardResult>("OkBtn");
        // Cells without an item setting give null, which OfType drops, so only the two items are
        // compared, in the order of the mail.
        Assert.Equal([101u, hero], Player.Await<AlertRewardList>().Object.GetAllBelow<ItemObj>().Select(cell => cell.m_ItemSetting?.Id).OfType<uint>());
    }

    [Fact]
    public void GiftsReachTheWindowUnderTheMailBox()
    {
        const uint Gold = 1, Notes = 101, Crumb = 111;
        ComeBackWith(record =>
        {
            // From no money and no items, the amounts read later equal the number of mails claimed
            // so far, up to 6.
            record.Coins.Money = 0;
            record.Items = [];
            // Two monsters of one kind give the exceed page a material to choose.
            record.Monsters = [.. Enumerable.Range(0, 2).Select(_ => new MonsterData(Guid.NewGuid(), record.Character.Id, 30001) { Level = 1, Star = 1, Gene = 101 })];
            record.Mails = [.. Enumerable.Range(0, 6).Select(_ => new MailData
            {
                Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, MailGifts = [Give(Gold), Give(Notes), Give(Crumb)],
            })];
        });
        HeroWnd.Open(HeroFunctionPage.PageType.Strengthen);
        Claim();
        // The window was opened before the claim, so the count can only appear if it refreshes
        // itself.
        Player.Await<ExpItemObj>(cell => cell.ItemCount == 1);
        HeroWnd.Instance!.Object.Destroy();

        MonsterWnd.Open(pageType: MonsterFunctionPage.PageType.Strengthen);
        Claim();
        Player.Await<ExpItemObj>(cell => cell.ItemCount == 2);
        // What was chosen there stays chosen.
        Player.PressTab(Spot.In<MonsterFunctionPage>("TabBox"), (int)MonsterFunctionPage.PageType.Exceed);
        Player.Press(Player.Await<MonsterExceedMaterialObj>());
        Claim();
        Assert.True(Player.Await<MonsterExceedMaterialObj>().IsSelect);
        MonsterWnd.Instance!.Object.Destroy();

        WarehouseWnd.Open();
        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), 3);
        // Three mails are claimed by now, including the one on the exceed page. Waiting for that
        // count makes sure that the next claim starts from a list already filled.
        Player.WaitFor(() => Player.Read<WarehouseWnd>("ItemCount") == "× 3");
        Claim();
        Assert.Equal("× 4", Player.Read<WarehouseWnd>("ItemCount"));
        WarehouseWnd.Instance!.Object.Destroy();

        var shop = WindowHost.Open<ShopWnd>()!;
        Claim();
        Assert.Equal("5", Player.Read(shop, "PageRes/Amount"));
        shop.Object.Destroy();

        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        Claim();
        Assert.Equal("6", Player.Read<AccountDetailWnd>("MoneyValue/Value"));

        // Claims one mail, closes the reward list and the mail window, and waits until the latter
        // is gone, so that the next press reaches the window below.
        static void Claim()
        {
            Player.Press<TopStatusBar>("MailBtn");
            Player.Press(Player.Await<MailObj>(), "GetGiftButton");
            Player.Press<AlertRewardList>("OKClickBtn");
            Player.Press<MailWnd>("CloseBtn");
            Player.AwaitGone<MailWnd>();
        }
    }

    [Fact]
    public void WhatTheGameDataHaveLostStaysInItsMail()
    {
        ComeBackWith(record => record.Mails =
        [
            new MailData
            {
                // Hero 999 is the gift that the game data lack; the second mail has no gifts and
                // can be claimed.
                Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Lost", MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Hero, TargetSettingId = 999, TargetValue = 1 }],
            },
            new MailData { Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Only words" },
        ]);
        Player.Press<TopStatusBar>("MailBtn");
        Player.Await<MailObj>();
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.WaitFor(() => Get<MailManager>().GetAll(mail => !mail.IsGet).Count() == 1);
        Player.Press(Player.Await<MailObj>(), "GetGiftButton");
        // Time has to pass before the check, or a claim that goes through late would be missed.
        Player.Pass(1);
        Assert.Equal("Lost", Assert.Single(Get<MailManager>().GetAll(mail => !mail.IsGet)).Title);
    }

    [Fact]
    public void OneBadgeTooManyHoldsUpNoOtherMail()
    {
        const uint Badge = 50011, Gold = 2;
        ComeBackWith(record =>
        {
            // One place is left for two badge mails, and gold comes last: one badge fills the bag,
            // the other stays in its mail, and the gold must still arrive.
            record.Badges = [.. Enumerable.Range(1, Get<BadgeManager>().MaxBadgeCount - 1).Select(_ => new BadgeData { Id = Guid.NewGuid(), SettingId = Badge })];
            record.Mails = [Write(Badge), Write(Badge), Write(Gold)];

            MailData Write(uint item) => new()
            {
                Id = Guid.NewGuid(),
                CreateTime = record.Character.LoginTime,
                MailGifts = [Give(item)],
            };
        });
        Player.Press<TopStatusBar>("MailBtn");
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal(Badge, Assert.Single(Get<MailManager>().GetAll(mail => !mail.IsGet)).MailGifts[0].TargetSettingId);
        Assert.True(Get<BadgeManager>().BadgeIsFull(1));
        // Now only a badge mail is left, so claiming all has nothing to give and says why.
        Player.Press<MailWnd>("GetAllGiftBtn");
        Assert.Equal("You have no room for more badges. Sell some in your backpack first.", Player.ReadMessage());
    }

    [Fact]
    public void LettersWithoutGiftsAreClaimedWithTheOthers()
    {
        ComeBackWith(record => record.Mails = [new MailData { Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Only words" }]);
        Player.Press<TopStatusBar>("MailBtn");
        Assert.Equal("Only words", Player.Read(Player.Await<MailObj>(), "TitleVal"));
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.WaitFor(() => Player.Sees<MailWnd>("NoGiftWarning"));
    }

    private static MailGiftData Give(uint item) => new() { giftType = (byte)MailGiftData.GiftType.Item, TargetSettingId = item, TargetValue = 1 };
}

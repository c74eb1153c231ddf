using Assets.Modules.Badges;
using Assets.Modules.Heros;
using Assets.Modules.Mails;
using GameCore.BadgesGameCore;
using GameCore.MailsGameCore;
using HeroSpace;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;

namespace Client.Tests.Social;

public sealed class MailTests : SignedInScreenTest
{
    [Fact]
    public void AHeroByMailIsNotTakenForTheirFragments()
    {
        var hero = Settings.Heros.First(hero => Settings.Items.Find(hero.Id) != null && !Get<HeroManager>().GetAll().Any(own => own.SettingId == hero.Id)).Id;
        ComeBackWith(record => record.Mails =
        [
            new MailData
            {
                Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Hero, TargetSettingId = hero, TargetValue = 1 }],
            },
        ]);
        Player.Press<TopStatusBar>("MailBtn");
        var mail = Player.Await<MailObj>();
        Assert.False(mail.Object.Find("FragBlock")!.Active);
        Player.Hold(Spot.In(mail, "IconArea"), 1);
        Player.Press<HeroDetailWnd>("BackBtn");
        Player.AwaitGone<HeroDetailWithBgWnd>();

        Player.Press(mail, "GetGiftButton");
        Player.WaitFor(() => Get<HeroManager>().GetAll().Any(own => own.SettingId == hero));
    }

    [Fact]
    public void WhatTheGameDataHaveLostStaysInItsMail()
    {
        ComeBackWith(record => record.Mails =
        [
            new MailData
            {
                Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Lost", MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Hero, TargetSettingId = 999, TargetValue = 1 }],
            },
            new MailData { Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Only words" },
        ]);
        Player.Press<TopStatusBar>("MailBtn");
        Player.Await<MailObj>();
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.WaitFor(() => Get<MailManager>().GetAll(mail => !mail.IsGet).Count() == 1);
        Player.Press(Player.Await<MailObj>(), "GetGiftButton");
        Player.Pass(1);
        Assert.Equal("Lost", Assert.Single(Get<MailManager>().GetAll(mail => !mail.IsGet)).Title);
    }

    [Fact]
    public void OneBadgeTooManyHoldsUpNoOtherMail()
    {
        const uint Badge = 50011, Gold = 2;
        ComeBackWith(record =>
        {
            record.Badges = [.. Enumerable.Range(1, Get<BadgeManager>().MaxBadgeCount - 1).Select(_ => new BadgeData { Id = Guid.NewGuid(), SettingId = Badge })];
            record.Mails = [Write(Badge), Write(Badge), Write(Gold)];

            MailData Write(uint item) => new()
            {
                Id = Guid.NewGuid(),
                CreateTime = record.Character.LoginTime,
                MailGifts = [new() { giftType = (byte)MailGiftData.GiftType.Item, TargetSettingId = item, TargetValue = 1 }],
            };
        });
        Player.Press<TopStatusBar>("MailBtn");
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal(Badge, Assert.Single(Get<MailManager>().GetAll(mail => !mail.IsGet)).MailGifts[0].TargetSettingId);
        Assert.True(Get<BadgeManager>().BadgeIsFull(1));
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
}

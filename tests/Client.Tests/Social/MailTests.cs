using Assets.Modules.Heros;
using Assets.Modules.Mails;
using GameCore.MailsGameCore;
using HeroSpace;
using Vyr.Hub;
using Vyr.Social;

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
    public void LettersWithoutGiftsAreClaimedWithTheOthers()
    {
        ComeBackWith(record => record.Mails = [new MailData { Id = Guid.NewGuid(), CreateTime = record.Character.LoginTime, Title = "Only words" }]);
        Player.Press<TopStatusBar>("MailBtn");
        Assert.Equal("Only words", Player.Read(Player.Await<MailObj>(), "TitleVal"));
        Player.Press<MailWnd>("GetAllGiftBtn");
        Player.WaitFor(() => Player.Sees<MailWnd>("NoGiftWarning"));
    }
}

/*
 * Feeds server messages to a ClientModules fixture and checks what the item, shop, draw,
 * hand-over, exploration, gift, announcement and mail managers then hold or raise. Most tests
 * follow one path: subscribe to a manager's event, pass replies to client.Receive, then read the
 * manager and the recorded network. The fixture is built anew for each test and disposed after it,
 * so stores and sent messages do not carry over. Replies that leave Result unset stand for
 * success, which is why only the refused ones name a result.
 */
using Assets.Modules.ActivityAds;
using Assets.Modules.ActivityLoginGifts;
using Assets.Modules.Banners;
using Assets.Modules.Characters;
using Assets.Modules.DrawCards;
using Assets.Modules.Explores;
using Assets.Modules.IAPShop;
using Assets.Modules.Items;
using Assets.Modules.Lead;
using Assets.Modules.Mails;
using GameCore.ActivityAdGameCore;
using GameCore.ActivityLoginGiftGameCore;
using GameCore.BannerGameCore;
using GameCore.DrawCardGameCore;
using GameCore.ExploresGameCore;
using GameCore.FatigueGameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.LeadGameCore;
using GameCore.MailsGameCore;
using GameCore.ShopGameCore;
using Norv.Network.Protocols;
using Vyr.Runtime;

namespace Client.Tests.Modules;

public sealed class EconomyModuleTests : IDisposable
{
    /// <summary>
    /// Shared by all tests of the class, which is harmless because each test has its own client and
    /// thus its own stores.
    /// </summary>
    private static readonly Guid Id = Guid.NewGuid();

    /// <summary>
    /// The two gift settings differ only in their show value, so a test that receives records for
    /// both can tell that the second is held back.
    /// </summary>
    private readonly ClientModules client = new(
        ("activity_login_gift.xml", "<activity_login_gift id='1' show='是'/><activity_login_gift id='2' show='否'/>"));

    /// <summary>
    /// Pairs each load message with the waitable it must make ready. Only the fatigue load carries
    /// a record; the others arrive with nothing filled in and must still count as loaded, as for a
    /// player who owns nothing yet.
    /// </summary>
    public static TheoryData<ProtocolBase, Type> Loads => new()
    {
        { new M2C_LoadItem(), typeof(Assets.Modules.Items.LoginDataWaitable) },
        { new M2C_LoadShop(), typeof(Assets.Modules.Shops.LoginDataWaitable) },
        { new M2C_LoadIAPShop(), typeof(Assets.Modules.IAPShop.LoginDataWaitable) },
        { new M2C_LoadIAPShopPopRecord(), typeof(Assets.Modules.IAPShopPopRecord.LoginDataWaitable) },
        { new M2C_LoadDrawCard(), typeof(Assets.Modules.DrawCards.LoginDataWaitable) },
        { new M2C_LoadLead(), typeof(Assets.Modules.Lead.LoginDataWaitable) },
        { new M2C_LoadExploreList(), typeof(Assets.Modules.Explores.LoginDataWaitable) },
        { new M2C_LoadFatigue { Fatigue = new FatigueData() }, typeof(Assets.Modules.Fatigue.LoginDataWaitable) },
        { new M2C_LoadActivityLoginGift(), typeof(Assets.Modules.ActivityLoginGifts.LoginDataWaitable) },
        { new M2C_LoadActivityAd(), typeof(Assets.Modules.ActivityAds.LoginDataWaitable) },
        { new M2C_LoadMailList(), typeof(Assets.Modules.Mails.LoginDataWaitable) },
    };

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The rows hold message objects, so discovery enumeration is turned off and the data is read
    /// only when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Loads), DisableDiscoveryEnumeration = true)]
    public void ALoginLoadMakesItsModuleReady(ProtocolBase load, Type waitable)
    {
        // Single also fails when a module registers no waitable of this type, or registers it
        // twice.
        var module = client.GetAll<ILoginDataWaitable>().Single(waitable.IsInstanceOfType);
        Assert.False(module.LoginDataReady);
        client.Receive(load);
        Assert.True(module.LoginDataReady);
        // Readiness must be revocable, or a second login would pass on the data of the first.
        module.SetLoginDataReady(false);
        Assert.False(module.LoginDataReady);
    }

    [Fact]
    public void AStackIsUsedUp()
    {
        var items = client.Get<ItemManager>();
        var used = new List<M2C_UseItem>();
        items.AfterUseItemSucceed.Add(used.Add);
        client.Receive(new M2C_LoadItem { Datas = [new ItemData { Id = Id, SettingId = 5, Count = 1 }] });

        // Three requests that must stop at the client: an unknown id, two out of a stack of one,
        // and a negative number. The sale of exactly one then shows that the stack's full count is
        // still allowed.
        items.UseItem(Guid.NewGuid());
        items.SellItem(Id, 2);
        items.SellItem(Id, -1);
        Assert.Empty(client.Network.Sent);
        items.SellItem(Id, 1);
        Assert.Equal(1, Assert.IsType<C2M_SellItem>(client.Network.Sent.Single()).SellNum);

        // Both replies carry a record whose Count is unset. The refused one must leave the stored
        // count at 1, while the accepted one brings it to 0 and is the only one to raise the
        // event.
        client.Receive(new M2C_UseItem { Result = M2C_UseItem.ResultType.CanNotUse, UpdateItem = new ItemData { Id = Id } });
        Assert.Equal(1, items.GetItemCount(5));
        client.Receive(new M2C_UseItem { UpdateItem = new ItemData { Id = Id } });
        Assert.Equal(0, items.GetItemCount(5));
        Assert.Single(used);
    }

    [Fact]
    public void AnUpdateDeletesFirst()
    {
        // The same stack is named for deletion and for update. Deleting first leaves 3; the
        // opposite order would leave 0.
        var stack = new ItemData { Id = Id, SettingId = 5, Count = 3 };
        client.Receive(new M2C_UpdateItem { DeleteItems = [stack], UpdateItems = [stack] });
        Assert.Equal(3, client.Get<ItemManager>().GetItemCount(5));
    }

    [Fact]
    public void CountersThatComeAgainTellOfAPurchase()
    {
        var bought = 0;
        client.Get<IAPShopManager>().BuyShopSuccessAction.Add(() => bought++);
        // The first load is the login itself and stays silent. A further load while the shop is
        // already loaded is what reports a purchase.
        client.Receive(new M2C_LoadIAPShop());
        Assert.Equal(0, bought);
        client.Receive(new M2C_LoadIAPShop { Datas = [new IAPShopData { IAPId = 3 }] });
        Assert.Equal(1, bought);
    }

    [Fact]
    public void OpenDrawsAreListedInTheirOrder()
    {
        // The server time equals the end time of draw 3, so the end itself is already closed.
        // Draws 1 and 2 set no end time and stay open, listed by Order: 2 (0) before 1 (1).
        client.Get<ServerTimeManager>().ServerTime = new DateTime(2024, 3, 6);
        client.Receive(new M2C_LoadDrawCard
        {
            DrawCards =
            [
                new DrawCardData { UniqueId = 1, Order = 1 },
                new DrawCardData { UniqueId = 2, Order = 0 },
                new DrawCardData { UniqueId = 3, EndTime = new DateTime(2024, 3, 6) },
            ],
        });
        Assert.Equal([2L, 1L], client.Get<DrawCardManager>().GetDrawCards().Select(draw => draw.UniqueId));
    }

    [Fact]
    public void TheHandOverPasswordIsNotKept()
    {
        var lead = client.Get<LeadManager>();
        client.Receive(new M2C_LoadLead());
        Assert.True(lead.NotSetUpLead);
        // The first reply sets the code but its password must be stored as an empty string. The
        // refused reply must not replace AB12 with X, and the last one, without data, must not
        // clear the record.
        client.Receive(new M2C_SetUpLead { UpdateData = new LeadData { LeadCode = "AB12", Password = "secret" } });
        client.Receive(new M2C_SetUpLead { Result = M2C_SetUpLead.ResultType.PasswordRuleError, UpdateData = new LeadData { LeadCode = "X" } });
        client.Receive(new M2C_SetUpLead());
        Assert.Equal(("AB12", ""), (lead.LeadCode, lead.LeadData!.Password));
    }

    /// <summary>
    /// The two checks are independent. Length accepts 4 to 12 characters, so 3 and 13 fail, while
    /// the rule looks at the characters and rejects the underscore and the empty string. The row
    /// with a trailing newline matters because a .NET pattern ending in a dollar sign would let it
    /// through.
    /// </summary>
    [Theory]
    [InlineData("ab1", true, false)]
    [InlineData("ab12", true, true)]
    [InlineData("abcdefghij12", true, true)]
    [InlineData("abcdefghij123", true, false)]
    [InlineData("ab_12", false, true)]
    [InlineData("ab12\n", false, true)]
    [InlineData("", false, false)]
    public void HandOverPasswordsAreShortAndPlain(string password, bool rule, bool length)
    {
        var lead = client.Get<LeadManager>();
        Assert.Equal((rule, length), (lead.CheckPasswordRule(password), lead.CheckPasswordLength(password)));
    }

    [Fact]
    public void ExplorationRewardsAreShownOneAtATime()
    {
        var explores = client.Get<ExploreManager>();
        var shown = new List<ExploreRewardData>();
        client.Receive(new M2C_LoadExploreList { ExploreDatas = [new ExploreData { Id = Id }] });

        // A reward that arrives while nobody looks waits for the next window.
        client.Receive(Finish(Id));
        // The finish takes the exploration off the list even though no one is subscribed to see
        // the reward.
        Assert.Empty(explores.GetAll());
        // Subscribing is enough to deliver the waiting reward; no check call is needed.
        explores.CheckExploreAction.Add(shown.Add);
        Assert.Single(shown);
        // The first reward still counts as being shown, so this one queues until
        // CheckExploreReward moves on to it.
        client.Receive(Finish(Guid.NewGuid()));
        Assert.Single(shown);
        explores.CheckExploreReward();
        Assert.Equal(2, shown.Count);
        // With the queue empty, the first call ends the current showing and the second must do no
        // harm. The next reward is therefore shown on arrival, as the third.
        explores.CheckExploreReward();
        explores.CheckExploreReward();
        client.Receive(Finish(Guid.NewGuid()));
        Assert.Equal(3, shown.Count);

        // Another login sees none of it.
        client.Receive(Finish(Guid.NewGuid()));
        client.Receive(new M2C_LoadExploreList());
        explores.CheckExploreReward();
        Assert.Equal(3, shown.Count);
    }

    [Fact]
    public void ARefusedExplorationChangesNothing()
    {
        // The refused reply carries a full record, so an empty list shows that the result is
        // checked before anything is stored.
        client.Receive(new M2C_StartExplore { result = (byte)M2C_StartExplore.Result.UseSameHero, exploreData = new ExploreData { Id = Id } });
        Assert.Empty(client.Get<ExploreManager>().GetAll());
        client.Receive(new M2C_StartExplore { exploreData = new ExploreData { Id = Id } });
        Assert.Single(client.Get<ExploreManager>().GetAll());
    }

    [Fact]
    public void ALoginGiftIsOfferedOnceADay()
    {
        var gifts = client.Get<ActivityLoginGiftManager>();
        client.Receive(new M2C_LoadActivityLoginGift { ActivityLoginGiftData = [Login(1), Login(2)] });
        Assert.Equal([1u], Offered());
        // Setting the flag withdraws the offer for gift 1 until the server sends its record again
        // with the login flag set.
        gifts.SetFirsLoginTodayFlag(1);
        Assert.Empty(Offered());
        client.Receive(new M2C_UpdateActivityLoginGift { UpdateActivityLoginGiftDatas = [Login(1)] });
        Assert.Equal([1u], Offered());
        Assert.Single(gifts.GetAll());

        IEnumerable<uint> Offered() => gifts.GetShowLoginGiftSettings(new DateTime(2024, 3, 6)).Select(setting => setting.Id);
        static ActivityLoginGiftData Login(uint id) => new(Guid.Empty, id, 1, default, true);
    }

    [Fact]
    public void AnnouncementsAreSorted()
    {
        // Ads sort by ascending Order, then ascending UniqueId: 3 and 9 share order 1, and 5
        // follows. Banners sort by descending Toppint with the same tie-break: 2 and 7 share 5,
        // and 1 comes last with none.
        client.Receive(new M2C_LoadActivityAd
        {
            ActivityAds = [new() { UniqueId = 5, Order = 2 }, new() { UniqueId = 9, Order = 1 }, new() { UniqueId = 3, Order = 1 }],
        });
        client.Receive(new M2C_LoadBanner
        {
            BannerDatas = [new() { UniqueId = 1 }, new() { UniqueId = 7, Toppint = 5 }, new() { UniqueId = 2, Toppint = 5 }],
        });
        Assert.Equal([3L, 9L, 5L], client.Get<ActivityAdManager>().GetActivityAds().Select(ad => ad.UniqueId));
        Assert.Equal([2L, 7L, 1L], client.Get<BannerManager>().GetBanners().Select(banner => banner.UniqueId));
    }

    [Fact]
    public void APushedMailReplacesTheStoredOne()
    {
        var mails = client.Get<MailManager>();
        var pushes = 0;
        mails.UpdateMailAction.Add(_ => pushes++);
        client.Receive(new M2C_LoadMailList { Mails = [new MailData { Id = Id }] });
        client.Receive(new M2C_UpdateMail { Mails = [new MailData { Id = Id, IsGet = true }] });
        // A push without mails keeps the stored mail but still raises the event, hence two pushes.
        client.Receive(new M2C_UpdateMail());
        Assert.True(mails.GetAll().Single().IsGet);
        Assert.Equal(2, pushes);
    }

    private static M2C_CheckExploreFinish Finish(Guid id) => new() { rewardData = new ExploreRewardData(new ExploreData { Id = id }, []) };
}

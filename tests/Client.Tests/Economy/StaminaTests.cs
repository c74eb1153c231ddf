/*
 * Covers the recovery prompt: what food and points give back, how often points may be used, and
 * the countdown. Open brings up AlertAPRecover, Offer finds a cell by its label, and Take presses
 * that cell's button. Results arrive with the server's answer, so tests read the message or wait
 * for the points to fall before they compare.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Fatigue;
using Assets.Modules.Shops;
using GameCore.FatigueGameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Economy;

/// <summary>Getting stamina back, on the main screen of a player whose server answers.</summary>
public sealed class StaminaTests : SignedInScreenTest
{
    private const uint StaminaProduct = 53;
    private const uint BiscuitProduct = 101;
    private const uint PeriodCard = 11;

    /// <summary>
    /// Worked out from the server's time and the level's maximum at each read, so it can grow while
    /// a test runs.
    /// </summary>
    private static int AP =>
        Get<FatigueManager>().GetNowAP(Get<ServerTimeManager>().ServerTime, Get<FatigueManager>().GetMaxAP(Get<Character>().Level));

    [Fact]
    public void FoodAndPointsBringStaminaBack()
    {
        Get<ShopManager>().BuyShopProduct(BiscuitProduct, 1);
        Player.ReadMessage();

        // Read after the biscuit is bought, so its price does not count in the comparisons.
        var (stamina, points) = (AP, Get<CoinManager>().TotalHavePoint);
        Open();
        Take("Sea Biscuit");
        Assert.Equal("Used!", Player.ReadMessage());
        Assert.False(Player.Sees<AlertAPRecover>());
        // Food adds 30 stamina and leaves the points alone.
        Assert.Equal((stamina + 30, points), (AP, Get<CoinManager>().TotalHavePoint));

        Open();
        Take("Star Glass");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.ReadMessage();
        // Measured from the same start: 30 from the biscuit and 60 from the points make 90, for 50
        // points.
        Assert.Equal((stamina + 90, points - 50), (AP, Get<CoinManager>().TotalHavePoint));
        Open();
        // The label tells what is left: one of six uses is spent.
        Assert.Equal("5/6", Player.Read(Offer("Star Glass"), "LimitAmountText"));
    }

    [Fact]
    public void APeriodCardRaisesTheLimitOfTheDay()
    {
        ComeBackWith(record =>
        {
            record.IAPShops = [new() { IAPId = PeriodCard, ExpireTime = DateTime.MaxValue }];
            // Six uses are on record already. The card lifts the limit from 6 to 10, so 10 - 6 = 4
            // remain; without it none would.
            record.Shops = [new(record.Character.Id, StaminaProduct, 6, record.Character.LoginTime)];
        });
        Open();
        Assert.Equal("4/10", Player.Read(Offer("Star Glass"), "LimitAmountText"));
        var points = Get<CoinManager>().TotalHavePoint;
        Take("Star Glass");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Get<CoinManager>().TotalHavePoint == points - 50);
    }

    [Fact]
    public void WhoDoesNotWantToBeAskedBeforeBuyingIsNot()
    {
        var options = Get<PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.BuyShopAlert) = (true, false);
        var points = Get<CoinManager>().TotalHavePoint;
        Open();
        Take("Star Glass");
        // No AlertYesNo is answered here, so the points can only fall if the purchase went out
        // unasked.
        Player.WaitFor(() => Get<CoinManager>().TotalHavePoint == points - 50);
    }

    [Theory]
    [InlineData(249.9, "4:09")]
    [InlineData(549.9, "4:09")]
    [InlineData(-1, "00:00")]
    public void TheTimeToTheNextPointIsShown(double secondsUntilFull, string shown)
    {
        var prompt = Open();
        Get<FatigueManager>().UpdateData(new FatigueData { APTime = Get<ServerTimeManager>().ServerTime.AddSeconds(secondsUntilFull) });
        // Redraws at once, before the server's clock has moved on noticeably from the time set
        // above.
        prompt.UpdatePage();
        Assert.Equal(shown, prompt.Object.Find("ApRecoverTime")!.Get<Text>()!.Content);
    }

    private static AlertAPRecover Open()
    {
        // The news of a quest may slide over the button and take the press.
        Player.PressUntil(Spot.In<TopStatusBar>("APAddBtn"), Player.Sees<AlertAPRecover>);
        return Player.Await<AlertAPRecover>();
    }

    private static void Take(string offer) => Player.Press(Offer(offer), "UseAPButton");

    /// <summary>
    /// Waits until a cell with this label shows, so it can be called right after Open.
    /// </summary>
    private static APRecoverObj Offer(string name) => Player.Await<APRecoverObj>(cell => Player.Read(cell, "ItemName") == name);
}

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
    private const uint BiscuitProduct = 101;

    private static int AP =>
        Get<FatigueManager>().GetNowAP(Get<ServerTimeManager>().ServerTime, Get<FatigueManager>().GetMaxAP(Get<Character>().Level));

    [Fact]
    public void FoodAndPointsBringStaminaBack()
    {
        Get<ShopManager>().BuyShopProduct(BiscuitProduct, 1);
        Player.WaitFor(() => Get<ShopManager>().GetShop(BiscuitProduct) != null);

        Player.ReadMessage();
        var (stamina, points) = (AP, Get<CoinManager>().TotalHavePoint);
        Take("Sea Biscuit");
        Assert.Equal("Used!", Player.ReadMessage());
        Assert.Equal((stamina + 30, points), (AP, Get<CoinManager>().TotalHavePoint));

        Take("Star Glass");
        Player.ReadMessage();
        Assert.Equal((stamina + 90, points - 50), (AP, Get<CoinManager>().TotalHavePoint));
        var left = Open().Object.GetAllBelow<APRecoverObj>()[^1];
        Assert.Equal("5/6", Player.Read(left, "LimitAmountText"));
    }

    [Fact]
    public void WhoWantsToBeAskedBeforeBuyingIs()
    {
        Get<PlayerSetting>().CommonSetting!.DetailSettingMode = true;
        var points = Get<CoinManager>().TotalHavePoint;
        Player.Press(Open().Object.GetAllBelow<APRecoverObj>()[^1], "UseAPButton");
        Player.Pass(1);
        Assert.Equal(points, Get<CoinManager>().TotalHavePoint);
        Player.Press<AlertYesNo>("OKClickBtn");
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
        prompt.UpdatePage();
        Assert.Equal(shown, prompt.Object.Find("ApRecoverTime")!.Get<Text>()!.Content);
    }

    private static AlertAPRecover Open()
    {
        // The news of a quest may slide over the button and take the press.
        Player.PressUntil(Spot.In<TopStatusBar>("APAddBtn"), Player.Sees<AlertAPRecover>);
        return Player.Await<AlertAPRecover>();
    }

    /// <summary>Presses the button of an offer and waits until the prompt has closed.</summary>
    private static void Take(string offer)
    {
        var cell = Open().Object.GetAllBelow<APRecoverObj>().Single(cell => cell.Object.Find("ItemName")!.Get<Text>()!.Content == offer);
        Player.Press(cell, "UseAPButton");
        Player.AwaitGone<AlertAPRecover>();
    }
}

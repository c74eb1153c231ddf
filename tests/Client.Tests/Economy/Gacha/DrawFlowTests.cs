using Assets.Modules.Coins;
using Assets.Modules.Heros;
using Client.Tests.SignIn;
using DrawCardSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Economy.Gacha;

/// <summary>A player summons heroes, and comes back to the window with them.</summary>
public sealed class DrawFlowTests : FlowTest
{
    [Fact]
    public void HeroesAreDrawnShownAndKept()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        Player.WaitFor(() => TopStatusBar.Instance != null);
        TopStatusBar.Instance!.OpenDrawCard(0);
        Player.WaitFor(() => DrawCardWnd.Instance is { AnimationLock: false });
        var (window, points) = (DrawCardWnd.Instance!, Get<CoinManager>().TotalHavePoint);

        window.ClickDraw(DrawType.SP_ONE_DRAW);
        window.DrawCheckAlert!.SendDraw();
        Player.WaitFor(() => window.DrawCardAnim.Alive());
        Assert.Equal(points - 50, Get<CoinManager>().TotalHavePoint);
        // While the heroes are on their way, nothing else can be begun.
        window.ClickDraw(DrawType.ONE_DRAW);
        Assert.False(window.DrawCheckAlert.Alive());

        Player.WaitFor(() => Touch(window));
        var drawn = Assert.Single(window.DrawCardResult!.ResultHeroObjs).ResultHero.HeroId;
        Assert.Contains(Get<HeroManager>().GetAll(), hero => hero.SettingId == drawn);

        Player.WaitFor(() => Close(window));
        Player.WaitFor(() => !window.AnimationLock);
        // The wish of the day has been made.
        Assert.False(window.Object.Find("SpOneDrawBtn")!.Active);

        window.Close();
        Player.WaitFor(() => DrawCardWnd.Instance == null);
        Assert.True(MainScreen.Instance!.MapScreen!.Object.Active);
    }

    /// <summary>Touches the show wherever it can be touched; true when the results are there.</summary>
    private static bool Touch(DrawCardWnd window)
    {
        if (window.Object.Find("NextPartBtn") is { IsActiveInScene: true } area)
            area.Get<Button>()!.Click();
        return window.DrawCardResult.Alive();
    }

    private static bool Close(DrawCardWnd window)
    {
        window.DrawCardResult.OrNone()?.CloseResult();
        return !window.DrawCardResult.Alive();
    }
}

/*
 * Shows gifts from a box in the window that also plays the summoning. Open creates the window on
 * the main screen, hands it the gifts and lets half a second pass; the tests then touch their way
 * through and check what comes next and when the window ends.
 */
using Client.Tests.Hub;
using DrawCardSpace;
using GameCore.ItemsGameCore;
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Economy.Gacha;

public sealed class GiftTests : MainScreenTest
{
    /// <summary>
    /// Counts the calls of CancelAction, so that a window that ends twice is noticed as well as one
    /// that never ends.
    /// </summary>
    private int _ended;

    [Fact]
    public void AHeroFromABoxComesBeforeTheItems()
    {
        var window = Open(
            new() { Type = GetItemBoxData.GetItemDataType.Hero, SettingId = 10002, IsNew = true }, new() { SettingId = 1, Amount = 500 });
        // Answers the stage, cuts the introduction short, leaves the hero.
        for (var touch = 0; touch < 3; touch++, Pass(0.2f))
            Player.Press(window, "NextPartBtn");
        Assert.Equal(10002u, Assert.Single(window.DrawCardResult!.ResultHeroObjs).ResultHero.HeroId);

        Pass(2);
        Player.Press(window.DrawCardResult, "OkBtn");
        // Leaving the heroes must not end the window yet, as the items are still to be shown. Only
        // closing their list does.
        Assert.Equal(0, _ended);
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal((1, false), (_ended, window.Alive()));
    }

    [Fact]
    public void TheRainOfGoldEndsWithTheIntroduction()
    {
        var hero = Settings.Heros.First(hero => hero.Rare == GameCore.HerosGameCore.HeroRare.SSR);
        Open(new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Hero, SettingId = hero.Id, IsNew = true });
        // The particle is held before the touches begin, because afterwards the test has to see
        // that this very one is gone.
        var rain = Player.Await<LoadSummonParticle>(state => state.NowPlayParticle != null).NowPlayParticle!;

        Player.PressUntil(Spot.In<CommonDrawCardAnimWnd>("NextPartBtn"), () => !rain.Alive());
        Assert.Equal("NewcomerRare3_Debut", Player.Await<HeroDebut>().Get<Animator>()!.State);
    }

    [Fact]
    public void OneTouchLeadsOnFromAShowThatWasWatchedToItsEnd()
    {
        var window = Open(new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Hero, SettingId = 10002, IsNew = true });
        Player.WaitFor(() => Player.Sees<CommonDrawCardAnimWnd>("Tip"));

        // Pressed just once on purpose. Repeated presses would hide a show that needs a second
        // touch.
        Player.Press(window, "NextPartBtn");

        Player.Await<DrawCardResult>();
    }

    [Fact]
    public void AnEmptyBoxHoldsNobodyUp()
    {
        var window = Open();
        Assert.Equal((1, false), (_ended, window.Alive()));
    }

    private CommonDrawCardAnimWnd Open(params GetItemBoxData[] gifts)
    {
        var window = CommonDrawCardAnimWnd.Create(Screen.StatusAreaWnd)!;
        window.SetData(gifts);
        // Set after SetData, so a window with nothing to show must not end inside that call: the
        // count would stay at 0.
        window.CancelAction = () => _ended++;
        Pass(0.5f);
        return window;
    }
}

/*
 * Drives the loading window and the opening story frame by frame, without a real download. Presses
 * are followed by a number of steps that lets fades run out before the result is checked.
 */
using Assets.GameStartLoadSpace;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Startup;
using Vyr.Ui;

namespace Client.Tests.Startup;

/// <summary>The windows around the title: what is shown while the game is fetched, and the story that opens it.</summary>
public sealed class TitleWindowTests : FlowTest
{
    [Fact]
    public void TheLoadingWindowShowsProgressAndHeroes()
    {
        var window = Layouts.Open<TitleLoadingWnd>("GUI/Title/TitleLoadingWnd", new SceneObject("Canvas").Add<Canvas>().Object);
        window.StartRoutine(LocalStringSetting.LoadSetting(texts => window.Init(texts, (_, _, _) => { })));
        window.StartRoutine(window.SetBarShow());
        // More than the whole is held at 100.00%, while 0.375 below becomes 37.50%.
        window.SetProgess(1.5f);
        Assert.Equal("100.00%", Find("Present").Get<Text>()!.Content);
        window.SetProgess(0.375f);
        Assert.Equal("37.50%", Find("Present").Get<Text>()!.Content);

        window.StartRoutine(window.SetLoadingInfoShow());
        // Comes while the first tab is still fading in and must have no effect; the same press
        // after 15 frames does change the tab.
        Press("TabBtn2");
        Step(15);
        Assert.True(Find("TabObj1").GetBelow<TitleLoadingWnd.RoleBtnObj>() != null, "A tab that fades in can't be left.");
        Press("TabBtn2");
        Step(15);
        Assert.Null(Find("TabObj1").GetBelow<TitleLoadingWnd.RoleBtnObj>());

        // Looks within the second tab alone, so that a button of the same name elsewhere can't be
        // hit.
        Press("RoleBtnObj1", Find("TabObj2"));
        Assert.Equal("Linnet", window.Object.GetBelow<TitleLoadingWnd.RoleInfo>()!.Key);
        Press("LastPageBtn");
        Assert.Equal("Florian", window.Object.GetBelow<TitleLoadingWnd.RoleInfo>()!.Key);

        window.StartRoutine(window.Close());
        Step(15);
        Assert.False(window.Alive());

        SceneObject Find(string name) => window.Object.Find(name)!;

        void Press(string name, SceneObject? page = null) => Player.Press(page ?? window.Object, name);
    }

    [Fact]
    public void TheOpeningStandsStillWhileThePlayerIsAskedToSkipIt()
    {
        var opening = Layouts.Open<OpeningMainAniAll>("GUI/Perform/OpeningMain/OpeningMainAniAll");
        Step(2);
        Player.Press(opening, "SkipBtn");
        // The question stops the game clock, so five more frames must leave this time unchanged;
        // after the refusal it runs on.
        var time = Clock.Time;
        Step(5);
        Assert.Equal(time, Clock.Time);
        Player.Press<AlertYesNo>("CancelClickBtn");
        Step(5);
        Assert.True(Clock.Time > time && GameWindow.StaysAwake);

        // Two ways to end are taken in the same frame; the opening must still close and the
        // loading screen finish.
        opening.ShowEnd();
        opening.ClickSkip();
        Step(30);
        Assert.True(Get<LoadingCanvas>().IsShowLoadEnd);
        Assert.False(opening.Alive());
    }
}

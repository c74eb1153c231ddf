using Client.Tests.Battle.Window;
using Vyr.Engine;
using Vyr.Story;

namespace Client.Tests.Story;

public sealed class BattleTalkTests : BattleFlowTest
{
    [Fact]
    public void ABattleStepsBackForItsTalkAndThenPlaysOnByItself()
    {
        Enter();
        Launch();
        var controls = Wnd.Object.Find("BattleCanvasTwnA")!.Get<CanvasGroup>()!;
        Player.ReadsTalks = Wnd.m_IsAutoMode = true;
        Wnd.StartRoutine(Wnd.ShowBattleEventDialog(1502));
        Player.Await<DialogWnd>(talk => talk is { m_CanClick: true, bPlaying: false });
        Assert.Equal(0, controls.Alpha);

        Player.PressUntil(Spot.In<DialogWnd>("PlayNextDialog"), () => !Wnd.m_WaitDialoging);
        Player.AwaitGone<DialogWnd>();
        Player.WaitFor(() => controls.Alpha == 1);
        Assert.True(GameWindow.StaysAwake);
    }
}

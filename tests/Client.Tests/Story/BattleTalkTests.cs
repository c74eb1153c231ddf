/*
 * Checks how a talk and a battle share the screen: one talk is shown in the middle of a battle,
 * the other comes before it on the same map. Both tests look for what the talk might leave behind,
 * such as hidden controls or figures.
 */
using Assets.Modules.Maps;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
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
        // Waits until the line is fully shown and can be clicked, when the controls must have
        // faded out.
        Player.Await<DialogWnd>(talk => talk is { m_CanClick: true, bPlaying: false });
        Assert.Equal(0, controls.Alpha);

        Player.Press<DialogWnd>("SkipBtn");
        Player.AwaitGone<DialogWnd>();
        // A second press, where the battle has its own button.
        Player.Press(Spot.At(578, 323));
        Player.WaitFor(() => controls.Alpha == 1);
        Assert.Equal(BattleWnd.NORMAL_SPEED, Wnd.TimeScale);
        Assert.True(GameWindow.StaysAwake);
    }

    [Fact]
    public void ATalkOnTheBattlesOwnMapLeavesNothingOnIt()
    {
        const uint Queen = 100108;
        ComeBackWith(record =>
        {
            record.Character.MainTalkFlag = 104;
            // Gives the player every stage with an id below this one, so that it can be begun.
            record.Stages = [.. Settings.Stages.Where(stage => stage.Id < Queen).Select(stage => new StageData { StageId = stage.Id, Rate = 1 })];
        });
        Player.ReadsTalks = true;
        Get<MapManager>().SendBattleStart(Queen, BattleType.Normal);
        // Waits for figures on the map, without which the check that none remain would prove
        // nothing.
        Player.Press(Player.Await<DialogWnd>(talk => talk.m_CanClick && talk.m_SDCharaList.Count > 0), "AutoBtn");
        Play(() => BattleWnd.Instance is { IsReady: true });
        // The one board left is the board that the talk was played on.
        Assert.Same(Board, Assert.Single(Player.All<BattleBase>()));
        Assert.False(Player.Sees<DialogSDInfoUnitObj>() || Player.Sees<DialogWnd>());
    }
}

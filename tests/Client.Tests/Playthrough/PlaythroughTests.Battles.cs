/*
 * Takes on one stage, from the launch window to the outcome. TakeOnTheStage leaves early if
 * stamina is short and sleeps instead; otherwise FightOnAuto sets up the party and lets the battle
 * run, and MapManager tells whether the stage is passed. After a defeat the party grows. Neither
 * case tries the stage again here: the loop in FollowTheStory comes back to it, as the story's
 * flag has not moved.
 */
using Assets.Modules.Maps;
using BattleSpace;
using MapSpace;
using Vyr.Economy;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Playthrough;

// Behind the tutorial, the computer fights.
public sealed partial class PlaythroughTests
{
    /// <summary>
    /// Counted over the whole story and not for one stage: the fifth defeat is still allowed, the
    /// sixth fails the test.
    /// </summary>
    private const int MostDefeats = 5;

    /// <summary>Any more, and players would feel that they must grind.</summary>
    private const int MostLevelsBehind = 2;

    private int _defeats;

    private static void SetUpTheParty()
    {
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(2);
        Player.Press<BattleWnd>("LaunchBtn");
    }

    /// <summary>From an area's list, or from the stage's own window.</summary>
    private void TakeOnTheStage()
    {
        if (!Player.Sees<LaunchWnd>())
            Player.Press(FirstStoryStage!);
        Player.Press<LaunchWnd>("LaunchBtn");
        // The launch leads either to the board or to the offer of more stamina, so both end the
        // wait.
        Attend(until: () => Player.CanPress<BattleWnd>("AutoSetPartyBtn") || Player.Sees<AlertAPRecover>());
        if (Player.Sees<AlertAPRecover>())
        {
            Player.Press<AlertAPRecover>("CloseBtn");
            ComeHome();
            Sleep();
            return;
        }

        var stage = BattleWnd.Instance!.m_StageSetting;
        // A stage meant for level 10 may be met at level 8, but not at 7.
        Assert.True(Character.Level >= stage.RecommendLv - MostLevelsBehind, $"The story leads to stage {stage.Id} at level {Character.Level}, far below its own.");
        var rounds = FightOnAuto();
        Attend(
            until: () => Player.Sees<MainScreen>(),
            [Spot.In<BattleResultChallenge>("OkBtn"), Spot.In<BattleResult>("DropOkBtn"), Spot.In<BattleResult>("SkipAniBtn"), Spot.In<GameOver>("ConfirmBtn")]);
        var isWon = Get<MapManager>().StageIsPass(stage.Id);
        Note($"{(isWon ? "Won" : "Lost")} {stage.Id}, meant for level {stage.RecommendLv}, in {rounds} rounds");
        if (isWon)
            return;
        Assert.True(++_defeats <= MostDefeats, $"Stage {stage.Id} is a defeat too many.");
        ComeHome();
        Grow();
    }

    private static int FightOnAuto()
    {
        var battle = BattleWnd.Instance!;
        SetUpTheParty();
        // Both stay on for the battles to come.
        if (!battle.m_IsAutoMode)
        {
            Player.Press<BattleWnd>("SpeedButton");
            Player.Press<BattleWnd>("AutoButton");
        }

        var board = battle.m_battleBase;
        while (!battle.IsOver)
        {
            // A change in any of the three counts as progress. If nothing moves, the message names
            // the state in which the battle stands.
            var before = (board.m_nRound, board.ctrlState, board.Manager.StepCollection.Count);
            Player.PressUntil(
                SkipTalk, () => battle.IsOver || (board.m_nRound, board.ctrlState, board.Manager.StepCollection.Count) != before,
                $"the next move in stage {battle.m_StageSetting.Id} after {before}");
        }

        return board.m_nRound;
    }
}

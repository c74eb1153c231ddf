/*
 * Checks how a stage's goals are read from their stored text, matched with their settings and put
 * into words, and when a stage still offers a way back. No window is opened: the methods are
 * called directly, though the challenges come from the quest manager, which the first test fills
 * halfway through.
 */
using Assets.Modules.Quests;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.World;

namespace Client.Tests.World;

public sealed class StageGoalTests : SignedInScreenTest
{
    [Fact]
    public void TheWayBackIsToldUntilAllGoalsAndChallengesAreMet()
    {
        var crab = Settings.Stages.Find(100103)!;
        var (won, perfect) = (new StageData { Rate = 4, OpinionPass = "0#1/1#1" }, new StageData { Rate = 4, OpinionPass = "0#1/1#1/2#1" });
        // All three goals are met here, but no challenge is finished yet, and that alone keeps the
        // way back.
        Assert.NotEmpty(crab.GetWayBack(perfect));
        Get<QuestManager>().LoadData(Settings.BattleEvents.Where(row => row.StageID == crab.Id && row.CompleteQuest != 0)
            .Select(row => new QuestData(Character.Id, row.CompleteQuest, QuestData.Status.FINISH, default, 1)));
        // With the challenges done, the missing goal 2 still brings a text, and only the complete
        // result brings none.
        Assert.Equal((true, ""), (crab.GetWayBack(won).Length > 0, crab.GetWayBack(perfect)));
    }

    [Fact]
    public void GoalsAreReadCountedAndPutIntoWords()
    {
        Assert.Empty(LaunchWnd.GetOpinion(null));
        // Empty parts, keys that are no number and parts without a value are skipped. For key 1
        // the later 2 replaces the 0 and counts as met.
        Assert.Equal(new() { [0] = true, [1] = true, [2] = false }, LaunchWnd.GetOpinion("0#1//x#1/3/1#0/1#2/2#0"));

        // The unknown 99 is dropped before the goals are numbered, so 3 takes position 1 and is
        // met. Counted from the raw list it would be at 2 and unmet.
        var goals = new StageSetting { Opinions = [1, 99, 3] }.GetGoals(Settings, new StageData { OpinionPass = "0#0/1#1/2#0" });
        Assert.Equal([(1u, false), (3u, true)], goals.Select(goal => (goal.Setting.Id, goal.IsPassed)));
        Forgive("opinion setting is null , id = 99");

        (ActType Type, string First, string Second, string Words)[] cases =
        [
            (ActType.WinInTurn, "5", "", "Win within 5 rounds"),
            (ActType.WinInTurn, "soon", "", ""),
            (ActType.TargetEnemyDead, "7", "", ""),
            (ActType.TargetEnemyDeadInTurn, "30001010", "4", "Defeat Puddle Slime within 4 rounds"),
            (ActType.TargetEnemyIDHPRate, "30001010", "40", "Puddle Slime keeps 40% HP or more"),
            (ActType.KillTargetAttrNumUp, "3", "2", "Defeat at least 2 enemies of the element Fire"),
            (ActType.TargetHGNoLaunch, "10001", "", "Leave Rowan at home"),
            (ActType.None, "1", "1", ""),
        ];
        // A value that is no number, an unknown enemy or a type without a goal gives an empty text
        // and no exception.
        Assert.All(cases, goal =>
            Assert.Equal(goal.Words, new StageOpinionSetting { actType = goal.Type, ActVal1 = goal.First, ActVal2 = goal.Second }.OpinionText(Settings)));
    }
}

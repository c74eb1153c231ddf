/*
 * Two theories open the text files that the sample's tables name and check them against those
 * tables. Their cases are drawn from SampleGame.Settings, so a stage or scene added to a table
 * becomes a case without a change here. The first reads a stage's map and layout and checks where
 * units start; the second reads a talk and checks the links and words of its steps.
 */
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using GameCore.TalkRelatedGameCore;

namespace Client.Tests.Sample;

/// <summary>What the tables of the sample name as files of their own.</summary>
public class SampleFilesTests
{
    public static TheoryData<uint> Stages => [.. SampleGame.Settings.Stages.Select(stage => stage.Id)];

    /// <summary>The first of them is played before the first dive into a dungeon.</summary>
    public static TheoryData<string> Scenes =>
    [
        .. SampleGame.Settings.Stages.SelectMany(stage => new[] { stage.firstOpenTalk, stage.firstPassTalk })
            .Concat(SampleGame.Settings.MainFlag.Where(flag => flag.OtherEvent == OtherEventType.ShowDialog).Select(flag => $"{flag.EventValue}"))
            .Concat(SampleGame.Settings.ReviewS.SelectMany(review => review.GroupObjs).Where(part => part.PlayType == PlayType.DialogReview).Select(part => $"{part.PlayReviewId}"))
            .Where(scene => scene.Length != 0).Prepend("10").Distinct(),
    ];

    [Theory]
    [MemberData(nameof(Stages))]
    public void EveryoneInABattleHasRoom(uint id)
    {
        var stage = SampleGame.Settings.Stages.Find(id)!;
        var map = new BattleMap();
        Assert.True(BattleMapFile.TryRead(SampleGame.ReadBundled("BattleVyr", stage.BattleInfo), map, out _));
        var layout = StageLayout.FromFileText(SampleGame.ReadBundled("StageInfoVyr", stage.StageInfo));

        Assert.Contains(layout.BirthPoints, point => point.cBirthType == BirthType.Player);
        // Equal counts mean that no two points have an equal vPos.
        Assert.Equal(layout.BirthPoints.Count, layout.BirthPoints.DistinctBy(point => point.vPos).Count());
        Assert.All(layout.BirthPoints, point => Assert.True(map.CheckCellCanStayUnit(point.vPos.x, point.vPos.y)));
        var enemies = layout.BirthPoints.Where(point => point.uHeroID != 0).Select(point => point.uHeroID);
        // Repeats are dropped from the layout alone, so AlertMonsters has to name each enemy once,
        // in any order.
        Assert.Equal(stage.AlertMonsters.Order(), enemies.Distinct().Order());
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public void EverySceneCanBePlayed(string scene)
    {
        Assert.True(DialogScript.TryRead(SampleGame.ReadBundled("DialogVyr", scene), out var steps));
        Assert.All(steps.SkipLast(1), step => Assert.Contains(steps, next => next.uDialogInfoID == step.uNextDialogId));
        // An empty script fails here too, since there is no last step to index.
        Assert.Equal(0u, steps[^1].uNextDialogId);
        foreach (var step in steps)
        {
            // Max picks whichever id is set: 0 and 512 give 512. If both are 0, the step is
            // accepted without words.
            var text = Math.Max(step.uTalkSettingId, step.uNarrationSettingId);
            Assert.True(text == 0 || SampleGame.Settings.Dialog.Find(text) != null, $"Step {step.uDialogInfoID} says nothing.");
            Assert.All(step.aDialogHeros, hero => Assert.NotNull(SampleGame.Settings.Heros.Find(hero.uDialogHeroId)));
        }
    }
}

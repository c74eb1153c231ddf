/*
 * Checks the sample's data without playing a battle: each kind of event, condition, bonus and
 * finish rule has to occur in a stage outside PVP, and the talks and quests that events name have
 * to exist. Layouts is built once and shared by both tests and by IsScripted, which
 * StageEventTests uses to choose the stages it plays.
 */
using Assets.Modules.Battle;
using Client.Tests.Sample;
using GameCore.MapGameCore;
using GameCore.Tests.Sample;
using static Assets.Modules.Battle.BattleEventPos;
using static Assets.Modules.Battle.BattleFinishCondition;
using static GameCore.BattleGameCore.BattleEventSetting;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace Client.Tests.Battle.Events;

/// <summary>The sample shows all that a stage can script.</summary>
public sealed class SampleEventTests
{
    internal static readonly Dictionary<uint, StageLayout> Layouts = SampleData.Settings.Stages.Where(stage => stage.StageType != StageType.PVP)
        .ToDictionary(stage => stage.Id, SampleBattleTests.LayoutOf);

    /// <summary>
    /// A stage is scripted if it has placed events, a second win or lose condition other than 0, or
    /// a row in the event table. PVP stages have no layout and so fail the lookup.
    /// </summary>
    internal static bool IsScripted(StageSetting stage) => stage.StageType != StageType._Difficult && Layouts.TryGetValue(stage.Id, out var layout)
        && (layout.Events.Count > 0 || layout.FinishCondition.WinCondition[1] != 0 || layout.FinishCondition.LoseCondition[1] != 0
            || SampleData.Settings.BattleEvents.Any(row => row.StageID == stage.Id));

    [Fact]
    public void EveryKindOccursInAStage()
    {
        // Rows of stages without a layout are dropped, so a kind used only there counts as
        // missing.
        var rows = SampleData.Settings.BattleEvents.Where(row => Layouts.ContainsKey(row.StageID)).ToList();
        var places = Layouts.Values.SelectMany(layout => layout.Events).ToList();
        AssertAll(rows.Select(row => row.TrigType1));
        AssertAll(rows.Select(row => row.Conditiontype));
        AssertAll(rows.SelectMany(row => row.BonusTypeAry));
        AssertAll(places.Select(place => place.cEventType));
        AssertAll(places.Select(place => place.cEventCondition));
        AssertAll(places.Select(place => place.cEvensPosForce));
        // Reinforcements are left out because only the other places name a battle object; an id
        // that is not found fails the test here.
        AssertAll(places.Where(place => !place.IsReinforcement()).Select(place => SampleData.Settings.BattleObjs.Find(place.GetParamBattleObjID())!.ObjType));
        AssertAll(Layouts.Values.SelectMany(layout => layout.FinishCondition.WinCondition));
        AssertAll(Layouts.Values.SelectMany(layout => layout.FinishCondition.LoseCondition));

        // Takes the used values away from all members of the enum except None, so a failure lists
        // exactly the kinds that no stage uses.
        static void AssertAll<T>(IEnumerable<T> used)
            where T : struct, Enum => Assert.Empty(Enum.GetValues<T>().Where(kind => $"{kind}" != "None").Except(used));
    }

    [Fact]
    public void EveryTalkAndQuestOfAnEventExists()
    {
        var settings = SampleData.Settings;
        var talks = settings.BattleEvents.SelectMany(row => new[] { row.BeforeDialog, row.AfterDialog })
            .Concat(Layouts.Values.SelectMany(layout => layout.Events).Select(place => place.uTriggerDialog));
        // A talk of 0 means that none is set.
        Assert.All(talks.Where(talk => talk != 0), talk => Assert.True(File.Exists(Path.Combine(SampleData.Content, "Bundles", "DialogVyr", $"{talk}.txt"))));
        Assert.All(settings.BattleEvents.Where(row => row.CompleteQuest != 0), row => Assert.NotNull(settings.Quests.Find(row.CompleteQuest)));
    }
}

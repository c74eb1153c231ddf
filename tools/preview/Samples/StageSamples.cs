/*
 * Gives the stage samples a common start and shows launch windows, sweeps, challenges and quests.
 * StageSample.Go loads the wins, records the offers as shown and then calls Show, so derived
 * samples override only Show. They share Tables for setting rows and Won for stage records.
 */
using Assets.Modules.Battle;
using Assets.Modules.IAPShopPopRecord;
using Assets.Modules.Maps;
using GameCore;
using GameCore.IAPGameCore;
using GameCore.MapGameCore;
using MapSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;
using Vyr.Units;
using Vyr.World;

namespace Vyr.Tools.Preview;

/// <summary>The hub of a player who has won a few stages.</summary>
internal abstract class StageSample : VyrMainSample
{
    /// <summary>
    /// Looked up at each use, so it follows GData.Instance if that is replaced.
    /// </summary>
    protected static GameSettingContext Tables => GData.Instance.GetRequiredService<GameSettingContext>();

    /// <summary>
    /// Rate 4 marks three opinions and any other rate just the first: Won(200102, 2) gets "0#1".
    /// </summary>
    protected static StageData Won(uint stage, byte rate = 4) => new() { StageId = stage, Rate = rate, ClearCnt = 1, OpinionPass = rate == 4 ? "0#1/1#1/2#1" : "0#1" };

    protected override void Go(MainScreen screen)
    {
        // Covers stages 100101 to 100108 and three more. Stage 200102 alone has rate 2, so
        // LaunchDifficultSample meets a partly fulfilled stage.
        GData.Instance.GetRequiredService<MapManager>().LoadData([.. Enumerable.Range(100101, 8).Select(id => Won((uint)id)), Won(200101), Won(200102, 2), Won(300201)]);
        // Those wins would bring up offers, which would stand before what is to be seen.
        GData.Instance.GetRequiredService<IAPShopPopRecordManager>().UpdateData(Tables.IAPs.Select(offer => new IAPShopPopRecordData { IAPId = offer.GroupId }));
        Show();
    }

    /// <summary>
    /// Called last in Go, when wins and offer records are in place.
    /// </summary>
    protected abstract void Show();
}

internal sealed class LaunchStorySample : StageSample
{
    protected override void Show() => LaunchWnd.Open(Tables.Stages.Find(100103));
}

internal sealed class LaunchDifficultSample : StageSample
{
    protected override void Show()
    {
        var window = LaunchWnd.Open(Tables.Stages.Find(200102))!;
        // The tip hangs on the launch window's object, so that window must be opened first.
        Routine.StartFree(BaseEnemyTipObj.CreateEnemyTip(window.Object, Tables.Enemys.Find(30010041)!, bLeft: true, null, Tables));
    }
}

/// <summary>
/// Picks the first History stage, so it depends on the kind and not on an id.
/// </summary>
internal sealed class LaunchTaleSample : StageSample
{
    protected override void Show() => LaunchWnd.Open(Tables.Stages.First(stage => stage.StageType == StageType.History));
}

/// <summary>
/// Takes the first stage without opinions, to show the window with that list empty.
/// </summary>
internal sealed class LaunchSimpleSample : StageSample
{
    protected override void Show() => LaunchWnd.Open(Tables.Stages.First(stage => stage.Opinions.Length == 0));
}

/// <summary>
/// The win is made for this call only and isn't loaded into the MapManager.
/// </summary>
internal sealed class SweepSample : StageSample
{
    protected override void Show() => SkipWnd.Open(Tables.Stages.Find(800101), Won(800101), _ => { });
}

internal sealed class ChallengesSample : StageSample
{
    /// <summary>
    /// Only rows that have a CompleteQuest count, and only the first of them is marked as executed
    /// and its item as taken.
    /// </summary>
    protected override void Show() => ChallengeWnd.Open(Tables.BattleEvents.Where(row => row.CompleteQuest != 0)
        .Select((row, index) => new BattleEventEx { data = row, isGetItem = index == 0, isExecute = index == 0 }));
}

internal sealed class ItemSourcesSample : StageSample
{
    protected override void Show() => GetWayWnd.Open(Tables.Items.Find(201), 5);
}

internal sealed class RelatedQuestSample : StageSample
{
    protected override void Show()
    {
        // The cell is copied straight into the popups layer, without a window around it.
        var cell = Asset.Load<Template>("GUI/Quest/RelatedQuestObj")!.Copy<RelatedQuestObj>(WindowHost.Popups);
        cell.SetData(Tables.Quests.Find(1002));
    }
}

internal sealed class QuestCompleteSample : StageSample
{
    protected override void Show() => QuestCompleteAnim.Play(null);
}

/*
 * Fills previews of what follows a battle: the result screen, the windows for skipped battles and
 * the list of challenges. Prepare starts the sample game, then Fill hands made-up replies from
 * SampleResult to the component under view. The result samples open a window of their own and
 * leave the one given to Fill alone; a derived sample continues from there through Go.
 */
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>The result from its first frame on; choose the moment with --after.</summary>
internal class ResultSample : ISample
{
    public string Layout => "Scenes/VyrEmpty";

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        BattleResult.Open(SampleResult.Win(VyrBattleSample.Read("HEROES", 4)));
        var screen = Ui.WindowHost.Find<BattleResult>()!;
        // Go starts tapping at once, so the frames are stepped on until the skip button can be
        // used.
        SampleResult.StepUntil(() => screen.Object.Find("SkipAniBtn")!.Active);
        Go(screen);
    }

    protected virtual void Go(BattleResult screen)
    {
    }
}

/// <summary>From the moment in which the party runs off.</summary>
internal sealed class ResultDropsSample : ResultSample
{
    protected override void Go(BattleResult screen)
    {
        var tap = screen.Object.Find("SkipAniBtn")!.Get<Button>()!;
        // Both taps fall into the same frame. The level-up window is looked up straight after
        // them, so it must be open by then.
        tap.Clicked!();
        tap.Clicked();
        Ui.WindowHost.Find<Hub.PlayerLvUpWnd>()!.Object.Find("OKClickBtn")!.Get<Button>()!.Clicked!();
    }
}

internal sealed class SkipResultWndSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        SamplePlayer.SignIn();
        var reply = SampleResult.Win(drops: 24);
        (reply.UpdateCharacterData!.Level, reply.TargetMaterialItemId, reply.OldTargetMaterialItemCount) = (9, 171, 4);
        window.Get<SkipResultWnd>()!.SetData(reply);
    }
}

internal sealed class TotalSkipResultDetailSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window) => window.Get<TotalSkipResultDetail>()!.SetData(SampleResult.Win(drops: 23).GetItemDatas, 180);
}

internal sealed class SkipResultObjSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var (run, reply) = (window.Get<SkipResultObj>()!, SampleResult.Win());
        run.SetData(reply.GetItemDatas[0], 60, reply.GetNewMonsters);
        run.SetShown(true);
        Routine.StartFree(run.ShowDropObjAndAddResource());
    }
}

internal sealed class BattleResultChallengeSample : ISample
{
    public void Prepare() => SampleGame.Start();

    /// <summary>
    /// Takes three events that have a quest: i = 0 was cleared before, i = 1 is newly cleared and i
    /// = 2 is still open.
    /// </summary>
    public void Fill(SceneObject window) => window.Get<BattleResultChallenge>()!.SetData(
        SampleResult.Settings.BattleEvents.Where(row => row.CompleteQuest != 0).Take(3).Select((row, i) =>
            new EventFinishData { BattleEventID = row.Id, QuestID = row.CompleteQuest, IsClear = i < 2, NewClear = i == 1 }));
}

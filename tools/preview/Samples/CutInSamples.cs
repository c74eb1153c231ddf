using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>The aimed skill is confirmed, and AT tenths of a second into its timeline. SKILL=1 AOYI=100 gives a cut-in.</summary>
internal sealed class BattleCutInSample : BattleSkillSample
{
    protected override bool Aims => true;

    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        window.onClickAlertOK();
        StepUntil(() => Battle.Object.GetBelow<TimeLineEditor>() is { Started: true });
        Pass(VyrBattleSample.Read("AT", 6) / 10f);
    }
}

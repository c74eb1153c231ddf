using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools.Preview;

/// <summary>The battle's menu. PAGE 1 and 2 are its tabs, 3 the options and 4 the challenges.</summary>
internal sealed class BattleMenuSample : BattleWndSample
{
    protected override void Go(BattleWnd window)
    {
        Pass(1);
        window.onClickShowStageInfo();
        Pass(1);
        var menu = window.Object.GetBelow<BattleSettingWnd>()!;
        var page = (int)VyrBattleSample.Read("PAGE", 1);
        if (page <= 2)
            menu.Object.GetBelow<TabBox>()!.ClickTab(page);
        else if (page == 3)
            menu.OpenSettings();
        else
            menu.OpenChallenge();
        Pass(1);
    }
}

/// <summary>A talk of the stage over its battle; the variable TALK names it.</summary>
internal sealed class BattleTalkSample : BattleTurnSample
{
    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        window.StartRoutine(window.ShowBattleEventDialog((uint)VyrBattleSample.Read("TALK", 1502)));
        Pass(8);
    }
}

/// <summary>A hero at the stage's first chest or find, AT tenths of a second after the walk.</summary>
internal sealed class BattleChestSample : BattleTurnSample
{
    protected override int UsualStage => 100102;

    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        var battle = window.m_battleBase;
        var (hero, thing) = (battle.m_NowFocusUnit!, battle.AllBattleObjs[0]);
        battle.ResetCellsStatus(true, true);
        var walk = window.StartRoutine(battle.EventUnitMove(window.SetMovingUnitFMD(hero, thing.m_Pos - new GridPos(thing.Animator == null ? 0 : 1, 0))!, hero));
        StepUntil(() => walk.IsDone);
        window.CheckFloorObjStandEvent();
        battle.SetCtrlState(BattleBase.CtrlState.MovingCheck);
        window.StartRoutine(window.EventPosTriggering(null));
        Pass(VyrBattleSample.Read("AT", 9) / 10f);
    }
}

/// <summary>The stage's first reinforcement, AT tenths of a second after it is called.</summary>
internal sealed class BattleArrivalSample : BattleTurnSample
{
    protected override int UsualStage => 100106;

    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        window.m_AllBattleEventList.First(place => place.IsReinforcement()).isReadyToTrigger = true;
        window.CloseAllWnd();
        window.WaitPlayBattleEvent();
        Pass(VyrBattleSample.Read("AT", 10) / 10f);
    }
}

using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>A hero is chosen and has walked a step. HERO says which of the party, TURNS how far the camera is turned.</summary>
internal class BattleWalkSample : BattleTurnSample
{
    protected static BattleBase Battle => BattleWnd.Instance!.m_battleBase;

    protected static BattleUnit Hero => Battle.AllPlayerUnitList[(int)VyrBattleSample.Read("HERO", 0)];

    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        for (var turn = VyrBattleSample.Read("TURNS", 0); turn > 0; turn--)
            window.OnClickTurnCamera(bLeft: false);
        Hero.SetRAP(6);
        Hero.UpdateAoyiPower((int)VyrBattleSample.Read("AOYI", 40));
        window.ClickPlayerUnit(Hero);
        Pass(1);
        Command(window);
        Pass(3);
    }

    protected virtual void Command(BattleWnd window) =>
        window.ClickFloor(Battle.AllCells.First(cell => cell is { IsMove: true, IsMoveFar: false } && cell.m_Pos != Hero.m_Pos));
}

internal class BattleForecastSample : BattleWalkSample
{
    protected override void Command(BattleWnd window) => window.ClickFloor(Battle.AllCells.First(cell => cell.IsAtk));
}

/// <summary>The attack of the forecast, AT tenths of a second after the yes.</summary>
internal sealed class BattleBlowSample : BattleForecastSample
{
    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        window.onClickAlertOK();
        Pass(VyrBattleSample.Read("AT", 25) / 10f);
    }
}

/// <summary>The sides have met: the first round was fought on auto, and HERO is chosen in the second.</summary>
internal sealed class BattleMeleeSample : BattleTurnSample
{
    protected override void Go(BattleWnd window)
    {
        base.Go(window);
        var battle = window.m_battleBase;
        window.onClickAutoBtn();
        StepUntil(() => battle.m_NowTurn != BattleBase.TurnType.PLAYER);
        window.onClickAutoBtn();
        StepUntil(() => battle.m_nRound == 2 && battle.m_NowTurn == BattleBase.TurnType.PLAYER && !window.m_bIsAniming);
        // From the other side, the party shows its faces.
        for (var turn = 0; turn < 2; turn++)
        {
            Pass(2);
            window.OnClickTurnCamera(bLeft: false);
        }

        Pass(2);
        window.ClickPlayerUnit(battle.AllPlayerUnitList[(int)VyrBattleSample.Read("HERO", 0)]);
        Pass(2);
    }
}

/// <summary>The skill on the button SKILL is chosen, and with AIM=1 aimed where it reaches the most.</summary>
internal class BattleSkillSample : BattleWalkSample
{
    protected virtual bool Aims => VyrBattleSample.Read("AIM", 0) != 0;

    protected override void Command(BattleWnd window)
    {
        window.Object.Find($"SkillBtn{VyrBattleSample.Read("SKILL", 2)}")!.Get<BattleSkillBtn>()!.m_Btn.Click();
        Pass(1);
        if (!Aims)
            return;
        var planner = new CastPlanner(Battle, Hero, window.m_NowSkill!);
        window.ClickFloor(Battle.AllCells.Where(cell => cell.IsSkill || cell.IsCure).MaxBy(cell => planner.PlanCast(Battle.m_SkillFocusUnitFMD, cell.m_Pos, 0)?.Targets.Count)!);
    }
}

internal sealed class BattleUnitSheetSample : BattleWalkSample
{
    protected override void Command(BattleWnd window)
    {
        window.ClickOtherUnit(Battle.GetEnemyBattleUnitList[0], false);
        window.SetLeftInfo(Hero.m_BHero!);
    }
}

/// <summary>Somebody who plays alone is looked at: UNIT counts them, the player's monsters first.</summary>
internal sealed class BattleDangerSample : BattleWalkSample
{
    protected override void Command(BattleWnd window) =>
        window.ClickOtherUnit(Battle.AllUnitList.Where(unit => !unit.m_BHero!.bIsCanControl).OrderBy(unit => unit.UnitType).ElementAt(VyrBattleSample.Read("UNIT", 0)), false);
}

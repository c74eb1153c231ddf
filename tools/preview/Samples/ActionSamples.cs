/*
 * Plays one attack in a battle, from the shown range to the strike. Prepare starts the game before
 * the scene opens; Fill deploys the units, puts the first player unit in focus and starts Act as a
 * routine, which goes on while the game runs.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>A hero shows its range, walks up to an enemy and strikes; <c>--after</c> chooses the moment.</summary>
internal sealed class BattleActionSample : ISample
{
    string ISample.Layout => "Scenes/VyrBattle";

    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        var battle = new SampleBattle(100101).Deploy().Battle;
        battle.StartRoutine(Act(battle, battle.m_NowFocusUnit = battle.GetPlayerBattleUnitList[0]));
    }

    private static IEnumerator Act(BattleBase battle, BattleUnit hero)
    {
        hero.SetRAP(6);
        battle.m_MoveTmpPos = hero.m_Pos;
        battle.SetCtrlState(BattleBase.CtrlState.ViewMove);
        battle.CameraToFocusCell(hero.m_Pos);
        yield return battle.ShowMoveCells();
        yield return Wait.Seconds(1);

        // The aim is the first cell under the lowest key of the cells that can be attacked.
        var aim = battle.m_canATKV2s.MinBy(ring => ring.Key).Value[0];
        var spots = SkillAreas.GetFirstAtkPos(battle, battle.m_BattleMap, hero, aim);
        // Takes the first reachable cell from which the aim can be hit and where no living unit
        // stands. First throws if there is none.
        var spot = battle.m_FocusUnitFMD.First(path => spots.Contains(path.vTo) && battle.GetAliveBattleUnitByPos(path.vTo) == null).vTo;
        yield return battle.UnitMovinginViewMove(spot);
        hero.SetPos(spot.x, spot.y, true);
        battle.SkillTimeLinePlay(battle.SkillUseCtrl(hero, battle.GetBattleCell(aim)!, hero.m_BHero!.GetSkill(BSKType.AtkSkill), null)!, 0.33f);
    }
}

/*
 * Plays a special skill for the tutorial without a plan or a confirmed command. PlayAoyiSkill
 * starts the timeline on the controller and passes PlayAoyiSkillEnd as its callback; both call
 * NextGuide, so the lesson goes on even if nothing can be shown.
 */
using Assets.Modules.Battle;
using Vyr.Tutorial;

namespace BattleSpace;

// The first battle shows what a special skill looks like. It is only a show: nobody is hurt.
public sealed partial class BattleWnd
{
    private const uint Enemy1 = 10010001;
    /// <summary>
    /// Subtracted from the target's health to get the number for the timeline: 850 gives 750.
    /// </summary>
    private const int HpLeftAfterShow = 100;

    /// <summary>
    /// Evaluated anew at each use, so the callback sees who is alive by then.
    /// </summary>
    private IEnumerable<BattleUnit> LivingEnemies => m_battleBase.GetEnemyBattleUnitList.Where(enemy => enemy.IsAlive);

    public void PlayAoyiSkill(BattleUnit? unit, BattleBase? battle)
    {
        // Enemy1 is preferred; otherwise the first living enemy takes its place.
        var target = LivingEnemies.FirstOrDefault(enemy => enemy.HeroId == Enemy1) ?? LivingEnemies.FirstOrDefault();
        if (battle == null || target == null || unit?.m_BHero?.GetSkill(BSKType.SPSKill) is not { } skill)
        {
            TutorialWnd.Instance?.NextGuide();
            return;
        }
        battle.StartRoutine(battle.UnitSkillPosOnlyTimeLine(
            unit, [.. LivingEnemies], skill.SkillTimeLinePath, target.m_BHero!.m_HP - HpLeftAfterShow, battle, battle.GetBattleCell(target.m_Pos), PlayAoyiSkillEnd, false, null));
    }

    public void PlayAoyiSkillEnd(TimeLineEditor editor)
    {
        LivingEnemies.FirstOrDefault(enemy => enemy.HeroId == Enemy1)?.SetSpriteAnim(0, -1, "sp1", true, 10, false);
        TutorialWnd.Instance?.NextGuide();
    }
}

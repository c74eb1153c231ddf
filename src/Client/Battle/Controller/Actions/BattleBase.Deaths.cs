/*
 * Plays a unit's exit and then switches its object off. Deaths and retreats differ in what comes
 * first, a capture draw or a camera move, and in the effect; both then go through Leave and
 * ShowLeaving, which casts the unit as the attacker of a timeline without hits. When that ends,
 * DeadTimeLineEndFunc destroys it and hides the unit's parts.
 */
using System.Collections;
using Assets.Modules.Battle;
using Norv.Utilities;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>How units leave the board. They stay in the lists, with their objects switched off.</remarks>
public partial class BattleBase
{
    private const string DeathEffect = "99999/9999999/9999999";
    private const string CaptureEffect = "51026/5102602/5102602";
    private const string RetreatEffect = "99997/9999702/9999702";

    /// <summary>A wild monster's capture is drawn as soon as the routine starts.</summary>
    /// <param name="fOver">The damage beyond its last point of HP, as a share of all HP.</param>
    public IEnumerator UnitDeadAnim(BattleUnit unit, BattleUnit? atker, float fOver, Action? OnEnd)
    {
        // Comes before Leave, whose effect is chosen by whether the unit was captured.
        DrawCapture(unit, atker, fOver);
        if (atker != null)
            unit.KilledGuid = atker.m_UniqueId;
        Guard.Run(this, () => PlayDeadVoice(unit));
        yield return Leave(unit, unit.Captured ? CaptureEffect : DeathEffect, OnEnd);
    }

    public IEnumerator UnitRetreatAnim(BattleUnit unit, Action? OnEnd)
    {
        yield return StartRoutine(CameraToFocusCellAni(unit.m_Pos, 0, null));
        yield return Leave(unit, RetreatEffect, OnEnd);
    }

    public void DeadTimeLineEndFunc(TimeLineEditor DeadTimeLineEditor)
    {
        DeadTimeLineEditor.Object.Destroy();
        // The attacker here is the unit that leaves, not its killer.
        if (DeadTimeLineEditor.Attacker is not { } unit)
            return;
        unit.m_ShadowObj?.Active = false;
        unit.m_ShakeObj?.Active = false;
        unit.View?.gameObject.Active = false;
    }

    private void DrawCapture(BattleUnit unit, BattleUnit? attacker, float overDmg)
    {
        // Only a unit on the enemy list with a MonsterId other than 0 and not yet captured takes a
        // draw from MonsterRandom.
        if (unit.m_BHero is not { Captured: false, xmlEnemy.MonsterId: not 0 } prey || !m_AllEnemyList.Contains(unit))
            return;
        var chance = m_BattleCalc.GetCaptureProb(attacker, unit, overDmg);
        prey.Captured = Probability.Prob1000(Manager.MonsterRandom, chance);
        Guard.Run(this, () => AddCaptured(unit.HeroId, chance));
    }

    private IEnumerator Leave(BattleUnit unit, string effect, Action? onEnd)
    {
        // Runs as a routine of its own, so that an error in the show still lets the object be
        // switched off and onEnd be called.
        yield return StartRoutine(ShowLeaving(unit, effect));
        unit.Object.Active = false;
        onEnd?.Invoke();
    }

    private IEnumerator ShowLeaving(BattleUnit unit, string effect)
    {
        var load = LoadTimeLine(effect);
        yield return load;
        var show = TimeLineEditor.Create(load.Result, Object, $"死亡特效不存在: {TimeLineEditor.SkillFolder}{effect}");
        show.SkillSettingHasMoveToCastPos = false;
        Cast(show, unit, null, [], null);
        yield return Perform(show, false, () => DeadTimeLineEndFunc(show));
    }
}

using System.Collections;
using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace BattleSpace;

/// <remarks>Who answers an attack on a single unit: first the attacker's friends, then the defender.</remarks>
public partial class BattleBase
{
    private const float AnswerDelay = 0.33f;

    public List<BattleUnit> m_SupportUnits { get; set; } = [];

    /// <summary>A unit strikes back.</summary>
    public bool m_IsCounterMode { get; set; }

    /// <summary>A unit helps in another's attack.</summary>
    public bool m_IsSupportMode { get; set; }

    /// <summary>A unit stands in for <see cref="m_BeGuardUnit"/>.</summary>
    public bool m_IsGuardMode { get; set; }

    public BattleUnit? m_BeGuardUnit { get; set; }

    /// <summary>Starts the next support attack. Support mode is on afterwards if one was started.</summary>
    public IEnumerator TeammateSupport(TimeLineEditor timeLineEditor)
    {
        if (EndsAsRehearsal(timeLineEditor) || m_IsCounterMode)
            yield break;
        var target = timeLineEditor.Defenders.FirstOrDefault()?.Control;
        if (!m_IsSupportMode && timeLineEditor is { XmlSkill: { SpreadRange: 0, Atktype: AtkType.Dmg }, Attacker: { } attacker } && target is { IsAlive: true })
            m_SupportUnits = [.. AllAliveUnits.Where(unit => WillSupport(unit, attacker, target))];

        m_IsSupportMode = true;
        while (target is { IsAlive: true } && m_SupportUnits is [var supporter, ..])
        {
            m_SupportUnits.RemoveAt(0);
            if (AttackOf(supporter, target) is not { } use)
                continue;
            yield return Answer(use);
            yield break;
        }
        m_IsSupportMode = false;
        m_SupportUnits.Clear();
    }

    /// <summary>Starts the counter, and counter mode with it; or, if there is none, puts everybody back.</summary>
    public IEnumerator DefenderCounter(TimeLineEditor timeLineEditor)
    {
        if (EndsAsRehearsal(timeLineEditor))
            yield break;
        if (!m_IsCounterMode && m_AttackerUnit is { } attacker && m_DefenderUnit is { IsAlive: true } defender)
        {
            m_IsGuardMode = timeLineEditor.isGuard;
            m_IsCounterMode = CheckCanCounter(attacker, defender, false);
            if (m_IsCounterMode && AttackOf(defender, attacker) is { } use)
            {
                yield return Answer(use);
                yield break;
            }
        }
        timeLineEditor.Attacker?.RestoreTransPosAndDirect(false);
        TidyUp();
    }

    /// <param name="bPreview">Whether it could; otherwise its chance is drawn too.</param>
    public bool CheckCanCounter(BattleUnit atkunit, BattleUnit defunit, bool bPreview) => CheckCanCounter(atkunit, defunit, defunit.m_Pos, bPreview);

    public bool CheckCanCounter(BattleUnit atkunit, BattleUnit defunit, GridPos deferRealPos, bool IsPreview) =>
        defunit.m_BHero is { CanCounter: true } hero && hero.GetSkill(BSKType.AtkSkill)?.xmlData is { } attack
        && SkillAreas.SkillCanEffectTo(defunit.UnitType, attack, atkunit.UnitType)
        && SkillAreas.GetFirstAtkPos(this, m_BattleMap, attack, deferRealPos, hero.TotalJump, defunit.MoveType, atkunit.m_Pos).Contains(defunit.m_Pos)
        && (IsPreview || Probability.Prob1000(Manager.BattleRandom, hero.GetCounterProb));

    /// <inheritdoc cref="CheckCanCounter(BattleUnit, BattleUnit, bool)"/>
    public bool CheckCanSupport(BattleUnit supportUnit, BattleUnit defunit, bool bPreview) =>
        supportUnit.m_BHero is { CanSupport: true } hero && SkillAreas.GetFirstAtkPos(this, m_BattleMap, supportUnit, defunit.m_Pos).Contains(supportUnit.m_Pos)
        && (bPreview || Probability.Prob1000(Manager.BattleRandom, hero.GetSupporuProb));

    /// <summary>Whether the unit joins the attack if its chance comes up.</summary>
    public bool MaySupport(BattleUnit unit, BattleUnit attacker, BattleUnit target) =>
        unit.UnitType == attacker.UnitType && unit != attacker && CheckCanSupport(unit, target, true)
        && (FindTaunt(unit) is not { } taunt || taunt.CasterId == target.m_UniqueId);

    /// <summary>All of the side who can support draw for it, even the attacker and those who are too far away.</summary>
    private bool WillSupport(BattleUnit unit, BattleUnit attacker, BattleUnit target) =>
        unit.UnitType == attacker.UnitType && unit.m_BHero is { CanSupport: true } hero && Probability.Prob1000(Manager.BattleRandom, hero.GetSupporuProb)
        && MaySupport(unit, attacker, target);

    /// <summary>The blow by which a unit supports or strikes back, if it can strike the target at all.</summary>
    public UseSkillData? AttackOf(BattleUnit unit, BattleUnit target) =>
        GetBattleCell(target.m_Pos) is { } cell ? SkillUseCtrl(unit, cell, unit.m_BHero?.GetSkill(BSKType.AtkSkill), null, isFree: true) : null;

    private IEnumerator Answer(UseSkillData use)
    {
        if (m_BCamera != null && m_BCamera.Size != m_OldCameraSize)
            yield return StartRoutine(CameraMovingAni(m_BCameraObj, m_BCameraObj.LocalPosition, m_OldCameraSize, null));
        SkillTimeLinePlay(use, AnswerDelay);
    }

    private bool EndsAsRehearsal(TimeLineEditor show)
    {
        if (!show.isEditor)
            return false;
        TidyUp();
        EndAction();
        return true;
    }

    private void StandIn(BattleUnit guard, BattleUnit ward, BattleCell? centre)
    {
        guard.BackupTransPosAndDirect();
        _standIns.Add((guard, guard.m_Pos, ward));
        Face(guard, guard.m_Pos, CentreOr(ward.m_Pos, centre, ward));
        guard.m_Pos = ward.m_Pos;
        m_BeGuardUnit = ward;
        ward.SetSortingLayer(-1);
    }

    private void TidyUp()
    {
        m_IsCounterMode = m_IsSupportMode = m_IsGuardMode = false;
        m_SupportUnits.Clear();
        m_BeGuardUnit = null;
        // From the last to the first: a guard that stepped in twice has its real home in the first entry.
        var standIns = Enumerable.Reverse(_standIns).ToArray();
        _standIns.Clear();
        foreach (var (guard, home, ward) in standIns)
        {
            Settle(guard, home);
            ward.RestoreTransPosAndDirect(false);
        }
    }
}

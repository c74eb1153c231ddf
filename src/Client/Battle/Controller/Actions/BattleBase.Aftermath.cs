/*
 * Takes a skill from the end of its timeline to the end of the action. TimeLineEndFuncCon hands a
 * rehearsal to EndRehearsal and a real attack to Aftermath, which has the rules work out buffs,
 * knocks and damage, shows them, and then lets TeammateSupport and DefenderCounter start another
 * skill. That skill comes back through its own TimeLineEndFunc, while m_IsSupportMode or
 * m_IsCounterMode marks it as free. The aftermath that finds both modes off saves the step and
 * announces SkillTimeLineEnd; OrBreakOff announces it if an aftermath fails.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>
/// What follows a skill's timeline: the hit takes effect and is shown, then support and a counter may follow. Each of those is
/// a skill with an aftermath of its own, and the last one of the chain ends the action.
/// </remarks>
public partial class BattleBase
{
    private static readonly Wait GuardedHitPause = Wait.Seconds(0.5f);
    private static readonly Wait BowPause = Wait.Seconds(0.1f);

    /// <summary>
    /// With m_DefenderUnit, the two sides of the last paid attack, or null if it did not have a
    /// single target. Support leaves both alone, so the defender later answers the first attacker
    /// and not the supporter.
    /// </summary>
    public BattleUnit? m_AttackerUnit { get; set; }

    public BattleUnit? m_DefenderUnit { get; set; }

    public void TimeLineEndFunc(TimeLineEditor UseSkillTimeLineEditor, BSKType bsktype, SkillSetting? skill, List<BattleUnit>? targetUnits) =>
        StartRoutine(TimeLineEndFuncCon(UseSkillTimeLineEditor, bsktype, skill, targetUnits));

    public IEnumerator TimeLineEndFuncCon(TimeLineEditor show, BSKType bsktype, SkillSetting? skill, List<BattleUnit>? targetUnits)
    {
        yield return show.isEditor ? StartRoutine(EndRehearsal(show)) : OrBreakOff(show.Attacker!, Aftermath(show, bsktype, skill, targetUnits ?? []));
        // Dismiss has destroyed the timeline if all went well; this also covers an aftermath that
        // broke off earlier.
        show.Object.Destroy();
    }

    public void CheckBattleResultThenStateChange(TimeLineEditor timeLineEditor)
    {
        var (from, aim) = (timeLineEditor.FormV2, timeLineEditor.SkillCenter?.m_Pos ?? default);
        SaveChessStep(new BattleChessStep
        {
            UnitGID = m_NowFocusUnit?.m_UniqueId ?? Guid.Empty,
            movePosX = from.x, movePosY = from.y, uSkill = m_TLSkill, targetPosX = aim.x, targetPosY = aim.y,
        });
        EndAction();
    }

    public void SaveChessStep(BattleChessStep step) => Guard.Raise(this, OnSaveChessStep, step);

    private void EndAction() => AnnounceState(CtrlState.SkillTimeLineEnd);

    /// <summary>Runs a part of an action. If that fails, the action is over, and so is the unit's turn: the AI would try the same again.</summary>
    private IEnumerator OrBreakOff(BattleUnit actor, IEnumerator part)
    {
        // Stays false if the part throws, since the error ends only the routine Run and not the
        // wait for it.
        var isDone = false;
        yield return StartRoutine(Run());
        if (isDone)
            yield break;
        // Has to precede TidyUp, which clears the modes that IsFreeAttack reads. A unit that
        // failed in support or a counter keeps its own turn.
        actor.IsStandBy |= !IsFreeAttack;
        Guard.Run(this, TidyUp);
        EndAction();

        IEnumerator Run()
        {
            yield return part;
            isDone = true;
        }
    }

    private IEnumerator Aftermath(TimeLineEditor show, BSKType kind, SkillSetting? skill, List<BattleUnit> targets)
    {
        var attacker = show.Attacker!;
        // The rules move who dashes, whether or not the timeline has.
        if (show is { SkillSettingHasMoveToCastPos: true, SkillCenter: { } centre })
            Settle(attacker, GetFinalSkillSettingHasMoveToCastPos(show.FormV2, centre.m_Pos));
        // Follows the dash, because settling also sets the cell to return to: a user who dashed
        // from (2, 3) at (5, 3) now belongs on (6, 3).
        ReturnFromShow(attacker);
        if (skill == null)
            throw new ArgumentNullException(nameof(skill), "Call CalcPostAttackBuffEffect whit skill as null.");

        // Keyed by the cell where a unit lands, so no two are sent to the same one.
        var knocks = new OrderedDictionary<GridPos, BattleUnit>(Vector2IntComparer.Instance);
        m_BattleCalc.CalculatePostAttackBuffEffect(this, attacker, kind, skill, show.Defenders, knocks);
        // Kept apart from show.Defenders, so that an entry for the user's own cost does not change
        // the count that decides about a counter below.
        var hits = new OrderedDictionary<Guid, DefenderInfo>();
        foreach (var hit in show.Defenders)
            hits[hit.UniqueId] = hit;
        // PayCosts has already taken the HP; this only adds it to the number shown.
        AddHpCost(hits, attacker, IsFreeAttack ? 0 : ActionCost.Of(attacker.m_BHero!, skill, kind, 0).Hp);
        var buffed = m_BattleCalc.CalculateDmgThenBonusBuff(this, attacker, skill, targets, hits);

        foreach (var (pos, unit) in show.isGuard ? [] : knocks)
        {
            yield return ShowMotion(unit, pos, place => unit.UnitKnock(place, null));
            unit.SetPos(pos.x, pos.y, true);
        }
        yield return ShowHits(show, hits.Values, buffed);
        yield return Dismiss(show);

        yield return Wait.EndOfFrame;
        foreach (var hit in show.Defenders.Where(hit => hit.Control is { IsAlive: true }))
            Guard.Run(this, hit.Control!.SetWait);
        if (!IsFreeAttack)
            (m_AttackerUnit, m_DefenderUnit) = skill.SpreadRange == 0 && show.Defenders is [var only] ? (attacker, only.Control) : (null, null);
        yield return TeammateSupport(show);
        if (!m_IsSupportMode)
            yield return DefenderCounter(show);
        // Read anew after the answers: if one has started, a mode is on and that skill's aftermath
        // goes on with the chain.
        if (!IsFreeAttack)
            CheckBattleResultThenStateChange(show);
    }

    /// <summary>The end of a timeline that was only to be seen.</summary>
    private IEnumerator EndRehearsal(TimeLineEditor show)
    {
        ReturnFromShow(show.Attacker);
        show.Attacker?.aUnitMoveDirect = MoveDirect.LEFT;
        yield return BowPause;
        foreach (var unit in show.Defenders.Select(hit => hit.Control).OfType<BattleUnit>())
        {
            unit.aUnitMoveDirect = MoveDirect.LEFT;
            unit.SetWait();
        }
        yield return Dismiss(show);
    }

    private void ReturnFromShow(BattleUnit? attacker)
    {
        foreach (var unit in AllAliveUnits)
        {
            unit.Object.Active = true;
            Guard.Run(this, unit.SetWait);
            if (ctrlState != CtrlState.ChangeTurning)
                unit.ShowInfo();
        }
        // A guard that strikes back stays on its ward's cell, for which TakePlaces took no backup;
        // TidyUp sends it home.
        if (!(m_IsCounterMode && m_IsGuardMode))
            attacker?.RestoreTransPosAndDirect(false);
    }

    private IEnumerator Dismiss(TimeLineEditor show)
    {
        yield return Wait.EndOfFrame;
        show.Object.Destroy();
        Guard.Raise(this, OnUpdateBattleWndInfo);
    }

    /// <summary>The user shows one number: what the skill cost it, set off against what it did to it.</summary>
    private static void AddHpCost(OrderedDictionary<Guid, DefenderInfo> hits, BattleUnit attacker, int cost)
    {
        if (cost == 0)
            return;
        hits.TryAdd(attacker.m_UniqueId, new DefenderInfo(attacker, null));
        var number = hits[attacker.m_UniqueId].Damage ??= new DamageValueInfo { atkType = AtkType.Dmg, ElementRate = 1 };
        // With a cost of 50, a cure of 30 becomes -20 and is turned into damage of 20 below, while
        // damage of 30 becomes 80.
        number.Value += number.atkType == AtkType.Cure ? -cost : cost;
        if (number is { atkType: AtkType.Cure, Value: < 0 })
            (number.atkType, number.Value) = (AtkType.Dmg, -number.Value);
    }

    /// <summary>Numbers, buffs and deaths, side by side. Deaths draw their captures in the order in which they start.</summary>
    private IEnumerator ShowHits(TimeLineEditor show, IList<DefenderInfo> hits, List<DefenderInfo> buffed)
    {
        var shows = new List<Routine>();
        foreach (var hit in hits)
        {
            if (hit.Control is not { } unit)
                continue;
            // With a guard, everybody keeps their places until TidyUp, since the guard may still
            // strike back from there.
            if (!show.isGuard)
                unit.RestoreTransPosAndDirect(false);
            else if (unit.IsAlive)
                yield return GuardedHitPause;
            var kind = hit.Damage?.atkType ?? AtkType.None;
            var rate = kind == AtkType.Dmg ? hit.ElementRate : 1;
            shows.Add(StartRoutine(unit.ShowSkillValueCor(true, kind, hit.DamageValue, 0, rate, hit.IsCrit, null, unit.IsAlive ? hit.GetShowBuffs() : null)));
            if (!unit.IsAlive)
                shows.Add(StartRoutine(UnitDeadAnim(unit, show.Attacker, hit.Damage?.OverDmg ?? 0, null)));
        }
        shows.AddRange(ShowBuffs(buffed));
        // The caller destroys the timeline next, so all shows must be over.
        yield return AllOf(shows);
    }
}

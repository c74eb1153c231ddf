/*
 * Carries out the bonuses of a stage event one after another. SetBattleEventBonusCon finds the
 * units concerned and hands each bonus to Bonus, which picks the coroutine for its type. Skills
 * run through CastForEvent, whose timeline calls EventSkillEnd for damage and buffs before the
 * fallen are cleared away. The event counts as executed from the start, but its bonuses as active
 * only when the last has ended.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using static BattleSpace.BattleBase;
using static GameCore.BattleGameCore.BattleEventSetting;

namespace BattleSpace;

// What an event of the stage does. A bonus whose unit, skill or buff is missing does nothing.
public sealed partial class BattleWnd
{
    public IEnumerator SetBattleEventBonusCon(BattleEventEx aBEx)
    {
        var row = aBEx.data!;
        // Looked up once, so all bonuses concern the same unit, whereas the other one is sought
        // anew for each.
        var checkUnit = _triggers.FindUnit(row.TargetNPC1);
        (aBEx.isExecute, aBEx.isReadyToTrigger) = (true, false);
        // The type and its two parameters share an index, so both parameter arrays must be at
        // least as long as the one of types.
        for (var i = 0; i < row.BonusTypeAry.Length; i++)
        {
            // An earlier bonus may have brought this one.
            var otherUnit = _triggers.FindUnit((uint)row.TriggerParam1A);
            yield return Bonus(row.BonusTypeAry[i], row.BonusParam1Ary[i], row.BonusParam2Ary[i], checkUnit, otherUnit);
        }

        CreditQuest(row.CompleteQuest);
        // The three may be the same unit or missing. They are released only now, after the last
        // bonus has run its course.
        foreach (var unit in (BattleUnit?[])[checkUnit, aBEx.checkUnit, aBEx.eventUnit])
            unit?.m_IsEventing = false;
        aBEx.isBonusActive = true;
    }

    /// <summary>A skill of an event takes its flat number of HP and gives its buffs for good, without any draw.</summary>
    public void EventSkillEnd(TimeLineEditor editor)
    {
        // Without a skill or an attacker the timeline changes nothing, not even the look of the
        // units.
        if (editor is not { XmlSkill: { } skill, Attacker: { } user })
            return;
        // Takes the entries of both lists in turn, the first of each, then the second of each, and
        // keeps only the buffs.
        var buffs = skill.BonusThenDmgDataS.Zip(skill.DmgThenBonusDataS).SelectMany(pair => (BonusData[])[pair.First, pair.Second])
            .Where(bonus => bonus.bonusEffect == BonusEffect.Buff).ToList();
        foreach (var unit in editor.Defenders.Select(defender => defender.Control).OfType<BattleUnit>())
        {
            // The skill's ATKAdd alone counts: 250 takes 250 HP, whatever the attributes of user
            // and target.
            unit.UpdateHP(-(int)skill.ATKAdd, m_battleBase.m_nRound, true);
            foreach (var bonus in buffs)
            {
                // A bonus without a readable effect looks for buff 0. A buff that is not found is
                // passed over and the others still apply.
                if (Settings.Buffs.Find(bonus.ReadEffect<uint>() ?? 0) is { } buff)
                    unit.ActiveBonusBuff(user, buff, fromSkill: true, bonus.Bonus_dur, permanent: true, field: false, BattleCalcs.UnitTypeToTurnType(user.UnitType));
            }
            // Once per unit, after all its buffs, so that the attributes take in every one of
            // them.
            unit.m_BHero!.ReCalcBuffAttr();
        }
        // All the living are shown and set waiting again, not only the targets. Those who fell are
        // left to CastForEvent.
        foreach (var unit in m_battleBase.AllAliveUnits)
        {
            unit.Show();
            unit.SetWait();
            unit.ShowInfo();
        }
    }

    /// <param name="check">The unit that the event is about.</param>
    /// <param name="other">The one that its first parameter names.</param>
    private IEnumerator? Bonus(BonusType type, int first, int second, BattleUnit? check, BattleUnit? other) => type switch
    {
        BonusType.GetSkillForTrigger => CastForEvent(other is { IsAlive: true } ? other : check, (uint)first, [check], check),
        BonusType.GetSkillForTriggered => CastForEvent(check, (uint)first, [other], check),
        BonusType.GetSkillForOther => CastForEvent(m_battleBase.m_NowFocusUnit, (uint)first, _triggers.GetBattleEventExCheckUnits((uint)second, true), null),
        BonusType.GetBuffForTrigger => BuffForEvent(check, (uint)first, second),
        BonusType.GetBuffForTriggered => BuffForEvent(other, (uint)first, second),
        BonusType.TriggerRetreat => SendAway([check]),
        BonusType.TriggeredRetreat => SendAway([other]),
        BonusType.TargetRetreat => SendAway(m_battleBase.AllAliveUnits.Where(unit => unit.HeroId == first).Take(second == EventTriggers.All ? int.MaxValue : second)),
        BonusType.AddReinforceEvent => CallReinforcements(first),
        BonusType.TriggerMovePos => WalkForEvent(check, new GridPos(first, second)),
        BonusType.TriggeredMovePos => WalkForEvent(other, new GridPos(first, second)),
        _ => null,
    };

    /// <summary>
    /// Makes a list at once instead of a lazy query, so callers can let units die or leave while
    /// they go through it.
    /// </summary>
    private static List<BattleUnit> Living(IEnumerable<BattleUnit?> units) => [.. units.OfType<BattleUnit>().Where(unit => unit.IsAlive)];

    /// <param name="centre">Without one, the first target.</param>
    private IEnumerator CastForEvent(BattleUnit? user, uint skillId, IEnumerable<BattleUnit?> units, BattleUnit? centre)
    {
        var battle = m_battleBase;
        // Needs a living user, a known skill and at least one living target; if one is lacking,
        // the bonus ends without a timeline.
        if (user is not { IsAlive: true } || Settings.Skills.Find(skillId) is not { } skill || Living(units) is not [var first, ..] targets)
            yield break;
        // The timeline's name is built from the picture's number: 1234 gives 12/1234/1234.
        // EventSkillEnd is handed over as the callback that applies the effects.
        yield return battle.UnitSkillPosOnlyTimeLine(
            user, targets, $"{skill.SkpicID / 100}/{skill.SkpicID}/{skill.SkpicID}", (int)skill.ATKAdd, battle, battle.GetBattleCell((centre ?? first).m_Pos),
            EventSkillEnd, isDialog: false, skill);
        // The deaths wait for the end of the timeline.
        yield return Wait.Until(() => battle.nowPlayingTL == null);
        // All targets were alive at the start, so whoever is not alive here fell to this skill.
        foreach (var fallen in targets.Where(unit => !unit.IsAlive))
            yield return battle.UnitDeadAnim(fallen, user, 0, null);
    }

    private IEnumerator BuffForEvent(BattleUnit? unit, uint buffId, int turns)
    {
        if (unit is not { IsAlive: true } || Settings.Buffs.Find(buffId) is not { } buff)
            yield break;
        // The unit counts as the giver of its own buff, and the turn type is ENEMY whichever side
        // it is on.
        unit.ActiveBonusBuff(unit, buff, fromSkill: false, turns, permanent: true, field: false, TurnType.ENEMY);
        unit.m_BHero!.ReCalcBuffAttr();
        yield return m_battleBase.UnitShowBuff(unit);
    }

    private IEnumerator SendAway(IEnumerable<BattleUnit?> units)
    {
        foreach (var unit in Living(units))
        {
            // Set before the animation, so the unit has no HP left while it is leaving. The units
            // go one by one.
            unit.m_BHero!.m_HP = 0;
            yield return m_battleBase.UnitRetreatAnim(unit, null);
        }
    }

    private IEnumerator CallReinforcements(int id)
    {
        // The query is lazy: whether a place has been executed is checked when its turn comes,
        // after the reinforcements before it.
        foreach (var place in m_AllBattleEventList.Where(place => !place.isExecute && place.IsReinforcement() && place.GetBattleEventConnectID() == id))
            yield return Reinforce(place);
    }

    private IEnumerator WalkForEvent(BattleUnit? unit, GridPos wanted)
    {
        // The walk leads to the position that GetSavePos gives, which need not be the wanted one.
        // A unit that is already there, or has no path, stays where it is.
        if (unit is { IsAlive: true } && unit.m_Pos != wanted && m_battleBase.GetSavePos(unit.m_BHero, wanted, out var pos) && SetMovingUnitFMD(unit, pos) is { } path)
            yield return m_battleBase.EventUnitMove(path, unit);
    }
}

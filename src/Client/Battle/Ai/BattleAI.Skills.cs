using System.Collections;
using BattleSpace;
using GameCore.BattleGameCore;
using GameCore.SkillGameCore;

namespace Assets.Modules.Battle;

/// <remarks>Choosing a skill, and where to aim it. Looking at a use draws nothing and starts no cooldown.</remarks>
public partial class BattleAI
{
    /// <summary>The skill that the rule names, or else, if the rule allows, the first that reaches the target.</summary>
    public bool TryActSkill(AiActSkill act, IEnumerable<BSkill> skills, IEnumerable<BattleUnit> targets, out IEnumerator? routine)
    {
        routine = null;
        if (targets.FirstOrDefault() is not { } target)
            return false;
        var ready = skills
            .Where(skill => skill is { cBSKType: > BSKType.AtkSkill, nCD: 0, xmlData: { Skilltype: SkillType.ACTIVE, SkpicID: not 0 } } && CanPay(skill))
            .ToList();
        if (ready.Find(skill => skill.uXID == act.SkillID) is { } named)
            routine = Use(FindBestUse([named], target, withArea: false), BattleCommand.Skill);
        // The log knows a skill that the AI chose by itself as an attack.
        if (routine == null && act.NotFoundRule == SkillNotFoundRule.AutoSelect)
            routine = Use(ReorderSkills(ready, act, target).Select(skill => FindBestUse([skill], target, withArea: true)).FirstOrDefault(use => use != null), BattleCommand.Atk);
        return routine != null;
    }

    public bool TryActAttack(IEnumerable<BattleUnit> targets, out IEnumerator? routine)
    {
        routine = targets.FirstOrDefault() is { } target
            ? Use(FindBestUse(Hero.GetSkillS(BSKType.AtkSkill).Where(CanPay), target, withArea: true), BattleCommand.Atk)
            : null;
        return routine != null;
    }

    /// <summary>By their places; the rule's own orders only part skills that share one.</summary>
    public IEnumerable<BSkill> ReorderSkills(IEnumerable<BSkill> skills, AiActSkill act, BattleUnit target)
    {
        var ordered = skills.OrderBy(skill => skill.nIndex);
        foreach (var rule in (SkillSelectRule[])[act.SelectRule1, act.SelectRule2, act.SelectRule3])
        {
            if (!Enum.IsDefined(rule))
                LogAiError($"Act AiActSkill Select Rule Not Found: {rule}");
            ordered = rule switch
            {
                SkillSelectRule.LessRap => ordered.ThenBy(skill => skill.nCost),
                SkillSelectRule.MoreEffect => ordered.ThenByDescending(skill => GetSkillEffectOrder(Owner, skill)),
                SkillSelectRule.MoreRange => ordered.ThenByDescending(skill => skill.xmlData?.SpreadRange),
                SkillSelectRule.ElementSuperior => ordered.ThenByDescending(skill => BattleCalcs.GetElementScale(
                    Settings, skill.Element == SkillElement.FollowAttacker ? (int)Hero.Element : (int)skill.Element, (int)target.m_BHero!.Element)),
                _ => ordered,
            };
        }
        return ordered;
    }

    /// <summary>A rough measure of what a skill hurts or heals.</summary>
    public static int GetSkillEffectOrder(BattleUnit attacker, BSkill skill) => skill.xmlData is { Atktype: AtkType.Dmg or AtkType.Cure } row
        ? (int)(row.ATKAdd + (row.ATKScale + 1) * attacker.m_BHero!.TotalAtkIncludeEquip)
        : int.MinValue;

    private bool CanPay(BSkill skill) => skill.xmlData != null && Owner.HasSkillRAP(skill, 0, Base.m_TeamTactics);

    /// <summary>Of the uses that reach the target, the one that reaches most units, then the one that strikes nearest.</summary>
    /// <param name="withArea">False for only the unit on the cell that is aimed at.</param>
    private UseSkillData? FindBestUse(IEnumerable<BSkill> skills, BattleUnit target, bool withArea) => (
        from skill in skills
        from aim in SkillAreas.GetSkillCastEffectUnits(skill.xmlData!, Base, Base.m_BattleMap, Owner)
        let cell = Base.GetBattleCell(aim.Key)
        where cell != null && (withArea ? aim.Value.Contains(target) : aim.Key == target.m_Pos)
        let use = Base.SkillUseCtrl(Owner, cell, skill, withArea ? [.. aim.Value.Select(unit => unit.m_Pos)] : null)
        where use != null && use.targetUnits.Contains(target)
        orderby use.targetUnits.Count descending, use.targetUnits.Min(unit => DistanceToOwner(unit.m_Pos))
        select use).FirstOrDefault();

    /// <summary>What the computer does in the player's place goes into the log as if the player had done it.</summary>
    private IEnumerator? Use(UseSkillData? use, BattleCommand command)
    {
        if (use == null)
            return null;
        var (from, to) = (Owner.m_Pos, use.SkillCenter!.m_Pos);
        if (Hero.bIsCanControl)
            Base.Manager.StepCollection.Add(Hero.Id, command, (int)use.useSkill!.Id, from.x, from.y, to.x, to.y);
        return Base.UnitSkillPos(use, 0);
    }
}

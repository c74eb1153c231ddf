using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Whether a skill may be used, whom it hits, and what it costs.</remarks>
public partial class BattleBase
{
    /// <summary>Counters and support are free, whatever the unit has left.</summary>
    private bool IsFreeAttack => m_IsCounterMode || m_IsSupportMode;

    /// <summary>What would happen if the unit used the skill now; nothing if it may not. Only asks: nothing is paid or drawn.</summary>
    /// <param name="spreadArea">The cells that the skill reaches, if not only the one aimed at.</param>
    /// <param name="isFree">Asks about a counter or support that may come later.</param>
    public UseSkillData? SkillUseCtrl(BattleUnit Atker, BattleCell aBattleCell, BSkill? skill, IReadOnlyCollection<GridPos>? spreadArea, bool isFree = false)
    {
        if (skill?.xmlData is not { } row || !MayUse(Atker, skill, isFree || IsFreeAttack))
            return null;
        var isForAlly = row.aTarget == SkillEffectTarget.Player;
        var taunt = FindTaunt(Atker);
        var (meetsTaunter, meetsAnyone) = (false, false);
        var targets = new List<BattleUnit>();
        foreach (var pos in spreadArea ?? [aBattleCell.m_Pos])
        {
            if (IsTarget(Atker.UnitType, HasUnitInPos(pos, out var unit), isForAlly) && !targets.Contains(unit!))
                targets.Add(unit!);
            meetsAnyone |= unit != null;
            meetsTaunter |= unit != null && unit.m_UniqueId == taunt?.CasterId;
            // The user counts as being where it is about to stand.
            if (pos == m_MoveTmpPos && Atker == m_NowFocusUnit && unit == null && isForAlly && !targets.Contains(Atker))
                targets.Add(Atker);
        }
        if (taunt != null && !meetsTaunter && (spreadArea != null || meetsAnyone))
            return null;
        if (targets.Count == 0)
        {
            EngineLog.Info("SkillUseCtrl: No target.");
            return null;
        }

        var canBeGuarded = row.SpreadRange == 0 && spreadArea is null or { Count: 1 } && row.Atktype != AtkType.Cure;
        return new UseSkillData
        {
            attacker = Atker, targetUnits = targets, useSkill = row, SkillCenter = aBattleCell, cBsktype = skill.cBSKType,
            guardUnit = canBeGuarded ? FindGuard(Atker, targets[0]) : null,
        };
    }

    /// <summary>Where a dash leaves its user: a cell beyond its aim.</summary>
    public static GridPos GetFinalSkillSettingHasMoveToCastPos(GridPos from, GridPos to) =>
        to + (to.x != from.x ? new GridPos(Math.Sign(to.x - from.x), 0) : new GridPos(0, Math.Sign(to.y - from.y)));

    private bool MayUse(BattleUnit unit, BSkill skill, bool isFree) =>
        !unit.CannotAction && (!unit.CannotSkill || skill.cBSKType == BSKType.AtkSkill)
        && (isFree || skill.cBSKType == BSKType.TacticsSkill || (skill.nCD == 0 && unit.HasSkillRAP(skill, 0, m_TeamTactics)));

    /// <summary>What binds the unit to a single target, as long as that one lives.</summary>
    private BBuff? FindTaunt(BattleUnit unit) => unit.m_BHero?.GetBuffS(BuffType.FORCE_TARGET).FirstOrDefault(buff => GetUnitByUnitGuid(buff.CasterId) != null);

    /// <summary>Of those who cover the target, the one who has been on guard the longest.</summary>
    private BattleUnit? FindGuard(BattleUnit attacker, BattleUnit target)
    {
        (BattleUnit Unit, BBuff Buff)? best = null;
        foreach (var unit in OpponentsOf(attacker.UnitType))
        {
            if (unit == target || unit.m_BHero!.GetBuffS(BuffType.GUARD).MinBy(buff => buff.ActiveTime) is not { XmlData: { } row } buff)
                continue;
            var comesLater = best is var (other, its)
                && (buff.ActiveTime > its.ActiveTime || (buff.ActiveTime == its.ActiveTime && unit.ActionOrder > other.ActionOrder));
            if (!comesLater && SkillAreas.VerticalDistance(unit.m_Pos, target.m_Pos) <= (int)row.BuffAdd)
                best = (unit, buff);
        }
        return best?.Unit;
    }

    /// <summary>Whether the skill is a dash, with room for its user where it ends.</summary>
    public bool DashesThrough(BattleUnit attacker, GridPos from, SkillSetting skill, BattleCell? centre)
    {
        if (centre == null || !skill.SpreadShape.IsDash())
            return false;
        var end = GetFinalSkillSettingHasMoveToCastPos(from, centre.m_Pos);
        return (HasUnitInPos(end, out var there) == UnitType.None || (there == attacker && end != from))
            // A guard comes back to its cell.
            && !_standIns.Exists(standIn => standIn.Home == end)
            && m_BattleMap.CheckCellCanStayUnit(centre.m_Pos.x, centre.m_Pos.y) && m_BattleMap.CheckCellCanStayUnit(end.x, end.y);
    }

    private static void StartCooldown(BHero hero, SkillSetting row, BSKType kind)
    {
        var skills = hero.GetSkillS(kind);
        if (row.CDTime == 0 || skills.Find(skill => skill.uXID == row.Id) is not { } used)
            return;
        var less = kind switch
        {
            BSKType.HeroSKill => used == skills.MinBy(skill => skill.nIndex) ? hero.Skill1LessCD : hero.Skill2LessCD,
            BSKType.BadgeSkill1 or BSKType.BadgeSkill2 => hero.BadgeSkillLessCD,
            _ => 0,
        };
        // Below 0 it would never count down.
        used.nCD = Math.Max(0, row.CDTime - less);
    }

    private void PayCosts(BattleUnit unit, BHero hero, SkillSetting row, BSKType kind)
    {
        var cost = ActionCost.Of(hero, row, kind, hero.m_RAP);
        if (kind == BSKType.SPSKill)
            unit.UpdateAoyiPower(-cost.Aoyi);
        else if (kind == BSKType.TacticsSkill)
            SpendTactics(cost.Tactics);
        else if (!IsFreeAttack)
        {
            unit.UpdateRAP(-cost.Rap);
            if (cost.Aoyi > 0)
                unit.UpdateAoyiPower(-cost.Aoyi);
            unit.UpdateHP(-cost.Hp, m_nRound, false);
        }
    }
}

/*
 * Works out what a skill does to each unit it reaches, as a blow or as help. CalculateAttackResult
 * first renews the field buffs, then makes one record per unit and lets Attack or GetHelp find its
 * value. Attack adds height and the critical roll and leaves the formula to the static
 * CalcUnitDamage, which draws nothing and can be used by itself. Values are only recorded here; no
 * HP is taken.
 */
using BattleSpace;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace Assets.Modules.Battle;

public partial class BattleCalcs
{
    /// <summary>
    /// Certainty in thousandths, the unit of Roll and of the capture chance.
    /// </summary>
    private const int Always = 1000;

    /// <param name="floorScale">What the difference in height makes of the damage.</param>
    /// <param name="elementScale">What the elements made of it.</param>
    public static double CalcUnitDamage(
        GameSettingContext settings, BHero attacker, BHero defender, SkillSetting skill, bool crit, float floorScale, out float elementScale)
    {
        // The switch binds before the multiplication, so ATKScale is multiplied by the points.
        // They are read as they stand now: points already taken would not count.
        var scale = skill.ATKScale * skill.costType switch
        {
            CostType.CostAllRapAoyiPower => attacker.m_RAP + attacker.m_AoyiPower,
            CostType.CostAllRAP => attacker.m_RAP,
            _ => 1,
        };
        var defence = attacker.DmgType switch
        {
            DamageType.None or DamageType.Physic => defender.TotalPhysicalDef,
            DamageType.Magic => defender.TotalMagicDef,
            _ => 0,
        };
        // A defence of 0, which other damage types get too, drops the attack part instead of
        // dividing by it; only ATKAdd is left.
        var basis = defence == 0 ? 0 : attacker.TotalAtkIncludeEquip / defence;
        // Attack 3000 against defence 100 gives 30; with scale 2 and ATKAdd 10 that is 70. A
        // floorScale of 1.5 makes 105, an element scale of 1.5 makes 157.5, and a critical hit at
        // 2 makes 315.
        var damage = ((double)basis * scale + skill.ATKAdd) * floorScale;
        // A great drop in height can turn floorScale negative, and a blow must not heal by that.
        // Skills with no positive part keep their negative value.
        if (damage < 0 && (scale > 0 || skill.ATKAdd > 0))
            damage = 0;
        // The cast relies on both enums using the same numbers for the same elements.
        var element = skill.Element == SkillElement.FollowAttacker ? attacker.Element : (HeroElement)skill.Element;
        elementScale = GetElementScale(settings, (int)element, (int)defender.Element);
        damage *= elementScale;
        return crit ? damage * (settings.TryGetSysVal(SysValSetting.ID.CritDamageScal, out float critScale) ? critScale : 2) : damage;
    }

    /// <param name="checkPos">The cell that the attacker acts from.</param>
    /// <param name="needCheckCrit">False for a forecast.</param>
    /// <returns>One result for each unit, in the order given.</returns>
    public List<DefenderInfo> CalculateAttackResult(
        BattleBase battle, BattleUnit attacker, GridPos checkPos, SkillSetting skill, bool needCheckCrit, IReadOnlyList<BattleUnit> defenders)
    {
        // Has to come first, as the attack, defence and critical values read below depend on the
        // buffs in force.
        battle.ReCalcUnitFieldBuff(attacker, checkPos, defenders);
        var results = new List<DefenderInfo>();
        foreach (var defender in defenders.DistinctBy(unit => unit.m_UniqueId))
        {
            var damage = new DamageValueInfo { atkType = skill.Atktype, ElementRate = 1 };
            // Added before it is filled, so a unit without a BHero still gets its record, with an
            // element rate of 1.
            results.Add(new DefenderInfo(defender, damage));
            if (attacker.m_BHero is not { } user || defender.m_BHero is not { } target)
                continue;
            if (skill.IsAtk)
                Attack(battle, attacker, defender, user, target, skill, needCheckCrit, damage);
            else
                damage.Value = (long)GetHelp(user, target, skill);
        }
        return results;
    }

    /// <summary>1 is always.</summary>
    public float GetCritChance(BattleBase battle, BattleUnit attacker, BattleUnit defender, SkillSetting skill)
    {
        // With a setting of 5, three layers up add 0.15 and three layers down take it away. The
        // attacker must have a BHero.
        var floorCrit = GetFloat(Setting, SysValSetting.ID.FloorCriScale) / 100 * LayersAbove(battle, attacker, defender, skill);
        return Math.Clamp(attacker.m_BHero!.CritChance + skill.CriticalRate + floorCrit, 0, 1);
    }

    private void Attack(
        BattleBase battle, BattleUnit attacker, BattleUnit defender, BHero user, BHero target, SkillSetting skill, bool needCheckCrit, DamageValueInfo damage)
    {
        // Leaves the record unhurt and uses up no random draw.
        if (target.GetBuffS(BuffType.INVINCIBLE).Any())
            return;
        // With a setting of 10, two layers up give 1.2 and two down 0.8; skills that are not
        // physical stay at 1.
        var floorScale = GetFloat(Setting, SysValSetting.ID.FloorScale) / 100 * LayersAbove(battle, attacker, defender, skill) + 1;
        // A forecast stops at needCheckCrit, so it draws nothing and leaves the battle's random
        // sequence where it was.
        damage.IsCrit = needCheckCrit && Roll(GetCritChance(battle, attacker, defender, skill));
        damage.Value = (long)CalcUnitDamage(Setting, user, target, skill, damage.IsCrit, floorScale, out damage.ElementRate);
    }

    private static float GetHelp(BHero user, BHero target, SkillSetting skill)
    {
        var power = skill.ATKAdd + skill.ATKScale * user.TotalAtkExcludeEquip;
        if (!skill.IsCure)
            return power;
        // Cures are strengthened by the receiver's buff, not the user's: power 150 with scale 0.2
        // and add 10 heals 190.
        target.GetBuffBonus(BuffType.RECOVERHP_ADD, out var scale, out var add);
        return add + power * (1 + scale);
    }

    /// <summary>Only blows gain by height, and lose by it.</summary>
    private static int LayersAbove(BattleBase battle, BattleUnit attacker, BattleUnit defender, SkillSetting skill) =>
        skill.DmgType == SkillDamageType.Physic ? battle.HeightOf(attacker.m_Pos) - battle.HeightOf(defender.m_Pos) : 0;
}

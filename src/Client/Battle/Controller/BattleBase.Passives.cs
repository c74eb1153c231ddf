/*
 * Brings the buffs of passive skills in line with where the units stand, their HP and the round.
 * CheckPassiveSkill sends each passive skill of the living units through CheckPassiveEffects
 * twice, for the effects before damage and for those after it. That method asks IsPassiveActive
 * about each effect, then gives the buff to the units in reach and takes it from the other living
 * ones. No result is kept here between passes: each decides anew from the unit lists, m_nRound and
 * the owner's HP.
 */
using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>
/// Passive skills are never used by command: while the condition of one of their effects holds, the units around the owner
/// have its buff.
/// </remarks>
public partial class BattleBase
{
    private static readonly GridPos[] Around4 = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];
    /// <summary>
    /// Must stay below Around4: static fields are set in the order of their text, and spreading one
    /// that is still null would throw.
    /// </summary>
    private static readonly GridPos[] Around8 = [.. Around4, new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    /// <summary>Somebody stands elsewhere now: brings the buffs of all passive skills and of all territories up to date.</summary>
    public void CheckPassiveSkill()
    {
        // The copy fixes who is visited, whatever the buffs given on the way do to the living
        // units.
        foreach (var owner in AllAliveUnits.ToArray())
        {
            foreach (var skill in owner.m_BHero!.GetSkillS().Where(skill => skill.SkillType == SkillType.PASSIVE))
            {
                CheckPassiveEffects(owner, skill, true);
                CheckPassiveEffects(owner, skill, false);
            }
        }
        UpdateAllFieldBBuff();
        ReCalcAllUnitFieldBuff();
    }

    /// <summary>Whether the condition of an effect holds for a passive skill's owner.</summary>
    /// <param name="bIsBefore">One of the effects that other skills have before their damage.</param>
    public bool IsPassiveActive(BSkill bskill, BattleUnit unit, int nIndex, bool bIsBefore)
    {
        // Territories pass here too, although CheckPassiveSkill hands over passive skills alone.
        // The index must come from the same list that bIsBefore picks, or another effect's
        // condition is tested.
        if (bskill.xmlData is not { Skilltype: SkillType.PASSIVE or SkillType.Territory } row || unit.m_BHero is not { } hero)
            return false;
        var bonus = (bIsBefore ? row.BonusThenDmgDataS : row.DmgThenBonusDataS)[nIndex];
        // A comparison with a value that cannot be read is never true.
        return bonus.bonusIF switch
        {
            BonusIF.SkillHPRateUp => hero.m_HP / (float)hero.TotalHPMax >= bonus.ReadCondition<float>(),
            BonusIF.SkillHPRateDown => hero.m_HP / (float)hero.TotalHPMax <= bonus.ReadCondition<float>(),
            BonusIF.SkillRoundUp => m_nRound >= bonus.ReadCondition<int>(),
            BonusIF.SkillRoundDown => m_nRound <= bonus.ReadCondition<int>(),
            BonusIF.SkillAround4AnotherUp => HasAround(m_AllUnitList, Around4, true),
            BonusIF.SkillAround4AllyUp => HasAround(m_AllPlayerList, Around4, true),
            BonusIF.SkillAround4EnemyUp => HasAround(m_AllEnemyList, Around4, true),
            BonusIF.SkillAround4AnotherDown => HasAround(m_AllUnitList, Around4, false),
            BonusIF.SkillAround4AllyDown => HasAround(m_AllPlayerList, Around4, false),
            BonusIF.SkillAround4EnemyDown => HasAround(m_AllEnemyList, Around4, false),
            BonusIF.SkillAround8AnotherUp => HasAround(m_AllUnitList, Around8, true),
            BonusIF.SkillAround8AllyUp => HasAround(m_AllPlayerList, Around8, true),
            BonusIF.SkillAround8EnemyUp => HasAround(m_AllEnemyList, Around8, true),
            BonusIF.SkillAround8AnotherDown => HasAround(m_AllUnitList, Around8, false),
            BonusIF.SkillAround8AllyDown => HasAround(m_AllPlayerList, Around8, false),
            BonusIF.SkillAround8EnemyDown => HasAround(m_AllEnemyList, Around8, false),
            _ => true,
        };

        // Counts sides with a living unit on them, so the owner itself is never counted. With
        // three neighbours and a condition of 2, "up" holds (3 >= 2) and "down" does not; with
        // exactly two, both hold.
        bool HasAround(List<BattleUnit> units, GridPos[] around, bool atLeast)
        {
            var found = around.Count(side => units.Exists(other => other.IsAlive && other.m_Pos == unit.m_Pos + side));
            return atLeast ? found >= bonus.ReadCondition<int>() : found <= bonus.ReadCondition<int>();
        }
    }

    private void CheckPassiveEffects(BattleUnit owner, BSkill skill, bool isBefore)
    {
        var row = skill.xmlData!;
        foreach (var (index, bonus) in (isBefore ? row.BonusThenDmgDataS : row.DmgThenBonusDataS).Index())
        {
            if (FindBuff(bonus) is not { } buff)
                continue;
            // The areas are keyed by the cell aimed at, and a passive skill is looked up at its
            // owner's own cell. A failed condition gives an empty array, so the loop below takes
            // the buff from everybody.
            BattleUnit[] reached = IsPassiveActive(skill, owner, index, isBefore)
                ? SkillAreas.GetSkillCastEffectUnits(row, this, m_BattleMap, owner).GetValueOrDefault(owner.m_Pos) ?? []
                : [];
            foreach (var unit in reached)
            {
                unit.ActiveBonusBuff(owner, buff, true, 0, true, false, BattleCalcs.UnitTypeToTurnType(owner.UnitType));
                unit.m_BHero!.ReCalcBuffAttr();
            }
            var have = reached.Select(unit => unit.m_BHero!.Id).ToHashSet();
            // Whoever has left the reach loses the buff here. The owner's id goes along with the
            // buff's, since another owner may give the same buff.
            foreach (var unit in AllAliveUnits.Where(unit => !have.Contains(unit.m_BHero!.Id)))
            {
                unit.RemoveBonusBuff(owner.m_BHero!.Id, buff.Id);
                unit.m_BHero!.ReCalcBuffAttr();
            }
        }
    }

    /// <summary>
    /// Null if the effect holds no readable id; the caller then skips that effect.
    /// </summary>
    private BuffSetting? FindBuff(BonusData bonus) => bonus.ReadEffect<uint>() is { } id ? m_Settings.Buffs.Find(id) : null;
}

using Assets.Modules.Battle;
using GameCore.SkillGameCore;

namespace BattleSpace;

/// <remarks>
/// Territories: skills that lay buffs on the ground around their owner. Who stands there and belongs to the side meant has them.
/// </remarks>
public partial class BattleBase
{
    private const int FieldBuffTurns = 99;

    /// <summary>Lays the buffs of all territories anew. Units take them over with <see cref="ReCalcAllUnitFieldBuff"/>.</summary>
    public void UpdateAllFieldBBuff()
    {
        ClearAllFieldBuff();
        foreach (var owner in AllAliveUnits)
            LayTerritories(owner);
    }

    /// <summary>Takes one unit's territories along from the cell that it has left; those of the others stay as they lie.</summary>
    public void UpdateAllFieldBBuff(BattleUnit updateunit, GridPos oldV2)
    {
        foreach (var cell in TerritoriesOf(updateunit).SelectMany(skill => ReachOf(updateunit, skill.xmlData!, oldV2)).Select(GetBattleCell).OfType<BattleCell>())
            cell.GetFieldBuff().Where(buff => buff.UserGid == updateunit.m_UniqueId).ToList().ForEach(cell.DeleteFieldBuff);
        if (updateunit.IsAlive)
            LayTerritories(updateunit);
    }

    public void ClearAllFieldBuff()
    {
        foreach (var cell in m_BattleCells.Values)
            cell.ClearFieldBuff();
    }

    /// <summary>The buffs that lie on a cell; nothing outside the board.</summary>
    public IReadOnlyList<BBuff>? CheckFieldBuff(GridPos pos) => GetBattleCell(pos)?.GetFieldBuff();

    /// <summary>Gives every unit the buffs of the ground that it stands on.</summary>
    public void ReCalcAllUnitFieldBuff() => TakeFieldBuffs(AllAliveUnits.Select(unit => (unit, unit.m_Pos)));

    /// <summary>The same for those who take part in an attack. The attacker may act from another cell than its own.</summary>
    public void ReCalcUnitFieldBuff(BattleUnit? attacker, GridPos checkpos, IReadOnlyList<BattleUnit> defenders)
    {
        if (attacker != null)
            TakeFieldBuffs([(attacker, checkpos)]);
        TakeFieldBuffs(defenders.Select(unit => (unit, unit.m_Pos)));
    }

    /// <summary>The side that a territory of the unit is meant for.</summary>
    public static UnitType GetFieldEffectUnitType(BattleUnit unit, SkillSetting skill) =>
        skill.aTarget != SkillEffectTarget.Enemy ? unit.UnitType
        : unit.UnitType == UnitType.Player ? UnitType.Enemy
        : UnitType.Player;

    private static IEnumerable<BSkill> TerritoriesOf(BattleUnit owner) =>
        owner.m_BHero!.GetSkillS().Where(skill => skill.SkillType == SkillType.Territory);

    private void LayTerritories(BattleUnit owner)
    {
        foreach (var skill in TerritoriesOf(owner))
        {
            LayFieldBuffs(owner, skill, true);
            LayFieldBuffs(owner, skill, false);
        }
    }

    private void LayFieldBuffs(BattleUnit owner, BSkill skill, bool isBefore)
    {
        var row = skill.xmlData!;
        foreach (var (index, bonus) in (isBefore ? row.BonusThenDmgDataS : row.DmgThenBonusDataS).Index())
        {
            if (FindBuff(bonus) is not { } buff || !IsPassiveActive(skill, owner, index, isBefore))
                continue;
            var laid = new BBuff(
                buff.Buff_type, buff.Id, m_NowTurn, owner.m_UniqueId, FieldBuffTurns, true, Context.Clock.Stamp(), true, GetFieldEffectUnitType(owner, row), m_Settings);
            foreach (var pos in ReachOf(owner, row, owner.m_Pos))
                GetBattleCell(pos)?.UpdateFieldBuff(laid);
        }
    }

    private void TakeFieldBuffs(IEnumerable<(BattleUnit Unit, GridPos Pos)> places)
    {
        foreach (var (unit, pos) in places)
        {
            unit.ClearFieldBuff();
            foreach (var buff in CheckFieldBuff(pos) ?? [])
            {
                if (buff.FieldEffect == unit.UnitType)
                    unit.ActiveFieldBuff(unit, buff, BattleCalcs.UnitTypeToTurnType(unit.UnitType), buff.FieldEffect);
            }
            unit.m_BHero?.ReCalcBuffAttr();
        }
    }
}

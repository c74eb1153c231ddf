using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Norv.Utilities;

namespace BattleSpace;

/// <remarks>How a unit's object comes to stand on its cell.</remarks>
public partial class BattleBase
{
    /// <summary>Lets the unit stand upright and face the camera.</summary>
    public void UnitSetRotation(BattleUnit unit)
    {
        unit.Object.LocalAngles = m_CameraRotationType.FigureAngles();
        unit.aCameraRoteType = m_CameraRotationType;
    }

    /// <summary>Lets a unit that was made elsewhere join the player's side, or leave it.</summary>
    public void AddPlayerUnit(BattleUnit unit, bool remove) => AddOrRemove(m_AllPlayerList, unit, remove);

    public void AddEnemyUnit(BattleUnit unit, bool remove) => AddOrRemove(m_AllEnemyList, unit, remove);

    private void AddOrRemove(List<BattleUnit> side, BattleUnit unit, bool remove)
    {
        if (!remove)
            UnitSetRotation(unit);
        foreach (var list in new[] { side, m_AllUnitList })
        {
            if (remove)
                list.Remove(unit);
            else if (!list.Contains(unit))
                list.Add(unit);
        }
    }

    /// <summary>Whoever comes, and whenever: the pointer finds them all alike.</summary>
    private BattleUnit MakeUnit()
    {
        var unit = BattleUnitPrefab.Copy<BattleUnit>(m_BHerosObj);
        ListenTo(unit);
        return unit;
    }

    /// <param name="facing">None leaves the unit as it was made.</param>
    /// <param name="dungeon">The wounds and the power that it brings along.</param>
    private BattleUnit CreateUnit(BHero hero, UnitType type, GridPos pos, MoveDirect? facing, uint actionOrder = 0, DungeonData? dungeon = null)
    {
        var cell = GetBattleCell(pos)!.Object;
        var unit = MakeUnit();
        unit.Object.Position = cell.Position + Vector3.Transform(BattleUnit.UnitOffset, cell.Rotation);
        UnitSetRotation(unit);
        unit.SetData(this, hero, type, default, false, actionOrder);
        unit.SetPos(pos.x, pos.y, true);
        if (facing != null)
            unit.aUnitMoveDirect = facing.Value;
        CarryOver(unit, dungeon);
        return unit;
    }

    private static void CarryOver(BattleUnit unit, DungeonData? dungeon)
    {
        if (dungeon == null || unit.m_BHero is not { } hero)
            return;
        unit.UpdateHPImmediately(-(int)(dungeon.HpLost / 100f * hero.TotalHPMax), 0);
        unit.UpdateAoyiPowerImmediately((int)dungeon.Aoyi);
    }

    /// <summary>A solid figure takes its angle from the birth point instead of the facing.</summary>
    private BattleUnit CreateStageUnit(EnemySetting row, UnitType type, MapUnitBirthPos birth, MersenneTwister random, uint actionOrder, DungeonData? dungeon)
    {
        var hero = new BHero(m_Settings, row);
        return row.Is3D ? Create3DUnit(hero, type, birth, random, actionOrder, dungeon) : CreateUnit(hero, type, birth.vPos, birth.aDefaultMD, actionOrder, dungeon);
    }

    private BattleUnit Create3DUnit(BHero hero, UnitType type, MapUnitBirthPos birth, MersenneTwister random, uint actionOrder, DungeonData? dungeon)
    {
        var unit = CreateUnit(hero, type, birth.vPos, null, actionOrder, dungeon);
        if (birth.aDefaultAT == MapUnitBirthPos.AngleType.Custom3D)
            unit.ViewLookAt = new Vector3(birth.nAngleTypeParam, 0, 0);
        else if (birth.aDefaultAT == MapUnitBirthPos.AngleType.Random)
            unit.ViewLookAt = new Vector3(Probability.GetRandomInt(random, 0, 3) * 90, 0, 0);
        return unit;
    }
}

using System.Numerics;
using Assets.Modules.Battle;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

/// <remarks>The party on the birth cells. A cell keeps its unit object when the member is taken off, for the next one.</remarks>
public partial class BattleBase
{
    /// <summary>The unit that was placed or moved last.</summary>
    public BattleUnit? m_NowEditUnit { get; set; }

    /// <summary>Puts a member on a birth cell, in place of whoever stands there.</summary>
    /// <param name="dungeonData">The wounds and the power that it brings along.</param>
    public void SetPlayerUnit(BattleCell? cell, BHero? hero, uint actionOrder = 0, DungeonData? dungeonData = null, bool playVoice = false)
    {
        if (hero == null || cell == null || !m_PlayerBirthPartys.ContainsKey(cell))
            return;
        // It may have stood here before, and its record must not count twice.
        (hero.m_HP, hero.m_AoyiPower) = (0, 0);
        var unit = m_NowEditUnit = Stand(hero, cell, actionOrder);
        CarryOver(unit, dungeonData);
        if (playVoice && SpeakerOf(hero) is { } speaker)
            SoundManager?.PlayVoice(Voices.Of(speaker, Voices.BattleReady));
    }

    /// <summary>Moves a placed member, or lets two trade cells. They keep their gauges and lose their action orders.</summary>
    public void ChangePlayerUnitPos(BattleUnit? unit, BattleCell? newCell)
    {
        if (unit?.m_BHero is not { } moved || newCell == null || !m_PlayerBirthPartys.TryGetValue(newCell, out var target))
            return;
        if (target?.m_BHero is { } other && BirthCellOf(unit) is { } oldCell)
            Stand(other, oldCell, 0);
        else
            RemovePlayerUnit(unit);
        m_NowEditUnit = Stand(moved, newCell, 0);
    }

    public void RemovePlayerUnit(BattleUnit? unit)
    {
        unit?.Clear();
        unit?.Object.Active = false;
    }

    public void ResetPlayerBirthUnitPos(BattleUnit? unit)
    {
        if (unit != null && BirthCellOf(unit) is { } cell)
            PutOn(cell, unit);
    }

    /// <summary>Makes a unit behind the camera, so that its assets are there when it is placed.</summary>
    public void LoadTempUnit(BHero hero)
    {
        var unit = BattleUnitPrefab.Copy<BattleUnit>(m_BHerosObj);
        unit.Object.Position = m_BCamera.Object.Position + Vector3.Transform(new Vector3(0, 0, -50), m_BCamera.Object.Rotation);
        unit.SetData(this, hero, UnitType.Player, default, false, 0);
        m_DestoryUnit.Add(unit);
    }

    /// <summary>Lets the party take part, when the battle starts.</summary>
    public void AddAllPlayerBirthUnitToUnitList()
    {
        if (ctrlState != CtrlState.BattleStart)
            return;
        foreach (var unit in PlayerBirthUnits)
            AddUnit(unit);
    }

    /// <summary>A helper has no record of its own, and is known by its row.</summary>
    public BattleCell? GetPlayerBirthCellByBHero(BHero? hero) => hero == null
        ? null
        : m_PlayerBirthPartys.FirstOrDefault(entry => entry.Value?.m_BHero is { } placed
            && (hero.dataType == BHero.DataType.Enemy ? placed.uHeroID == hero.uHeroID : placed.Id == hero.Id)).Key;

    public bool CheckIsPlayerBirthCell(BattleCell? cell) => m_PlayerCells.Any(birth => birth.m_Pos == cell?.m_Pos);

    private bool CheckIsEnemyBirthCell(BattleCell? cell) => m_EnemyBirthCells.Exists(birth => birth.m_Pos == cell?.m_Pos);

    private BattleCell? BirthCellOf(BattleUnit unit) => m_PlayerBirthPartys.FirstOrDefault(entry => entry.Value == unit).Key;

    private BattleUnit Stand(BHero hero, BattleCell cell, uint actionOrder)
    {
        var unit = m_PlayerBirthPartys[cell] ??= MakeUnit();
        unit.Object.Active = true;
        PutOn(cell, unit);
        unit.SetData(this, hero, UnitType.Player, default, false, actionOrder);
        unit.aUnitMoveDirect = GetBirthMD(cell);
        unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        return unit;
    }

    private void PutOn(BattleCell cell, BattleUnit unit)
    {
        unit.CloseTwPMove(cell.Object.LocalPosition + BattleUnit.UnitOffset);
        unit.Object.LocalScale = Vector3.One;
        UnitSetRotation(unit);
    }
}

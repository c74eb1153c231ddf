/*
 * Puts test units on the selected cells and gives them the roles that a timeline needs: one
 * attacker and any number of targets. NormalClick records the cell to aim at and the selected
 * unit; the role buttons then go through ChangeSelected, which applies the change and calls
 * ShowRoles to redraw elements, buttons and the play button. Each test unit stands both in
 * m_MakingUnit and in the board's list for its side, and List and Remove keep the two in step. A
 * unit can be attacker and target at once.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The test units and their roles. A role shows as the unit's element.</remarks>
public sealed partial class EffectEditor
{
    private const string NoAttackerText = "目前無攻擊者";

    [Wired] private Button m_SetLeftUnitTOPlayer = null!, m_SetLeftUnitTOEnemy = null!, m_SetRightUnitTOPlayer = null!, m_SetRightUnitTOEnemy = null!;
    [Wired] private Button m_UnitIsPlayer = null!, m_UnitIsEnemy = null!, m_UnitIsAttacker = null!, m_UnitIsNotAttacker = null!;
    [Wired] private Button m_UnitIsDefender = null!, m_UnitIsNotDefender = null!, m_UnitDelete = null!;

    private readonly List<BattleUnit> m_MakingUnit = [], m_UseSkillTarget = [];
    /// <summary>
    /// m_NowSelectUnit can still point at a unit that Remove has destroyed, so ChangeSelected and
    /// ShowRoles test it before use.
    /// </summary>
    private BattleUnit? m_UseSkillUnit, m_NowSelectUnit;
    /// <summary>
    /// Belongs to the loaded board, so LoadMap forgets it before the next one comes.
    /// </summary>
    private BattleCell? m_UseSkillCell;

    private void SetUpUnits()
    {
        m_SetLeftUnitTOPlayer.Clicked = () => SetUnitToEditor(LeftIDString, UnitType.Player);
        m_SetLeftUnitTOEnemy.Clicked = () => SetUnitToEditor(LeftIDString, UnitType.Enemy);
        m_SetRightUnitTOPlayer.Clicked = () => SetUnitToEditor(RightIDString, UnitType.Player);
        m_SetRightUnitTOEnemy.Clicked = () => SetUnitToEditor(RightIDString, UnitType.Enemy);
        m_UnitIsPlayer.Clicked = m_UnitIsEnemy.Clicked = () => ChangeSelected(onClickUnitForce);
        m_UnitIsAttacker.Clicked = m_UnitIsNotAttacker.Clicked = () => ChangeSelected(onClickUnitIsAttacker);
        m_UnitIsDefender.Clicked = m_UnitIsNotDefender.Clicked = () => ChangeSelected(onClickUnitIsDefender);
        m_UnitDelete.Clicked = () => ChangeSelected(_ => onClickDeleteUnit());
        UpdateUnitState(null);
    }

    private void ForgetSkillCell() => m_UseSkillCell = null;

    private void NormalClick(BattleCell cell)
    {
        EngineLog.Info($"ClickFloor : {cell.m_Pos}");
        _selection.Click(m_battleBase!, cell);
        m_UseSkillCell = cell;
        // A click on an empty cell keeps the earlier selection, but the buttons are hidden,
        // because UpdateUnitState gets only what stands on this cell.
        m_NowSelectUnit = UnitOn(cell) ?? m_NowSelectUnit;
        UpdateUnitState(UnitOn(cell));
        CheckCanUseSkill();
        ShowWayTo(cell);
    }

    private BattleUnit? UnitOn(BattleCell cell) => m_MakingUnit.Find(unit => unit.m_Pos == cell.m_Pos);

    private void ShowWayTo(BattleCell cell)
    {
        if (m_UseSkillUnit is { m_Pos: var from })
            m_LogText.Content = $"({from.x},{from.y}) -> ({cell.m_Pos.x},{cell.m_Pos.y})";
    }

    private void SetUnitToEditor(string digits, UnitType side)
    {
        var id = NumberOf(digits);
        if (!FigureAssets.Has(id))
        {
            m_LogText.Content = NotFoundText + FigureAssets.FolderOf(id);
            return;
        }

        if (m_battleBase is not { } board || _selection.Cells is not [var first, ..])
            return;
        _selection.Cells.ForEach(cell => MakeTestUnit(board, id, side, cell));
        ShowRoles();
        // Comes after ShowRoles, whose check of the play button may write to the same text.
        ShowWayTo(first);
    }

    private void MakeTestUnit(BattleBase board, uint id, UnitType side, BattleCell cell)
    {
        var old = UnitOn(cell);
        // Read before Remove, which clears both roles. An empty cell gives false for both.
        var (wasAttacker, wasTarget) = old == null ? default : (old == m_UseSkillUnit, m_UseSkillTarget.Contains(old));
        Remove(old);

        var unit = m_NowSelectUnit = board.BattleUnitPrefab.Copy<BattleUnit>(board.m_BHerosObj);
        (unit.Object.Name, unit.m_UniqueId) = ($"Unit_{id}", Guid.NewGuid());
        unit.SetData(board, new BHero(id, HeroElement.None), side, board.m_BCamera.Object.Forward * -5, true, 0);
        unit.Object.LocalPosition = cell.Object.LocalPosition + BattleUnit.UnitOffset;
        unit.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        unit.m_ClickBox?.Active = false;
        List(unit, remove: false);
        m_MakingUnit.Add(unit);

        // The count includes the new unit, so 1 means that it stands alone. Filling three cells of
        // an empty board makes the first unit the attacker and the other two targets. A
        // replacement takes over the roles of the old unit; if that had none and others are on the
        // board, it becomes a target.
        if (wasAttacker || (!wasTarget && m_MakingUnit.Count == 1))
            m_UseSkillUnit = unit;
        if (wasTarget || m_UseSkillUnit != unit)
            m_UseSkillTarget.Add(unit);
    }

    /// <summary>
    /// The unit's present side picks the list, so a unit must be taken out before its side changes
    /// and added after.
    /// </summary>
    private void List(BattleUnit unit, bool remove)
    {
        if (unit.UnitType == UnitType.Player)
            m_battleBase?.AddPlayerUnit(unit, remove);
        else
            m_battleBase?.AddEnemyUnit(unit, remove);
    }

    /// <summary>
    /// Takes the unit out of the board's list, the bench's list and both roles before it is
    /// destroyed, so that none of them keeps a dead unit. Null, as from an empty cell, does
    /// nothing.
    /// </summary>
    private void Remove(BattleUnit? unit)
    {
        if (unit == null)
            return;
        List(unit, remove: true);
        m_MakingUnit.Remove(unit);
        m_UseSkillTarget.Remove(unit);
        if (m_UseSkillUnit == unit)
            m_UseSkillUnit = null;
        unit.Object.Destroy();
    }

    private void ChangeSelected(Action<BattleUnit> change)
    {
        if (!m_NowSelectUnit.Alive())
            return;
        change(m_NowSelectUnit);
        ShowRoles();
    }

    private void onClickUnitForce(BattleUnit unit)
    {
        // Taken out while UnitType still names the old side; afterwards List would look on the
        // wrong one.
        List(unit, remove: true);
        unit.ChangeUnitType(unit.UnitType == UnitType.Player ? UnitType.Enemy : UnitType.Player);
        List(unit, remove: false);
    }

    private void onClickUnitIsAttacker(BattleUnit unit) => m_UseSkillUnit = m_UseSkillUnit == unit ? null : unit;

    private void onClickUnitIsDefender(BattleUnit unit)
    {
        // Remove returns false if the unit was no target, and only then is it added, so each click
        // switches the role.
        if (!m_UseSkillTarget.Remove(unit))
            m_UseSkillTarget.Add(unit);
    }

    private void onClickDeleteUnit()
    {
        // Empties all selected cells, not just that of the selected unit.
        _selection.Cells.ForEach(cell => Remove(UnitOn(cell)));
        m_NowSelectUnit = null;
    }

    private void ShowRoles()
    {
        foreach (var unit in m_MakingUnit)
        {
            unit.m_BHero!.Element = (unit == m_UseSkillUnit, m_UseSkillTarget.Contains(unit)) switch
            {
                (true, true) => HeroElement.Light,
                (true, false) => HeroElement.Fire,
                (false, true) => HeroElement.Air,
                _ => HeroElement.None,
            };
            unit.UpdateAttr();
        }

        UpdateUnitState(m_NowSelectUnit.OrNone());
        CheckCanUseSkill();
    }

    private void UpdateUnitState(BattleUnit? unit)
    {
        m_UnitDelete.Object.Active = unit != null;
        Show(m_UnitIsPlayer, m_UnitIsEnemy, unit?.UnitType == UnitType.Player);
        // With no unit and no attacker this compares null with null and is true; Show still hides
        // both buttons, as it asks for a unit too.
        Show(m_UnitIsAttacker, m_UnitIsNotAttacker, unit == m_UseSkillUnit);
        Show(m_UnitIsDefender, m_UnitIsNotDefender, unit != null && m_UseSkillTarget.Contains(unit));

        void Show(Button yes, Button no, bool holds) => (yes.Object.Active, no.Object.Active) = (unit != null && holds, unit != null && !holds);
    }

    private void reset()
    {
        // Runs over a copy, because Remove takes units out of m_MakingUnit during the loop.
        m_MakingUnit.ToList().ForEach(Remove);
        toggleButton.IsOn = true;
        m_battleBase?.ResetCellsStatus();
        ShowRoles();
    }
}

/*
 * Turns clicks and drags on the lists' slots into choices, scrolling or a carried member.
 * DragOnEditPartyObj marks the start and the end of a drag, and DragingOnEditPartyObj decides in
 * between whether it scrolls or lifts. A chosen slot waits in m_OnSelectEditPartyObj until
 * SetPlayerUnitInPrepare places its member on the tapped cell. A drop calls TryPlace directly and
 * falls back to that choice when it fails.
 */
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace BattleSpace;

// What the pointer does on a slot of the lists: it chooses, scrolls, or carries the member to the board.
public sealed partial class BattleWnd
{
    /// <summary>
    /// Distances from the start of the drag, which must be exceeded: exactly 20 up or down does not
    /// lift yet.
    /// </summary>
    private const float LiftWay = 20, ScrollWay = 30;

    /// <summary>
    /// Undecided between drags. Any other value means that a drag is under way, and clicks are
    /// ignored.
    /// </summary>
    private SlotGesture DragEditPartyType;
    private Vector2 DradStartPos;

    /// <summary>A member of the lists, or a head of the action order, is carried.</summary>
    private bool IsDragEditPartyObj;

    private enum SlotGesture
    {
        Undecided,
        Scroll,
        Lift,
    }

    /// <summary>The slot whose member the next tap on a birth cell places.</summary>
    public EditPartyObj? m_OnSelectEditPartyObj { get; private set; }

    /// <summary>
    /// A locked member only brings a tip, a free one is chosen for placing, and one who is on the
    /// board or cannot launch is merely shown.
    /// </summary>
    public void ClickOnEditPartyObj(EditPartyObj? slot)
    {
        // A quick flick of the list ends on the slot on which it began.
        if (slot is not { Hero: { } member, IsSelect: false } || DragEditPartyType != SlotGesture.Undecided || IsDragEditPartyObj)
            return;
        if (slot.IsLock)
        {
            SimpleTipObj.Create(Settings.Strings.Format(5100, member.pName));
        }
        else if (slot is { IsLaunch: false, IsCannotLaunch: false })
        {
            SetSelectEditPartyObj(slot);
        }
        else
        {
            // Clears the former choice, so the next tap on a cell places nobody. The slot is
            // marked afterwards because this unmarks them all.
            ClearOnSelectEditPartyObj();
            slot.IsSelect = true;
            SetLeftInfo(member);
            UndimUnits();
            UpdateEditPartyInfoTittle(Party);
            m_battleBase.ShowEditPartyCell(true, null, false, false);
            // A member who cannot launch may stand on no cell, and then there is none to point
            // out.
            if (m_battleBase.GetPlayerBirthCellByBHero(member) is not { } cell)
                return;
            cell.ShowFocusCell(true);
            FindAgain([cell]);
        }
    }

    public void SetSelectEditPartyObj(EditPartyObj? slot)
    {
        // An empty slot or a placed member leaves the present choice alone. Locks are not looked
        // at here; the click and the drag test them before they call.
        if (slot is not { Hero: { } member, IsLaunch: false })
            return;
        ClearOnSelectEditPartyObj();
        slot.IsSelect = true;
        m_OnSelectEditPartyObj = slot;
        SetLeftInfo(member);
        m_battleBase.ShowAnotherUnits(false, HeroElement.None, null);
        AskForPlace();
        m_battleBase.ShowEditPartyCell(true, member, true, false);
        FindAgain(m_battleBase.m_PlayerCells);
    }

    private void ForgetSelected() => m_OnSelectEditPartyObj = null;

    private void HoldPartyObj(bool isHeld) => IsDragEditPartyObj = isHeld;

    public void ClearOnSelectEditPartyObj()
    {
        // Goes through all slots and not just the chosen one, since a placed member's slot is
        // marked without being chosen.
        foreach (var slot in PartySlots)
            slot.IsSelect = false;
        ForgetSelected();
    }

    /// <summary>Nobody is chosen or looked at any more, and the board shows it.</summary>
    private void DropChoice()
    {
        // SettleParty closes the left panel and drops the focused unit, which must not happen
        // outside the deployment.
        if (!IsDeploying)
            return;
        SettleParty();
        UpdateEditPartyInfoTittle(Party);
        m_battleBase.ShowEditPartyCell(false, null, false, false);
    }

    /// <summary>
    /// Whoever is no hero belongs to the monsters' list, the lent enemies included.
    /// </summary>
    private PartyList ListOf(BHero member) => member.dataType == BHero.DataType.Hero ? HeroList : MonsterList;

    private void DragOnEditPartyObj(EditPartyObj slot, UGUIExtEvent hub, bool begins, Vector2 position)
    {
        if (!IsDeploying || slot.Hero is not { } member)
            return;
        // The list hears of every start and end, because at the start nobody knows yet whether the
        // drag will scroll.
        ListOf(member).View.OnPointer(hub.eventData!);
        (DragEditPartyType, DradStartPos) = (SlotGesture.Undecided, position);
        if (begins || !IsDragEditPartyObj)
            return;
        IsDragEditPartyObj = DragImageHeroAni.Object.Active = false;
        // Dropped beside the cells or on one that does not take him, the member stays chosen, so a
        // tap can still place him.
        if (CellAt(position) is not { } cell || !TryPlace(slot, cell, keepsTips: false))
            SetSelectEditPartyObj(slot);
    }

    private void DragingOnEditPartyObj(EditPartyObj slot, UGUIExtEvent hub, Vector2 position)
    {
        if (!IsDeploying || slot.Hero is not { } member)
            return;
        // Decided once per drag. The event that decides neither scrolls nor lifts; that begins
        // with the next one.
        if (DragEditPartyType == SlotGesture.Undecided)
        {
            // Up and down is tested first: 31 across and 15 up scrolls, but 31 across and 21 up
            // lifts.
            var way = Vector2.Abs(position - DradStartPos);
            DragEditPartyType = way.Y > LiftWay ? SlotGesture.Lift : way.X > ScrollWay ? SlotGesture.Scroll : SlotGesture.Undecided;
        }
        else if (IsDragEditPartyObj)
        {
            Follow(DragImageHeroAni.Object, position);
        }
        else if (DragEditPartyType == SlotGesture.Lift && !ListOf(member).IsLevelWith(position) && slot is { IsLock: false, IsLaunch: false, IsCannotLaunch: false })
        {
            // Reached only when the pointer has left the level of the list. Until then even a
            // lifting drag goes to the list below.
            IsDragEditPartyObj = true;
            Lift(member, position);
            SetSelectEditPartyObj(slot);
        }
        else
        {
            ListOf(member).View.OnPointer(hub.eventData!);
        }
    }
}

/*
 * Lets the player carry a placed member with the pointer. The first BattleUnitDraging hides the
 * unit, lifts a figure in its stead and offers the cells; later calls just move the figure.
 * BattleUnitDragEnd then moves the unit to an offered cell, removes it from the party or puts it
 * back, depending on where it was let go. IsDragBattleUnit ties the two together, so an end
 * without a beginning is ignored.
 */
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace BattleSpace;

// The figure under the pointer, and placed members that are carried to another cell or off the board.
public sealed partial class BattleWnd
{
    /// <summary>A member that is let go this near to where it stood, or was grabbed, was not meant to leave. In design units.</summary>
    private const float PutBackWay = 48;

    [Wired] private ImageHeroAni DragImageHeroAni = null!;

    private bool IsDragBattleUnit;
    /// <summary>
    /// Where the pointer was when the member was lifted. It is valid only while IsDragBattleUnit is
    /// true.
    /// </summary>
    private Vector2 _grabbedAt;

    public void BattleUnitDraging(BattleUnit? unit, Vector2 position)
    {
        if (unit?.m_BHero is not { } member || !IsDeploying)
            return;
        if (IsDragBattleUnit)
        {
            Follow(DragImageHeroAni.Object, position);
            return;
        }
        (IsDragBattleUnit, _grabbedAt) = (true, position);
        unit.Hide();
        Lift(member, position);
        SetLeftInfo(unit);
        ClearOnSelectEditPartyObj();
        m_battleBase.ShowAnotherUnits(false, HeroElement.None, [unit]);
        AskForPlace();
        m_battleBase.ShowEditPartyCell(true, member, true, true);
        HighlightSlotOf(unit);
    }

    public void BattleUnitDragEnd(BattleUnit? unit, Vector2 position)
    {
        if (unit?.m_BHero is not { } member || !IsDeploying || !IsDragBattleUnit)
            return;
        IsDragBattleUnit = DragImageHeroAni.Object.Active = false;
        // Read before the unit is moved or removed, since the distance below is measured from its
        // old place.
        var stood = m_battleBase.m_BCamera.ToScreen(unit.Object.Position);
        if (CellAt(position) is { IsEditPartyTip: true } cell)
        {
            PlaySound("system/unit_setup");
            m_battleBase.ChangePlayerUnitPos(unit, cell);
            // After the change, the unit being edited may be another one than the carried one. The
            // carried one then gets its own landing.
            if (unit != m_battleBase.m_NowEditUnit)
                DropIn(unit);
            ShowBattleUnitAni(m_battleBase.m_NowEditUnit, OnShowBattleUnitAniEnd);
        }
        else if (Vector2.Distance(position, stood.AsVector2()) > PutBackWay && Vector2.Distance(position, _grabbedAt) > PutBackWay)
        {
            // Both distances must be above PutBackWay. Let go 60 from where it stood but 30 from
            // where it was grabbed, the member stays; at 60 and 50 it leaves.
            PlaySound("system/unit_remove");
            // The slot is cleared along with the unit, so that the turns of the others close up.
            RemoveEditActionObj(member);
            m_battleBase.RemovePlayerUnit(unit);
            SettleParty();
        }
        else
        {
            // The unit was hidden when it was lifted, so it has to be shown again here.
            m_battleBase.ResetPlayerBirthUnitPos(unit);
            unit.Show();
            SettleParty();
        }
        ShowChangedParty(showTip: false);
    }

    /// <summary>
    /// The pointer's position is converted to the space of the parent, so the carried object must
    /// have one.
    /// </summary>
    private static void Follow(SceneObject carried, Vector2 position) => carried.LocalPosition = new Vector3(Pointer.PlaceOn(carried.Parent!, position), 0);

    private static bool Covers(SceneObject flat, Vector2 position) => flat.Box!.Rect.Contains(Pointer.PlaceOn(flat, position));

    private void Lift(BHero member, Vector2 position)
    {
        PlaySound("system/unit_holdup");
        DragImageHeroAni.Object.Active = true;
        // Each kind of member has its looks in a different record. Whatever is neither hero nor
        // monster is taken for an enemy.
        if (member.dataType == BHero.DataType.Hero)
            DragImageHeroAni.SetData(member.xmlHero);
        else if (member.dataType == BHero.DataType.Monster)
            DragImageHeroAni.SetData(member.xmlMonster);
        else
            DragImageHeroAni.SetData(member.xmlEnemy);
        DragImageHeroAni.SetAniState(ImageHeroAni.AniState.Jump_Loop);
        Follow(DragImageHeroAni.Object, position);
    }

    /// <summary>A birth cell is also found through the panels at the sides, but not through the lists.</summary>
    private BattleCell? CellAt(Vector2 position) =>
        Pointer.HitAt(position)?.GetAbove<BattleCell>()
        ?? (Covers(m_EditPartyBG, position) ? null : m_battleBase.m_PlayerCells.FirstOrDefault(cell => Covers(cell.Object, position)));
}

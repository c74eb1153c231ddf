/*
 * Keeps and edits the turns of an arena party in a row of slots. Changes of the party pass through
 * ShowActionOrder, which makes missing slots, writes the members in sequence and numbers them
 * anew. Two taps or a drag swap two slots through Exchange and leave the numbers in place.
 * ArenaParty joins the order with the places on the board, so that unsaved changes of a defence
 * can be noticed on leaving.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace BattleSpace;

// The order in which an arena party acts. The slots are its only record until the launch; they count from 1, without gaps.
public sealed partial class BattleWnd
{
    private const uint UnsavedDefenceString = 5234;

    /// <summary>
    /// Grows with the largest party shown so far. Slots that are no longer needed are emptied and
    /// stay in the list for later use.
    /// </summary>
    private readonly List<EditActionObj> m_EditActionObjs = [];

    [Wired] private SceneObject EditActionArea = null!;
    [Wired] private SceneObject EditActionContent = null!;
    [Wired] private SceneObject EditActionGrid = null!;
    [Wired] private Button HideEditActionBtn = null!;
    [Wired] private Button HideEditBackBtn = null!;
    [Wired] private Button EditActionConfirmBtn = null!;
    [Wired] private Template EditActionObjPrefab = null!;

    /// <summary>
    /// A snapshot that can be compared by value. Turn is the position in the slots counted from 0,
    /// or -1 for a member without a slot.
    /// </summary>
    private (BHero Member, GridPos Place, int Turn)[] ArenaParty =>
        [.. m_battleBase.PlayerBirthUnits.Select(unit => (unit.m_BHero!, unit.m_Pos, ActionOrder.IndexOf(unit.m_BHero!)))];

    /// <summary>
    /// The members in the order of the slots; empty slots are skipped.
    /// </summary>
    private List<BHero> ActionOrder => [.. m_EditActionObjs.Select(slot => slot.Hero).OfType<BHero>()];

    public void OnClickHideActionBtn() => EditActionContent.Active = !EditActionContent.Active;

    public void OnClickEditActionConfirmBtn() => EditActionContent.Active = false;

    /// <summary>A newcomer takes the turn of the one that it replaces, or acts last.</summary>
    public void UpdateEditActionArea(BHero? replaced, BHero? placed)
    {
        // In A, B, C, replacing B by D gives A, D, C. With nobody replaced, Union adds D at the
        // end. Union also drops repeats: if A takes the place of C, the result is A, B and not A,
        // B, A.
        if (placed != null)
            ShowActionOrder(ActionOrder.Select(monster => monster.Id == replaced?.Id ? placed : monster).Union([placed]));
    }

    /// <summary>Takes the order from the board. Those whose slots agree with it stay in front.</summary>
    public void UpdateEditActionArea() => ShowActionOrder(m_battleBase.PlayerBirthUnits
        .OrderBy(unit => !m_EditActionObjs.Exists(slot => slot.Hero == unit.m_BHero && slot.ActionOrder == unit.ActionOrder))
        .ThenBy(unit => unit.ActionOrder)
        .Select(unit => unit.m_BHero!));

    /// <summary>
    /// The rest moves up: A, B, C without B becomes A 1, C 2. Null removes nobody, because no Id
    /// equals it.
    /// </summary>
    public void RemoveEditActionObj(BHero? removed) => ShowActionOrder(ActionOrder.Where(monster => monster.Id != removed?.Id));

    /// <summary>
    /// The members change places while the numbers stay with their slots. Exchanging a slot with
    /// itself changes nothing.
    /// </summary>
    private static void Exchange(EditActionObj one, EditActionObj other)
    {
        var first = one.Hero;
        one.SetData(other.Hero, one.ActionOrder);
        other.SetData(first, other.ActionOrder);
    }

    private void SetUpActionOrder()
    {
        HideEditActionBtn.Clicked = OnClickHideActionBtn;
        // The comparison runs at the click, not at the set-up, so it sees the present party. The
        // list stays empty if nothing has changed or if no defence is edited.
        HideEditBackBtn.Clicked = () => AlertYesNo.AskUnsaved(
            IsEditingDefence && !ArenaParty.SequenceEqual(_savedArenaParty) ? [UnsavedDefenceString] : [], OnClickHideEditBackBtn);
        EditActionConfirmBtn.Clicked = OnClickEditActionConfirmBtn;
    }

    private void ShowActionOrder(IEnumerable<BHero> members)
    {
        // ToList completes the query before a slot is written, since callers derive the members
        // from these same slots. Outside the arena the list is empty, and so all slots are
        // cleared.
        var monsters = members.Where(member => IsArena && member.dataType == BHero.DataType.Monster).ToList();
        while (m_EditActionObjs.Count < monsters.Count)
        {
            var slot = EditActionObjPrefab.Copy<EditActionObj>(EditActionGrid);
            slot.OnClickEditActionObj += ClickOnEditActionObj;
            slot.OnDrag += DragOnEditActionObj;
            slot.OnDraging += DragingOnEditActionObj;
            m_EditActionObjs.Add(slot);
        }
        foreach (var (i, slot) in m_EditActionObjs.Index())
        {
            slot.IsSelect = false;
            if (i < monsters.Count)
                slot.SetData(monsters[i], (uint)i + 1);
            else
                slot.Empty(true);
        }
    }

    private void ClickOnEditActionObj(EditActionObj slot)
    {
        if (IsDragEditPartyObj)
            return;
        // The first tap selects a slot and the second swaps with it. Tapping the selected slot
        // again swaps it with itself, which just ends the selection.
        if (m_EditActionObjs.Find(other => other.IsSelect) is { } chosen)
        {
            Exchange(chosen, slot);
            chosen.IsSelect = false;
        }
        else
        {
            slot.IsSelect = true;
        }
        // After a swap this slot already holds the member chosen first, so that one is shown on
        // the left.
        SetLeftInfo(slot.Hero!);
    }

    private void DragingOnEditActionObj(EditActionObj slot, SceneObject icon, UGUIExtEvent hub, Vector2 position)
    {
        if (!IsDeploying)
            return;
        // This handler runs repeatedly during a drag. The sound belongs to the moment before the
        // holding begins.
        if (!IsDragEditPartyObj)
            PlaySound("system/unit_holdup");
        icon.Active = true;
        HoldPartyObj(true);
        Follow(icon, position);
    }

    private void DragOnEditActionObj(EditActionObj slot, UGUIExtEvent hub, bool begins, Vector2 position)
    {
        if (!IsDeploying || !IsDragEditPartyObj)
            return;
        HoldPartyObj(false);
        slot.ResetDragIcon();
        // Let go anywhere but over a slot, the order stays as it was.
        if (Pointer.HitAt(position)?.GetAbove<EditActionObj>() is { } other)
        {
            PlaySound("system/unit_setup");
            Exchange(slot, other);
        }
        m_EditActionObjs.ForEach(each => each.IsSelect = false);
    }
}

/*
 * Fills one frame with a monster and its acting number, and reports pointer input to its owner
 * through events that carry the slot itself. SetData fills the frame, SetActionOrder renumbers it
 * alone, and Empty clears it. During a drag the slot moves nothing: it hands out DragObj, and the
 * listener places it until ResetDragIcon puts it away.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A monster of an arena party, with its place in the order in which they act.</summary>
public sealed class EditActionObj : Component
{
    [Wired] private SceneObject Content = null!;
    [Wired] private Image HeroIcon = null!;
    [Wired] private Image Rank = null!;
    [Wired] private SceneObject DragObj = null!;
    [Wired] private Image DragIcon = null!;
    [Wired] private Image DragRank = null!;
    [Wired] private Text Action = null!;
    [Wired] private SceneObject Select = null!;
    [Wired(".")] private UGUIExtEvent UGUIExtEvent = null!;
    [Wired] private Atlas IconHeroRankAtlas = null!;

    /// <summary>With the copy of the head that follows the pointer.</summary>
    public event Action<EditActionObj, SceneObject, UGUIExtEvent, Vector2>? OnDraging;

    /// <summary>True when a drag begins, false when it ends.</summary>
    public event Action<EditActionObj, UGUIExtEvent, bool, Vector2>? OnDrag;

    public event Action<EditActionObj>? OnClickEditActionObj;

    public BHero? Hero { get; private set; }

    public uint ActionOrder { get; private set; }

    public bool IsSelect { get => Select.Active; set => Select.Active = value; }

    /// <summary>Only monsters have an order.</summary>
    public void SetData(BHero? hero, uint actionOrder)
    {
        // Anything but a monster with its table row is ignored, and the slot keeps its former
        // monster, number and visibility. To clear a slot, call Empty instead.
        if (hero is not { dataType: BHero.DataType.Monster, xmlMonster: { } row })
            return;
        Object.Active = Content.Active = true;
        Hero = hero;
        SetActionOrder(actionOrder);
        HeroIcon.Load(row.IconPath());
        DragIcon.Load(row.IconPath());
        Rank.Show(IconHeroRankAtlas[HeroOtherExtensions.GetIconRankName((int)row.Rare)]);
        // Takes the sprite from Rank, so it has to follow the line that sets it.
        DragRank.Show(Rank.Sprite);
    }

    public void SetActionOrder(uint actionOrder) => (ActionOrder, Action.Content) = (actionOrder, $"{actionOrder}");

    /// <param name="hideAll">False leaves the empty frame.</param>
    public void Empty(bool hideAll)
    {
        // ActionOrder and its text keep their old values here, so check Hero before relying on the
        // number.
        Hero = null;
        HeroIcon.Sprite = Rank.Sprite = null;
        Object.Active = !hideAll;
        Content.Active = IsSelect = false;
    }

    /// <summary>
    /// Besides hiding the copy, returns it to the local origin, so that the next drag does not
    /// start where the last one ended.
    /// </summary>
    public void ResetDragIcon() => (DragObj.Active, DragObj.LocalPosition) = (false, default);

    public void OnClick() => OnClickEditActionObj?.Invoke(this);

    protected override void OnCreated()
    {
        UGUIExtEvent.onDrag += (hub, begins, position) => OnDrag?.Invoke(this, hub, begins, position);
        UGUIExtEvent.onDraging += (hub, position) => OnDraging?.Invoke(this, DragObj, hub, position);
        UGUIExtEvent.onClick += _ => OnClick();
    }
}

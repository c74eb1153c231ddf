using System.Numerics;

namespace Vyr.Engine;

/// <summary>Shows which part of a scroll view's content is seen, and lets the user pull it. Gone while all of it fits.</summary>
public sealed class ScrollBar : Control
{
    private const float SmallestKnob = 36;

    private CanvasGroup? _group;

    /// <summary>The view that it belongs to: the nearest above, or one that the layout names.</summary>
    public ScrollView? View { get; set; }

    public bool IsHorizontal { get; set; }

    [Wired]
    public Box? Knob { get; set; }

    protected override PointerKind Takes => base.Takes | PointerKind.Dragging;

    protected override void OnCreated()
    {
        View ??= Object.GetAbove<ScrollView>();
        // Above what moves, even if that was made later.
        Object.SetLastSibling();
        _group = Object.GetOrAdd<CanvasGroup>();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!View.Alive() || !Knob.Alive())
            return;
        var (hidden, length) = (Along(View.Hidden), Length);
        _group!.Alpha = hidden > 0.5f ? 1 : 0;
        _group.BlocksPointer = hidden > 0.5f;
        if (hidden <= 0.5f || length <= 0)
            return;
        var knob = MathF.Min(MathF.Max(length * length / (length + hidden), SmallestKnob), length);
        var way = (length - knob) / length;
        var start = way * Math.Clamp(Along(View.Offset) / hidden, 0, 1);
        var end = start + knob / length;
        (Knob.AnchorMin, Knob.AnchorMax) = IsHorizontal
            ? (Knob.AnchorMin with { X = start }, Knob.AnchorMax with { X = end })
            : (Knob.AnchorMin with { Y = 1 - end }, Knob.AnchorMax with { Y = 1 - start });
    }

    protected override void OnPointer(PointerEvent e)
    {
        if (e.Kind is not (PointerKind.Down or PointerKind.Drag) || !View.Alive() || !Knob.Alive())
            return;
        var knob = Along(Knob.Size);
        var way = Length - knob;
        if (way <= 0)
            return;
        var place = Pointer.PlaceOn(Object, e.Position) - Box.Rect.Min;
        var along = IsHorizontal ? place.X : Length - place.Y;
        var offset = Math.Clamp((along - knob / 2) / way, 0, 1) * Along(View.Hidden);
        View.Offset = IsHorizontal ? View.Offset with { X = offset } : View.Offset with { Y = offset };
    }

    private float Length => Along(Box.Size);

    private float Along(Vector2 value) => IsHorizontal ? value.X : value.Y;
}

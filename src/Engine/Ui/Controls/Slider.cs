using System.Numerics;

namespace Vyr.Engine;

/// <summary>Shows a value as the length of a bar, and lets the user pull it unless <see cref="IsReadOnly"/> is set.</summary>
public sealed class Slider : Control
{
    private float _value;
    private float _min;
    private float _max = 1;
    private float _step;
    private SliderDirection _direction;

    /// <summary>Called with the new value whenever it has changed.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Called when the user lets go, for what is too much to do at every step.</summary>
    public Action<float>? Released { get; set; }

    public float Min
    {
        get => _min;
        set => SetRange(ref _min, value);
    }

    public float Max
    {
        get => _max;
        set => SetRange(ref _max, value);
    }

    /// <summary>The distance of the values that it can take, counted from the smallest; 0 for all values.</summary>
    public float Step
    {
        get => _step;
        set => SetRange(ref _step, value);
    }

    public float Value
    {
        get
        {
            // Kept as it was set, since a layout may give the ends of the range after it.
            var value = _step > 0 ? _min + MathF.Round((_value - _min) / _step) * _step : _value;
            return Math.Clamp(value, MathF.Min(_min, _max), MathF.Max(_min, _max));
        }
        set => Set(value, raises: true);
    }

    /// <summary>Where the value lies between the smallest and the largest, from 0 to 1.</summary>
    public float Share
    {
        get => _max == _min ? 0 : Math.Clamp((Value - _min) / (_max - _min), 0, 1);
        set => Value = _min + value * (_max - _min);
    }

    public SliderDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            Show();
        }
    }

    /// <summary>Makes it a bar that only shows: the pointer goes through to what lies behind.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>What grows with the value: an image that fills grows by its amount, anything else by its size.</summary>
    [Wired]
    public Box? Fill { get; set; }

    /// <summary>What is pulled. It should have no anchors of its own along the way.</summary>
    [Wired]
    public Box? Knob { get; set; }

    protected override PointerKind Takes => IsReadOnly ? PointerKind.None : base.Takes | PointerKind.Dragging;

    private bool IsUpright => _direction is SliderDirection.Up or SliderDirection.Down;

    private bool IsBackward => _direction is SliderDirection.Left or SliderDirection.Down;

    /// <summary>Sets the value without a word to anyone.</summary>
    public void SetSilently(float value) => Set(value, raises: false);

    protected override void OnCreated() => Show();

    protected override void OnPointer(PointerEvent e)
    {
        if (e.Kind is PointerKind.Down or PointerKind.Drag)
            Follow(e.Position);
        else if (e.Kind == PointerKind.Up)
            Guard.Raise(this, Released, Value);
    }

    private void Follow(Vector2 pointer)
    {
        // The knob's way is the part of the bar in which its anchors run: that of its own parent.
        var way = Knob?.Object.Parent?.Box ?? Object.Box!;
        var place = Pointer.PlaceOn(way.Object, pointer);
        var share = (place - way.Rect.Min) / way.Rect.Size;
        var along = IsUpright ? share.Y : share.X;
        Share = Math.Clamp(IsBackward ? 1 - along : along, 0, 1);
    }

    private void SetRange(ref float field, float value)
    {
        field = value;
        Show();
    }

    private void Set(float value, bool raises)
    {
        if (float.IsNaN(value))
            return;
        var before = Value;
        _value = value;
        if (before == Value)
            return;
        Show();
        if (raises)
            Guard.Raise(this, Changed, Value);
    }

    private void Show()
    {
        var share = Share;
        if (Fill.Alive())
        {
            if (Fill.Get<Image>() is { FillDirection: not FillDirection.None } image)
                image.FillAmount = share;
            else
                (Fill.AnchorMin, Fill.AnchorMax) = IsBackward ? (Along(1 - share, Fill.AnchorMin), Along(1, Fill.AnchorMax)) : (Along(0, Fill.AnchorMin), Along(share, Fill.AnchorMax));
        }

        if (Knob.Alive())
        {
            var at = IsBackward ? 1 - share : share;
            (Knob.AnchorMin, Knob.AnchorMax) = (Along(at, Knob.AnchorMin), Along(at, Knob.AnchorMax));
        }
    }

    private Vector2 Along(float share, Vector2 anchor) => IsUpright ? anchor with { Y = share } : anchor with { X = share };
}

using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Moves its content by finger and wheel. Pulled past an end, the content follows and comes back, which windows use to
/// ask for more. Give the object a <see cref="Mask"/> too, so that the content shows only inside.
/// </summary>
public sealed class ScrollView : Component, IPointerReceiver
{
    private readonly ScrollMotion _across = new();
    private readonly ScrollMotion _down = new();
    private Box? _content;
    private Vector2 _shownOffset;
    private bool _isReady;
    private bool _isVertical = true;
    private bool _isHorizontal;
    private bool _madeContent;

    /// <summary>Called whenever the content has moved.</summary>
    public Action? Scrolled { get; set; }

    public bool IsVertical
    {
        get => _isVertical;
        set => Turn(ref _isVertical, value);
    }

    public bool IsHorizontal
    {
        get => _isHorizontal;
        set => Turn(ref _isHorizontal, value);
    }

    /// <summary>How far a notch of the wheel moves the content.</summary>
    public float WheelStep { get; set; } = 110;

    /// <summary>Whether the wheel pulls past an end as a finger does; long texts are read better without.</summary>
    public bool WheelOvershoots { get; set; } = true;

    /// <summary>Lets the content rest only at multiples of this size, for pages; 0 for anywhere.</summary>
    public Vector2 PageSize
    {
        get => new(_across.PageSize, _down.PageSize);
        set => (_across.PageSize, _down.PageSize) = (value.X, value.Y);
    }

    /// <summary>
    /// What moves: the object named "Content", or else the first below. A row, column, grid or text
    /// there gets the size it needs.
    /// </summary>
    [Wired]
    public Box? Content
    {
        get => _content;
        set
        {
            _content = value;
            if (_isReady)
                Hold();
        }
    }

    /// <summary>How far the content has moved from its beginning: to the left, and up.</summary>
    public Vector2 Offset
    {
        get => new(_across.Offset, _down.Offset);
        set
        {
            Measure();
            _across.JumpTo(value.X);
            _down.JumpTo(value.Y);
            Place();
        }
    }

    /// <summary>The part of the content that does not fit into the view.</summary>
    public Vector2 Hidden
    {
        get
        {
            Measure();
            return new Vector2(_across.Hidden, _down.Hidden);
        }
    }

    /// <summary>1 at the top, 0 at the bottom. Pulled past the ends, it leaves them by shares of the view's height.</summary>
    public float VerticalPosition
    {
        get
        {
            Measure();
            return 1 - _down.Share;
        }
        set => Offset = Offset with { Y = (1 - value) * Hidden.Y };
    }

    /// <summary>0 at the left, 1 at the right. Pulled past the ends, it leaves them by shares of the view's width.</summary>
    public float HorizontalPosition
    {
        get
        {
            Measure();
            return _across.Share;
        }
        set => Offset = Offset with { X = value * Hidden.X };
    }

    PointerKind IPointerReceiver.Takes => PointerKind.Dragging | PointerKind.Scroll;

    /// <summary>Moves the content there in a moment.</summary>
    public void GlideTo(Vector2 offset)
    {
        Measure();
        _across.GlideTo(offset.X);
        _down.GlideTo(offset.Y);
    }

    /// <summary>Takes drags and the wheel; other controls may hand theirs on.</summary>
    public void OnPointer(PointerEvent e)
    {
        Measure();
        if (IsHorizontal)
            Move(_across, e, -e.Movement.X, IsVertical ? e.Notches.X : e.Notches.X - e.Notches.Y);
        if (IsVertical)
            Move(_down, e, e.Movement.Y, -e.Notches.Y);
        Place();
    }

    protected override void OnCreated()
    {
        if (_content == null)
        {
            var child = Object.Children.FirstOrDefault(child => child.Box != null && child.Get<ScrollBar>() == null);
            _content = child?.Box ?? new SceneObject("Content", Object).Add<Box>();
            _madeContent = child == null;
            if (_madeContent)
                _content.Object.SetFirstSibling();
        }

        _isReady = true;
        Hold();
    }

    protected override void OnEnabled() => Loop.Layout += Lay;

    protected override void OnDisabled()
    {
        Loop.Layout -= Lay;
        // The end of a drag is not told to what is hidden.
        _across.EndDrag();
        _down.EndDrag();
    }

    protected override void OnUpdate()
    {
        // A finger put on a moving list stops it, whatever it touches there.
        if (Pointer.WasPressed && IsBelow(Pointer.Hit))
        {
            _across.Stop();
            _down.Stop();
        }

        Measure();
        _across.Step(Clock.UnscaledDelta);
        _down.Step(Clock.UnscaledDelta);
        Place();
    }

    private void Move(ScrollMotion motion, PointerEvent e, float movement, float notches)
    {
        switch (e.Kind)
        {
            case PointerKind.BeginDrag:
                motion.BeginDrag();
                break;
            case PointerKind.Drag:
                motion.Drag(movement);
                break;
            case PointerKind.EndDrag:
                motion.EndDrag();
                break;
            case PointerKind.Scroll when notches != 0:
                motion.Turn(notches * WheelStep, WheelOvershoots);
                break;
        }
    }

    private void Turn(ref bool way, bool value)
    {
        way = value;
        if (_isReady)
            Hold();
    }

    private void Lay()
    {
        Measure();
        Place();
    }

    private bool IsBelow(SceneObject? target)
    {
        for (; target != null; target = target.Parent)
        {
            if (target == Object)
                return true;
        }

        return false;
    }

    /// <summary>Pins the content's beginning to the view's, so that it grows towards the end.</summary>
    private void Hold()
    {
        if (_content is not { } content)
            return;
        // Content of its own fills the view, but for the ways in which it grows.
        if (_madeContent)
            content.Fill();
        var size = content.Size;
        if (IsHorizontal)
        {
            content.AnchorMin = content.AnchorMin with { X = 0 };
            content.AnchorMax = content.AnchorMax with { X = 0 };
            content.Pivot = content.Pivot with { X = 0 };
        }

        if (IsVertical)
        {
            content.AnchorMin = content.AnchorMin with { Y = 1 };
            content.AnchorMax = content.AnchorMax with { Y = 1 };
            content.Pivot = content.Pivot with { Y = 1 };
        }

        content.Size = size;
        if (content.Get<IPreferredSize>() != null && content.Get<Fit>() == null)
        {
            var fit = content.Object.Add<Fit>();
            (fit.Width, fit.Height) = (IsHorizontal, IsVertical);
        }

        Place();
    }

    private void Measure()
    {
        if (!_content.Alive())
            return;
        var (seen, all) = (Box.Size, _content.Size);
        (_across.Seen, _down.Seen) = (seen.X, seen.Y);
        (_across.Hidden, _down.Hidden) = (MathF.Max(all.X - seen.X, 0), MathF.Max(all.Y - seen.Y, 0));
    }

    private void Place()
    {
        if (!_content.Alive())
            return;
        var place = _content.AnchoredPosition;
        _content.AnchoredPosition = new Vector2(IsHorizontal ? -_across.Offset : place.X, IsVertical ? _down.Offset : place.Y);
        if (_shownOffset == Offset)
            return;
        _shownOffset = Offset;
        Guard.Raise(this, Scrolled);
    }
}

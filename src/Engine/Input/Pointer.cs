using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// The mouse or the finger, and the one place that decides who gets its events. On release the order is up, click, drop,
/// end of drag. A drag takes the press away from an object that does not itself take the drag, so that pulling a list
/// clicks none of its buttons; where both belong to one object, the click comes also after a drag that ends on it.
/// </summary>
public static class Pointer
{
    /// <summary>How far the pointer moves, in design units, before a press becomes a drag.</summary>
    public const float DragThreshold = 8;

    /// <summary>Seconds within which two clicks at one place are a double click.</summary>
    public const float DoubleClickTime = 0.35f;

    /// <summary>The same for a click on what has just filled the screen, which takes longer to make out.</summary>
    private const float NewViewTime = 0.5f;

    private static readonly List<SceneObject> Hovered = [];
    private static readonly List<SceneObject> Above = [];
    private static bool _isOver;
    private static (int Structure, int Places, Vector2 Position) _seen;
    private static SceneObject? _pressed;
    private static SceneObject? _clicked;
    private static SceneObject? _dragged;
    private static bool _isDragging;
    private static Vector2 _dragSeen;
    private static double _frameTime;
    private static double _pressTime;
    private static (SceneObject Target, Vector2 Position, double Until, bool IsRepeated)? _lastClick;

    /// <summary>In design units.</summary>
    public static Vector2 Position { get; private set; }

    /// <summary>Where the pointer went down last.</summary>
    public static Vector2 PressPosition { get; private set; }

    public static bool IsDown { get; private set; }

    /// <summary>
    /// How many real seconds the last press has lasted at least. Presses and releases are heard of once a frame, and a slow
    /// frame must not make a quick one long.
    /// </summary>
    public static double HeldTime { get; private set; }

    /// <summary>The notches that the wheel has turned in this frame, whatever lies under the pointer.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>Whether the pointer went down in this frame, anywhere.</summary>
    public static bool WasPressed { get; private set; }

    /// <summary>Whether the pointer went up in this frame, anywhere.</summary>
    public static bool WasReleased { get; private set; }

    /// <summary>While a click is handed out: whether it is the second of a double click, on the same object as the first.</summary>
    public static bool IsRepeatedClick { get; private set; }

    /// <summary>While a click is handed out: whether it follows another so quickly that it was meant for what that one has taken away.</summary>
    public static bool IsStrayClick { get; private set; }

    /// <summary>The object under the pointer.</summary>
    public static SceneObject? Hit { get; private set; }

    /// <summary>The object that the user chose last, such as a text field that is being written in.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>What the pointer would be over at a point of the screen.</summary>
    public static SceneObject? HitAt(Vector2 point) => PointerHit.Find(point);

    /// <summary>Where a point of the screen lies in the space of a flat object; far off where it can't be seen.</summary>
    public static Vector2 PlaceOn(SceneObject target, Vector2 point) =>
        PointerRay.To(target, point).PlaceOn(target) ?? new Vector2(float.MinValue);

    /// <summary>Where a point of a flat object appears on the screen.</summary>
    public static Vector2 ToScreen(SceneObject target, Vector2 place)
    {
        var at = Vector3.Transform(new Vector3(place, 0), target.World);
        if (PointerRay.CameraOf(target) is { } camera)
            at = camera.ToScreen(at);
        return new Vector2(at.X, at.Y);
    }

    /// <summary>The part of the screen that a part of a flat object fills.</summary>
    public static Rect ToScreen(SceneObject target, Rect area)
    {
        var (a, b) = (ToScreen(target, area.Min), ToScreen(target, area.Max));
        return new Rect(Vector2.Min(a, b), Vector2.Abs(b - a));
    }

    /// <summary>Whether a click at the place would follow the last one so quickly that both belong together.</summary>
    public static bool AwaitsSecondClick(Vector2 place) =>
        _lastClick is { } last && Clock.UnscaledTime <= last.Until && Vector2.Distance(place, last.Position) < DragThreshold;

    /// <summary>
    /// Something else fills the screen now, perhaps long after the click that has called it. Who clicks there again still
    /// means what has gone.
    /// </summary>
    /// <param name="time">For how many seconds; more where such a click would cost something.</param>
    public static void ChangeView(float time = NewViewTime)
    {
        if (_lastClick is { } last)
            _lastClick = last with { Until = Clock.UnscaledTime + time };
    }

    /// <summary>Selects an object, or none; the one before is told first.</summary>
    public static void Select(SceneObject? target)
    {
        var before = Selected.OrNone();
        if (before == target)
            return;
        Selected = target;
        Send(before, PointerKind.Deselect);
        Send(target, PointerKind.Select);
    }

    internal static void BeginFrame()
    {
        (WasPressed, WasReleased, Wheel) = (false, false, default);
        // What comes later in the frame may take its time, and the release may have come meanwhile.
        _frameTime = Clock.RealTime;
    }

    internal static void Move(Vector2 pixel)
    {
        _isOver = true;
        Position = Screen.FromPixel(pixel);
    }

    internal static void Press()
    {
        FindHit(anew: true);
        (IsDown, WasPressed) = (true, true);
        (_pressTime, HeldTime) = (_frameTime, 0);
        PressPosition = _dragSeen = Position;
        _pressed = Nearest(Hit, PointerKind.Press);
        _clicked = Nearest(Hit, PointerKind.Click);
        _dragged = Nearest(Hit, PointerKind.Dragging);
        Select(Nearest(Hit, PointerKind.Selection));
        Send(_pressed, PointerKind.Down);
    }

    internal static void Release()
    {
        if (!IsDown)
            return;
        FindHit(anew: true);
        Drag();
        (IsDown, WasReleased) = (false, true);
        Send(_pressed, PointerKind.Up);
        if (_clicked.Alive() && Nearest(Hit, PointerKind.Click) == _clicked)
            Click(_clicked);
        if (_isDragging)
        {
            Send(Nearest(Hit, PointerKind.Drop), PointerKind.Drop);
            _isDragging = false;
            Send(_dragged, PointerKind.EndDrag);
        }

        (_pressed, _clicked, _dragged) = (null, null, null);
    }

    internal static void Scroll(Vector2 notches)
    {
        Wheel += notches;
        FindHit(anew: true);
        Send(Nearest(Hit, PointerKind.Scroll), PointerKind.Scroll, notches: notches);
    }

    internal static void EndFrame()
    {
        FindHit();
        Drag();
        if (IsDown)
            HeldTime = _frameTime - _pressTime;
    }

    internal static void Reset()
    {
        BeginFrame();
        Hovered.Clear();
        _isOver = IsDown = _isDragging = false;
        _seen = default;
        _lastClick = null;
        Position = PressPosition = default;
        Hit = Selected = _pressed = _clicked = _dragged = null;
    }

    private static void Click(SceneObject target)
    {
        var follows = AwaitsSecondClick(Position);
        IsStrayClick = follows && _lastClick?.Target != target;
        IsRepeatedClick = follows && _lastClick is { IsRepeated: false } first && first.Target == target;
        // A stray click counts for nothing, or who goes on clicking would never get through.
        if (!IsStrayClick)
            _lastClick = (target, Position, Clock.UnscaledTime + DoubleClickTime, IsRepeatedClick);
        EngineLog.Info($"{target} is clicked.");
        Send(target, PointerKind.BeforeClick);
        Send(target, PointerKind.Click);
        IsRepeatedClick = IsStrayClick = false;
    }

    private static void Drag()
    {
        if (!IsDown || !_dragged.Alive() || Position == _dragSeen)
            return;
        if (!_isDragging)
        {
            if (Vector2.Distance(Position, PressPosition) < DragThreshold)
                return;
            _isDragging = true;
            if (_clicked != _dragged)
                _clicked = null;
            if (_pressed != _dragged)
            {
                var pressed = _pressed;
                _pressed = null;
                Send(pressed, PointerKind.Up);
            }

            Send(_dragged, PointerKind.BeginDrag);
        }

        var movement = Position - _dragSeen;
        _dragSeen = Position;
        Send(_dragged, PointerKind.Drag, movement);
    }

    /// <summary>
    /// Looks what is under the pointer and sends exits and enters. Between presses it is enough to look when something
    /// moved; but what can be hit also depends on switches and cameras, which nobody counts.
    /// </summary>
    private static void FindHit(bool anew = false)
    {
        var now = (Changes.Structure, Changes.Places, Position);
        if (!_isOver || (now == _seen && !anew))
            return;
        _seen = now;
        Hit = PointerHit.Find(Position);

        Above.Clear();
        for (var at = Hit; at != null; at = at.Parent)
            Above.Add(at);
        for (var i = 0; i < Hovered.Count; i++)
        {
            if (!Above.Contains(Hovered[i]))
                Send(Hovered[i], PointerKind.Exit);
        }

        foreach (var target in Above)
        {
            if (!Hovered.Contains(target))
                Send(target, PointerKind.Enter);
        }

        Hovered.Clear();
        Hovered.AddRange(Above);
    }

    /// <summary>The nearest object, from the given one upwards, that takes any of the kinds.</summary>
    public static SceneObject? Nearest(SceneObject? from, PointerKind kinds)
    {
        for (var at = from.OrNone(); at != null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is IPointerReceiver receiver && component.IsRunning && (receiver.Takes & kinds) != 0)
                    return at;
            }
        }

        return null;
    }

    private static void Send(SceneObject? target, PointerKind kind, Vector2 movement = default, Vector2 notches = default)
    {
        if (!target.Alive())
            return;
        PointerEvent? e = null;
        // Receivers may remove themselves or others.
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not IPointerReceiver receiver || !component.IsRunning || (receiver.Takes & kind) == 0)
                continue;
            e ??= new PointerEvent
            {
                Kind = kind,
                Position = Position,
                PressPosition = PressPosition,
                Movement = movement,
                Notches = notches,
                Hit = Hit,
                Dragged = _isDragging ? _dragged : null,
            };
            try
            {
                receiver.OnPointer(e);
            }
            catch (Exception error)
            {
                Guard.Report(component, error);
            }
        }
    }
}

using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// A component that the pointer uses. It shows its state through tints, sprites and size; the tint goes for its object
/// and everything below, but not for other controls there.
/// </summary>
public abstract class Control : Component, IPointerReceiver
{
    // Seconds in which the size has gone most of its way.
    private const float ScaleTime = 0.04f;

    private static readonly GraphicEffect Faded = new() { Grey = 0.8f, Flash = new Color(0.9f, 0.86f, 0.8f, 0.45f) };

    private ControlState _shownState;
    private Sprite? _shownSprite;
    private bool _isOver;
    private bool _isPressed;
    private Vector3 _restScale;
    private float _scale = 1;

    /// <summary>Whether it reacts; when it does not, it still keeps the pointer from what lies behind.</summary>
    public bool IsInteractable { get; set; } = true;

    public Color OverTint { get; set; } = Color.White;

    public Color PressedTint { get; set; } = new(0.82f, 0.82f, 0.82f);

    /// <summary>Shown by the image on the same object in place of its own sprite; never where that has none.</summary>
    public Sprite? OverSprite { get; set; }

    public Sprite? PressedSprite { get; set; }

    /// <summary>Without one, the control and what stands on it fade.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>The size while pressed, as a share of the size at rest.</summary>
    public float PressedScale { get; set; } = 1;

    /// <summary>Whether it reacts, with all groups above taken into account.</summary>
    public bool CanReact => IsInteractable && IsRunning && CanvasGroup.LetsReact(Object);

    /// <summary>Whether a click on its middle would do something: nothing lies on it.</summary>
    public bool IsInReach =>
        CanReact && Pointer.HitAt(Pointer.ToScreen(Object, (new Vector2(0.5f) - Object.Box!.Pivot) * Object.Box.Size))?.GetAbove<Control>() == this;

    /// <summary>Keeps the look of one state, whatever the pointer does. It changes nothing about what the control takes.</summary>
    public ControlState? FixedState { get; set; }

    public ControlState State => FixedState is { } state ? state
        : !IsInteractable || !CanvasGroup.LetsReact(Object) ? ControlState.Disabled
        : _isPressed ? ControlState.Pressed
        : _isOver ? ControlState.Over
        : ControlState.Normal;

    PointerKind IPointerReceiver.Takes => Takes;

    protected virtual PointerKind Takes => PointerKind.Hover | PointerKind.Press | PointerKind.Click;

    void IPointerReceiver.OnPointer(PointerEvent e)
    {
        switch (e.Kind)
        {
            case PointerKind.Enter or PointerKind.Exit:
                _isOver = e.Kind == PointerKind.Enter;
                break;
            case PointerKind.Down or PointerKind.Up:
                _isPressed = e.Kind == PointerKind.Down;
                break;
        }

        // A control that was switched off during a drag still hears of the drag's end.
        if (CanReact || e.Kind is PointerKind.Up or PointerKind.EndDrag or PointerKind.Deselect)
            OnPointer(e);
        ShowState();
    }

    protected virtual void OnPointer(PointerEvent e)
    {
    }

    protected override void OnUpdate()
    {
        ShowState();
        var goal = _shownState == ControlState.Pressed ? PressedScale : 1;
        if (_scale != goal)
            SetScale(MathF.Abs(goal - _scale) < 0.002f ? goal : goal + (_scale - goal) * MathF.Exp(-Clock.UnscaledDelta / ScaleTime));
    }

    protected override void OnDisabled()
    {
        (_isOver, _isPressed) = (false, false);
        if (_scale != 1)
            SetScale(1);
        ShowState();
    }

    private void SetScale(float scale)
    {
        if (_scale == 1)
            _restScale = Object.LocalScale;
        _scale = scale;
        Object.LocalScale = _restScale * scale;
    }

    /// <summary>What the image on the same object shows in place of its own sprite.</summary>
    protected virtual Sprite? SpriteOf(ControlState state) => state switch
    {
        ControlState.Over => OverSprite,
        ControlState.Pressed => PressedSprite,
        ControlState.Disabled => DisabledSprite,
        _ => null,
    };

    private void ShowState()
    {
        var state = State;
        var sprite = SpriteOf(state);
        // A bare touch area has no frame that could sink, whatever its style says.
        if (sprite != null && Get<Image>() is { Sprite: null })
            sprite = null;
        if (sprite != _shownSprite && Get<Image>() is { } image)
            image.StateSprite = sprite;
        _shownSprite = sprite;
        if (state == _shownState)
            return;
        _shownState = state;
        var tint = state switch
        {
            ControlState.Over => OverTint,
            ControlState.Pressed => PressedTint,
            _ => Color.White,
        };
        Paint(Object, tint, state == ControlState.Disabled && sprite == null ? Faded : null);
        OnStateShown(state);
    }

    /// <summary>Runs when the look has changed to that of another state.</summary>
    protected virtual void OnStateShown(ControlState state)
    {
    }

    private static void Paint(SceneObject at, Color tint, GraphicEffect? effect)
    {
        foreach (var component in at.Components)
        {
            if (component is Graphic graphic)
                (graphic.Tint, graphic.StateEffect) = (tint, effect);
        }

        foreach (var child in at.ChildList)
        {
            if (child.Get<Control>() == null)
                Paint(child, tint, effect);
        }
    }
}

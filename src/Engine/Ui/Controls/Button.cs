using System.Numerics;

namespace Vyr.Engine;

/// <summary>Does something when it is clicked: set <see cref="Clicked"/>, or add to it with <c>+=</c>.</summary>
public sealed class Button : Control
{
    private float _sunk;
    private (Color Color, float Outline)? _usualInk;

    /// <summary>Called for every click on any button, before the button's own handlers: for the common click sound.</summary>
    public static Action<Button>? AnyClicked { get; set; }

    public Action? Clicked { get; set; }

    /// <summary>The words of the text named "Caption" below the button.</summary>
    public string Caption
    {
        get => CaptionText?.Content ?? "";
        set
        {
            if (CaptionText != null)
                CaptionText.Content = value;
        }
    }

    /// <summary>How far the caption sinks with a button that is pressed or switched off.</summary>
    public float Depth { get; set; }

    /// <summary>The caption's colour on the sprite of a button that is switched off, without an outline. Otherwise it keeps its own.</summary>
    public Color? DisabledInk { get; set; }

    [Wired("Caption")]
    public Text? CaptionText { get; set; }

    /// <summary>Does what a click by the user does, whether or not the button would react to one.</summary>
    public void Click()
    {
        Guard.Raise(this, AnyClicked, this);
        Guard.Raise(this, Clicked);
    }

    protected override void OnPointer(PointerEvent e)
    {
        // A double click must not answer the question that it has opened, nor press what lay behind a closed one.
        if (e.Kind == PointerKind.Click && !Pointer.IsStrayClick)
            Click();
    }

    protected override void OnStateShown(ControlState state)
    {
        var sunk = state is ControlState.Pressed or ControlState.Disabled ? Depth : 0;
        if (CaptionText.Alive())
            CaptionText.Box.AnchoredPosition += new Vector2(0, _sunk - sunk);
        _sunk = sunk;
        ShowInk(state == ControlState.Disabled && DisabledSprite != null);
    }

    private void ShowInk(bool isOff)
    {
        if (!CaptionText.Alive() || isOff == _usualInk.HasValue || DisabledInk is not { } ink)
            return;
        var usual = _usualInk;
        _usualInk = isOff ? (CaptionText.Color, CaptionText.OutlineWidth) : null;
        (CaptionText.Color, CaptionText.OutlineWidth) = usual ?? (ink, 0);
    }
}

/*
 * Recolours a text as the pointer enters and leaves; presses change nothing.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Colours a text while the pointer is over the button.</summary>
public sealed class ButtonTextChangeColor : ButtonFeedback
{
    [Wired] public Text? Target;

    public Color NormalColor = Color.White;
    public Color HoverColor = Color.White;

    protected override void Enter() => Paint(HoverColor);

    protected override void Leave() => Paint(NormalColor);

    private void Paint(Color color)
    {
        // Without a wired text, the one found here is kept; while none is found, each event
        // searches again.
        Target ??= Object.GetAbove<Text>();
        if (Target != null)
            Target.Color = color;
    }
}

/*
 * Gives the same blended colour to the graphics on its own object.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Colours the graphics of its object.</summary>
public sealed class TweenColor : ValueTweener<TweenColor, Color>
{
    private Graphic[]? mGraphics;

    public TweenColor()
    {
        from = to = Color.White;
    }

    public override Color value
    {
        // The first graphic speaks for the rest; without one this reads black.
        get => Graphics is [var first, ..] ? first.Color : Color.Black;
        set
        {
            foreach (var graphic in Graphics)
                graphic.Color = value;
        }
    }

    /// <summary>
    /// Collected once, at first use, so graphics added later keep their colour.
    /// </summary>
    private Graphic[] Graphics => mGraphics ??= [.. Object.Components.OfType<Graphic>()];

    protected override Color Between(float factor) => Color.Mix(from, to, Math.Clamp(factor, 0, 1));
}

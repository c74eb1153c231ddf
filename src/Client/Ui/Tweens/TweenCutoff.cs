/*
 * Drives the Dissolve value in the effect of the object's Graphic.
 */
using Vyr.Engine;

namespace Vyr.Ui.Tweens;

/// <summary>Eats the graphic of its object away in spots.</summary>
public sealed class TweenCutoff : ValueTweener<TweenCutoff, float>
{
    private Graphic? mGraphic;

    public TweenCutoff()
    {
        to = 1;
    }

    public override float value
    {
        get => Graphic?.Effect?.Dissolve ?? 0;
        set
        {
            // The first write creates a missing effect and later ones reuse it; reading creates
            // none and gives 0.
            if (Graphic is { } graphic)
                (graphic.Effect ??= new GraphicEffect()).Dissolve = value;
        }
    }

    private Graphic? Graphic => mGraphic ??= Get<Graphic>();

    protected override float Between(float factor) => float.Lerp(from, to, Math.Clamp(factor, 0, 1));
}

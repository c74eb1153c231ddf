using Vyr.Engine;

namespace BattleSpace;

/// <summary>Lays a colour over the figure on its object, which keeps its own below; alpha is the strength.</summary>
public sealed class FigureTint : ValueTweener<FigureTint, Color>
{
    private readonly GraphicEffect _effect = new();

    public override Color value
    {
        get => _effect.Flash;
        set
        {
            _effect.Flash = value;
            if (value.A > 0)
                Object.GetOrAdd<CanvasGroup>().Effect = _effect;
            else
                Get<CanvasGroup>()?.Effect = null;
        }
    }

    protected override Color Between(float factor) => Color.Mix(from, to, Math.Clamp(factor, 0, 1));
}

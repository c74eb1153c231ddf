using Vyr.Engine;

namespace BattleSpace;

/// <summary>Colours the figure whose view is on its object.</summary>
public sealed class FigureTint : ValueTweener<FigureTint, Color>
{
    public override Color value
    {
        get => View?.Color ?? Color.White;
        set => View?.Color = value;
    }

    private IBattleCharacterView? View => Get<IBattleCharacterView>() is { IsLoad: true } view ? view : null;

    protected override Color Between(float factor) => Color.Mix(from, to, Math.Clamp(factor, 0, 1));
}

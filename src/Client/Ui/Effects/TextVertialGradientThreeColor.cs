using Vyr.Engine;

namespace UI.Extension;

/// <summary>Shades the text on its object from top to foot while it is enabled: a gradient that code can switch and recolour.</summary>
public sealed class TextVertialGradientThreeColor : Component
{
    public Color colorTop { get; set => Set(ref field, value); } = Color.White;

    public Color colorCenter { get; set => Set(ref field, value); } = new(0.5f, 0.5f, 0.5f);

    public Color colorBottom { get; set => Set(ref field, value); } = Color.Black;

    /// <summary>Darkens the text's own colour instead of standing in its place.</summary>
    public bool MultiplyTextColor { get; set => Set(ref field, value); }

    /// <summary>In bytes, so that white by white is a little less than white.</summary>
    public static Color Multiply(Color a, Color b) => new(Multiply(a.R, b.R), Multiply(a.G, b.G), Multiply(a.B, b.B), Multiply(a.A, b.A));

    protected override void OnEnabled() =>
        Get<Text>()?.Gradient = new TextGradient(colorTop, colorCenter, colorBottom) { ReplacesColor = !MultiplyTextColor };

    protected override void OnDisabled() => Get<Text>()?.Gradient = null;

    private static float Multiply(float a, float b) => (int)(MathF.Round(a * 255) * MathF.Round(b * 255) / 256) / 255f;

    private void Set<T>(ref T member, T value)
    {
        member = value;
        if (IsRunning)
            OnEnabled();
    }
}

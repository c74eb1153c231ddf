using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Ready effects for figures. All figures share one outline: the kind that is asked for first.</summary>
public static class MaterialExtension
{
    private static GraphicEffect? g_OutlineMat;

    public static GraphicEffect OutlineMaterial => Outline(0.6f, 0.8f);

    public static GraphicEffect OutlineDiffuse3 => Outline(1.7f, 1);

    public static GraphicEffect OutlineNorvSimple => Outline(1, 1);

    /// <summary>One for each figure, since each fades its flash by itself.</summary>
    public static GraphicEffect NewFlash() => new() { Flash = Color.White };

    public static bool IsOutline(this GraphicEffect? effect) => effect is { OutlineWidth: > 0 };

    private static GraphicEffect Outline(float width, float alpha) =>
        g_OutlineMat ??= new GraphicEffect { OutlineWidth = width, OutlineColor = Color.Black.WithAlpha(alpha) };
}

using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Ready materials for figures. All figures share one outline: the kind that is asked for first.</summary>
public static class MaterialExtension
{
    private static Material? g_OutlineMat;

    public static Material OutlineMaterial => Outline(0.6f, 0.8f);

    public static Material OutlineDiffuse3 => Outline(1.7f, 1);

    public static Material OutlineNorvSimple => Outline(1, 1);

    /// <summary>One for each figure, since each fades its flash by itself.</summary>
    public static Material NewFlash() => new() { Effect = new() { Flash = Color.White } };

    public static bool IsOutline(this Material? material) => material is { Effect.OutlineWidth: > 0 };

    private static Material Outline(float width, float alpha) =>
        g_OutlineMat ??= new() { Effect = new() { OutlineWidth = width, OutlineColor = Color.Black.WithAlpha(alpha) } };
}

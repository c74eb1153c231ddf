namespace Vyr.Engine;

/// <summary>Covers distant surfaces of the world. Figures, texts and canvases stay clear.</summary>
public static class Fog
{
    public static bool IsOn { get; set; }

    public static Color Color { get; set; } = Color.White;

    /// <summary>How soon it closes: at the distance of 1 / density, two thirds of a surface are gone.</summary>
    public static float Density { get; set; } = 0.01f;

    /// <summary>What is nearer stays clear; distances count from here.</summary>
    public static float Start { get; set; }

    internal static void Reset() => (IsOn, Color, Density, Start) = (false, Color.White, 0.01f, 0);
}

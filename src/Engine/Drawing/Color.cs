using System.Globalization;

namespace Vyr.Engine;

/// <summary>A colour with parts from 0 to 1, alpha not multiplied in.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Mix(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    /// <summary>The colour at a share of the way through several that follow each other at even distances.</summary>
    public static Color Along(ReadOnlySpan<Color> colors, float share)
    {
        if (colors.Length < 2)
            return colors.Length == 0 ? White : colors[0];
        var place = Math.Clamp(share, 0, 1) * (colors.Length - 1);
        var first = Math.Min((int)place, colors.Length - 2);
        return Mix(colors[first], colors[first + 1], place - first);
    }

    /// <summary>Four bytes: red, green, blue, alpha.</summary>
    internal uint Pack() => Part(R) | (Part(G) << 8) | (Part(B) << 16) | (Part(A) << 24);

    /// <summary>"#RRGGBB", without its alpha.</summary>
    public string ToCode() => $"#{Part(R):X2}{Part(G):X2}{Part(B):X2}";

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the "#".</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = White;
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        if (digits.Length == 6)
            value = (value << 8) | 0xFF;
        color = new Color((value >> 24) / 255f, ((value >> 16) & 0xFF) / 255f, ((value >> 8) & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; write #RRGGBB or #RRGGBBAA.");

    private static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}

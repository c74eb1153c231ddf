using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Colours as one number, as bytes, and by hue.</summary>
public static class Colors
{
    /// <summary>Alpha, red, green and blue, a byte each, from the highest to the lowest.</summary>
    public static uint ToUInt32(this Color color) => Pack(color.A) << 24 | Pack(color.R) << 16 | Pack(color.G) << 8 | Pack(color.B);

    public static Color FromUInt32(uint argbCode) =>
        NewColor((byte)(argbCode >> 16), (byte)(argbCode >> 8), (byte)argbCode, (byte)(argbCode >> 24));

    public static Color NewColor(byte r, byte g, byte b, byte a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <param name="h">The hue in degrees, from 0 to below 360.</param>
    public static Color NewColor(float h, float s, float v, float a)
    {
        if (s == 0)
            return new Color(v, v, v);
        var sector = MathF.Floor(h / 60);
        var f = (h / 60) - sector;
        var (p, q, t) = (v * (1 - s), v * (1 - (f * s)), v * (1 - ((1 - f) * s)));
        return sector switch
        {
            0 => new Color(v, t, p, a),
            1 => new Color(q, v, p, a),
            2 => new Color(p, v, t, a),
            3 => new Color(p, q, v, a),
            4 => new Color(t, p, v, a),
            _ => new Color(v, p, q, a),
        };
    }

    private static uint Pack(float part) => (uint)(Math.Clamp(part, 0, 1) * 255);
}

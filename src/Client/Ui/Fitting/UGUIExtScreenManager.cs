using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>
/// How much room windows have: the whole screen in design units, and the part of it that layouts may use on very wide or
/// very tall screens.
/// </summary>
public static class UGUIExtScreenManager
{
    private const float MaxWidth = 1500;
    private const float MaxHeight = 960;

    public static Vector2 fullSize => FullSizeOf(Screen.Pixels);

    public static Vector2 limitSize => LimitOf(fullSize);

    public static Vector2 LimitOf(Vector2 full) => new(MathF.Min(full.X, MaxWidth), MathF.Min(full.Y, MaxHeight));

    public static Vector2 FullSizeOf(Vector2 pixels)
    {
        var width = Even(pixels.X * Screen.Reference.Y / pixels.Y);
        return width < Screen.Reference.X
            ? new Vector2(Screen.Reference.X, Even(pixels.Y * Screen.Reference.X / pixels.X))
            : new Vector2(width, Screen.Reference.Y);
    }

    /// <summary>The next whole number whose half is whole as well, so that centred panels stay sharp.</summary>
    private static float Even(float length) => 2 * MathF.Ceiling(MathF.Ceiling(length) / 2);
}

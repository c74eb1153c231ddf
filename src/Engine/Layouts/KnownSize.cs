using System.Globalization;

namespace Vyr.Engine;

/// <summary>How large a box is as far as its layout alone tells: nothing where its content, or who copies it, decides.</summary>
internal readonly record struct KnownSize(float? X, float? Y)
{
    /// <summary>What has no size of its own fills at most the screen.</summary>
    public static KnownSize Screen { get; } = new(Engine.Screen.Reference.X, Engine.Screen.Reference.Y);

    public static KnownSize Of(LayoutPlace? place, KnownSize holder)
    {
        if (place == null)
            return default;
        var (share, length) = (place.AnchorMax - place.AnchorMin, place.SizeDelta);
        return new KnownSize(
            place.Natural.Width == null ? Measure(share.X, length.X, holder.X) : null,
            place.Natural.Height == null ? Measure(share.Y, length.Y, holder.Y) : null);
    }

    private static float? Measure(float share, float length, float? holder) => share == 0 ? length : holder * share + length;

    /// <summary>As layouts write it: "*" is the size that the content would like.</summary>
    public override string ToString() => $"{Write(X)} x {Write(Y)}";

    private static string Write(float? length) => length?.ToString("0.#", CultureInfo.InvariantCulture) ?? "*";
}

using System.Numerics;

namespace Vyr.Engine;

/// <summary>Tells whether a box of a layout has a size and a place with which it can be of use.</summary>
internal static class BoxRoom
{
    /// <summary>Hardly a screen is longer. Whoever means to cover them all writes a round number, or covers them in height too.</summary>
    private const float LongestScreen = 2000, RoundLength = 100;

    /// <summary>Wide pictures are mostly so many times 64 pixels long, such as 2048 or 2560.</summary>
    private const float PictureStep = 64;

    /// <summary>How far a thing may lie beside what holds it, or beside a mere point.</summary>
    private const float Beside = 300, BesidePoint = 1000, SmallestHolder = 100;

    /// <summary>A pointer hardly hits what is thinner. Small crosses and dots are as wide as they are high.</summary>
    private const float Thin = 10, Wide = 2 * Thin;

    /// <summary>How far it may reach out of its row.</summary>
    private const float BesideRow = 100;

    public static string? FindLack(CompiledObject made, KnownSize size, KnownSize holder)
    {
        if (IsTooLarge(made))
            return $"{size} is larger than any screen.";
        if (IsSqueezed(made, size))
            return $"nobody can see or press {size}.";
        // Code may let a named picture grow out of nothing, and "0 0" is a mere point.
        var isFlat = (size.X == 0) != (size.Y == 0) && (IsRead(made) || (made.Label == null && made.Find(typeof(Image)) != null));
        // A style may bring a part that not every control has room for.
        return (isFlat || size.X < 0 || size.Y < 0) && !StyleSheet.Holds(made.Source) ? $"that leaves {size} of {holder}." : null;
    }

    public static string? FindGap(CompiledObject made, KnownSize size, KnownSize holder)
    {
        if (made.Parent == null)
            return null;
        var place = made.Place!;
        if (!place.StandsFree && made.Parent.Find(typeof(Arranger)) != null)
            return size.X - holder.X > BesideRow || size.Y - holder.Y > BesideRow ? $"{size} is too large for its row, which is {holder}." : null;
        var corner = place.Position - place.Pivot * place.SizeDelta;
        var gap = MathF.Max(
            FindGap(place.AnchorMin.X, place.AnchorMax.X, corner.X, size.X, holder.X, made),
            FindGap(place.AnchorMin.Y, place.AnchorMax.Y, corner.Y, size.Y, holder.Y, made));
        // Tweens may move it in from outside. Code may too, which knows it by its name, and what it moves waits beside the screen.
        var isMoved = made.Components.Exists(component => component.Source != made.Source)
            || (made.Label != null && holder.X >= Screen.Reference.X && holder.Y >= Screen.Reference.Y);
        return gap > (isMoved ? BesidePoint : 0) ? FormattableString.Invariant($"its {size} reach {gap:0} beyond what holds it, which is {holder}.") : null;
    }

    private static float FindGap(float from, float to, float move, float? size, float? holder, CompiledObject made)
    {
        // What spans its holder may reach far beyond it on purpose, but for texts.
        if (size is not { } own || holder is not { } room || (from != to && made.Find(typeof(Text)) == null))
            return 0;
        var start = room * from + move;
        // Pictures may shine beyond what holds them.
        var gap = IsRead(made) ? MathF.Max(start + own - room, -start) : MathF.Max(start - room, -start - own);
        return gap > (room < SmallestHolder ? BesidePoint : Beside) ? gap : 0;
    }

    /// <summary>Whether it is a text or a control, which are of no use where nobody sees them.</summary>
    private static bool IsRead(CompiledObject made) => made.Find(typeof(Text)) != null || made.Find(typeof(Control)) != null;

    /// <summary>Whether a control has become a line. One that is meant to be has a colour or a picture of its own, and not that of its style.</summary>
    private static bool IsSqueezed(CompiledObject made, KnownSize size) =>
        (size is { X: > 0 and < Thin, Y: > Wide } || size is { X: > Wide, Y: > 0 and < Thin })
        && Veils.IsPressed(made) && made.Source.Find(nameof(Image.Sprite)) is { } picture && picture.File != made.Source.File && picture.Value != Sprite.Plain.Name;

    private static bool IsTooLarge(CompiledObject made)
    {
        // What spans a share of its holder covers it and more, and what scrolls may be long.
        var length = made.Place!.SizeDelta * (Vector2.One - (made.Place.AnchorMax - made.Place.AnchorMin));
        var (least, most) = (MathF.Min(length.X, length.Y), MathF.Max(length.X, length.Y));
        return most > LongestScreen && most % RoundLength != 0 && most % PictureStep != 0 && (least < Screen.Reference.Y || least > LongestScreen)
            && made.Parent?.Find(typeof(ScrollView)) == null;
    }
}

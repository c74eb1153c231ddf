using System.Globalization;
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Where an element's box stands, read from its attributes <c>at</c>, <c>size</c>, <c>fill</c> and <c>pivot</c>.</summary>
internal sealed record LayoutPlace(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 SizeDelta, Vector2 Position)
{
    private const string Corners = "center, top, bottom, left, right, top-left, top-right, bottom-left, bottom-right";

    /// <summary>The most that the box takes of the width, or height, that its content would like; nothing if it doesn't ask.</summary>
    public (float? Width, float? Height) Natural { get; private init; }

    /// <summary>Whether a row, column or grid leaves the box where it is.</summary>
    public bool StandsFree { get; private init; }

    /// <param name="isArranged">Whether a row, column or grid says where the element stands.</param>
    public static LayoutPlace Read(LayoutElement element, bool isArranged)
    {
        var (at, sizes, fill) = (element["at"], element["size"], element["fill"]);
        if (fill != null && (at ?? sizes) != null)
            throw new FormatException("fill stands alone, without at and size");
        var pivot = element["pivot"] is { } own ? PointOf(own) : (Vector2?)null;
        if (fill != null || (at == null && sizes == null && !isArranged))
            return Filling(LayoutValue.Numbers(fill ?? "0", 4), pivot ?? new Vector2(0.5f));

        var (anchor, move) = At(at ?? "center");
        var parts = (sizes ?? "*").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is not (1 or 2))
            throw new FormatException($"size '{sizes}' is not a width and a height");
        var (width, height) = (Measure(parts[0]), Measure(parts[^1]));

        // A box that takes its size from its content grows away from the side at which it stands.
        var center = pivot ?? new Vector2(width.Natural == null ? 0.5f : anchor.X, height.Natural == null ? 0.5f : anchor.Y);
        var share = new Vector2(width.Share, height.Share);
        var length = new Vector2(width.Length, height.Length);
        var from = anchor - anchor * share;
        return new LayoutPlace(from, from + share, center, length, move + (center - anchor) * length)
        {
            Natural = (width.Natural, height.Natural),
            StandsFree = at != null,
        };
    }

    public void Apply(Box box)
    {
        box.AnchorMin = AnchorMin;
        box.AnchorMax = AnchorMax;
        box.Pivot = Pivot;
        box.SizeDelta = SizeDelta;
        box.AnchoredPosition = Position;
        box.StandsFree = StandsFree;
    }

    /// <param name="margins">Left, right, top, bottom.</param>
    private static LayoutPlace Filling(float[] margins, Vector2 pivot)
    {
        var (min, max) = (new Vector2(margins[0], margins[3]), new Vector2(-margins[1], -margins[2]));
        return new LayoutPlace(Vector2.Zero, Vector2.One, pivot, max - min, min * (Vector2.One - pivot) + max * pivot)
        {
            StandsFree = true,
        };
    }

    /// <summary>A side or corner of the parent, and how far right and up from there the same side of the box lies.</summary>
    private static (Vector2 Anchor, Vector2 Move) At(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is not (1 or 3))
            throw new FormatException($"'{text}' is no place; write one of {Corners}, and how far from there: right and up");
        var move = parts.Length == 1 ? [0, 0] : LayoutValue.Numbers($"{parts[1]} {parts[2]}", 2);
        return (PointOf(parts[0]), new Vector2(move[0], move[1]));
    }

    private static Vector2 PointOf(string name)
    {
        if (name.Contains(' '))
            return LayoutValue.Numbers(name, 2) is var numbers ? new Vector2(numbers[0], numbers[1]) : default;
        var point = new Vector2(0.5f);
        foreach (var word in name.Split('-'))
        {
            point = word switch
            {
                "center" => point,
                "left" => point with { X = 0 },
                "right" => point with { X = 1 },
                "bottom" => point with { Y = 0 },
                "top" => point with { Y = 1 },
                _ => throw new FormatException($"'{name}' is no place; write one of {Corners}"),
            };
        }

        return point;
    }

    /// <summary>
    /// A length, a share of the parent with or without a length ("100%-48"), or "*" for the size that the content would
    /// like, which may have a limit ("*400").
    /// </summary>
    private static (float Share, float Length, float? Natural) Measure(string text)
    {
        if (text == "*")
            return (0, 0, float.PositiveInfinity);
        if (text[0] == '*' && TryRead(text[1..], out var limit))
            return (0, 0, limit);
        var mark = text.IndexOf('%');
        if (TryRead(text[..Math.Max(mark, 0)], out var percent) && TryRead(text[(mark + 1)..], out var length))
            return (percent / 100, length, null);
        throw new FormatException($"'{text}' is no length; write 48, 100%, 100%-48, * or *400");
    }

    private static bool TryRead(string text, out float number)
    {
        number = 0;
        return text.Length == 0 || float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }
}

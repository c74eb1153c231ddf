/*
 * Walks the drawn items in drawing order and returns a sentence for each fault found in a text.
 * Letter areas, boxes and masks are all turned into screen rectangles first, so that they can be
 * compared. Each text is first held against its own box, its masks and the screen, then against
 * the texts drawn before it. Nothing is kept between runs.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Names the texts on the screen that a player can't read: cut off, too large for their place, or written over another.</summary>
public static class TextCheck
{
    /// <summary>Design units that nobody notices.</summary>
    private const float Slack = 3;

    public static List<string> Run()
    {
        var problems = new List<string>();
        var items = Shown();
        var texts = new List<(int Place, Text Text, Rect[] Lines)>();
        foreach (var (place, item) in items.Index())
        {
            if (item.Graphic is not Text { Object.Box: not null } text || text.Object.GetAbove<InputField>() != null)
                continue;
            var lines = text.LetterAreas().Select(line => Pointer.ToScreen(text.Object, line)).ToArray();
            // Only what the masks leave counts for overlaps, while WhyCut gets the unclipped
            // lines, since it looks for what was cut off.
            var seen = lines.Select(line => Clip(line, item.Mask)).Where(line => line is { Width: > 0, Height: > 0 }).ToArray();
            if (seen.Length == 0)
                continue;
            if (WhyCut(text, lines, item.Mask) is { } reason)
                problems.Add($"{Name(text)} {reason}.");
            foreach (var below in texts.Where(below => below.Text.Content != text.Content))
            {
                var shared = below.Lines.SelectMany(other => seen.Select(line => line.Overlap(other))).Where(area => area is { Width: > Slack, Height: > Slack });
                // The slice holds what is drawn between the two texts: for places 2 and 5, items 3
                // and 4. One image there must hold a whole shared area to excuse it.
                if (shared.Any(area => !items[(below.Place + 1)..place].Exists(between => Hides(between, area))))
                    problems.Add($"{Name(text)} overlaps {Name(below.Text)}.");
            }

            texts.Add((place, text, seen));
        }

        return problems;
    }

    /// <summary>What stands on the screen itself, in the order in which it is drawn.</summary>
    private static List<CanvasItem> Shown()
    {
        var list = new DrawList();
        list.Collect(null);
        // A negative entry is the complement of a canvas index, so -1 means canvas 0. Alphas
        // multiply: 0.5 in a group of 0.5 gives 0.25, too faint to count.
        return [.. Enumerable.Range(0, list.Count).Where(i => list[i] < 0).SelectMany(i => CanvasOrder.Canvases[~list[i]].Items)
            .Where(item => item.IsSeen && item.Graphic.Color.A * (item.Group?.TotalAlpha ?? 1) > 0.3f)];
    }

    private static string? WhyCut(Text text, Rect[] lines, Mask? mask)
    {
        var own = Pointer.ToScreen(text.Object, text.Box.Rect);
        if (own is { Width: > 0, Height: > 0 } && Array.Exists(lines, line => !Holds(own, line)))
            return "does not fit into its box";
        // Goes from the innermost mask outwards. Returning null here also skips the check against
        // the screen's edge.
        for (; mask != null; mask = mask.Above)
        {
            // What scrolls or runs through is read a piece at a time.
            if (mask.Get<ScrollView>() != null || text.Box.Size.X > mask.Box.Size.X * 1.5f)
                return null;
            if (mask.IsRunning && Array.Exists(lines, line => !Holds(Pointer.ToScreen(mask.Object, mask.Box.Rect), line)))
                return $"is cut by {mask.Object.Name}";
        }

        var screen = new Rect(-Screen.Size / 2, Screen.Size);
        // A line wholly outside the screen is not reported, only one that the edge divides.
        return Array.Exists(lines, line => !Holds(screen, line) && screen.Overlap(line) is { Width: > 0, Height: > 0 }) ? "is cut by the screen's edge" : null;
    }

    private static bool Hides(CanvasItem item, Rect area) =>
        item.Graphic is Image { Sprite: not null } image && Holds(Clip(Pointer.ToScreen(image.Object, image.Box.Rect), item.Mask), area);

    /// <summary>
    /// A mask that is not running cuts nothing, but those above it still do.
    /// </summary>
    private static Rect Clip(Rect area, Mask? mask) =>
        mask == null ? area : Clip(mask.IsRunning ? area.Overlap(Pointer.ToScreen(mask.Object, mask.Box.Rect)) : area, mask.Above);

    /// <summary>
    /// The larger overshoot per axis decides, negative when inside: 0 to 100 holds -2 to 103, but
    /// not -2 to 104.
    /// </summary>
    private static bool Holds(Rect outer, Rect inner) =>
        Vector2.Max(outer.Min - inner.Min, inner.Max - outer.Max) is { X: <= Slack, Y: <= Slack };

    private static string Name(Text text) =>
        $"'{text.Content[..Math.Min(text.Content.Length, 30)].ReplaceLineEndings(" ")}' ({text.Object.Parent?.Name}/{text.Object.Name})";
}

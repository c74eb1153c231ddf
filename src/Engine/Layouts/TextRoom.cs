using System.Numerics;

namespace Vyr.Engine;

/// <summary>Tells whether a text of a layout can be read in the room that the layout gives it.</summary>
internal static class TextRoom
{
    /// <summary>Design units that nobody notices.</summary>
    private const float Slack = 3;

    /// <summary>Letters may reach out of their box, but not so many times. One that is lower than this is a mere line to stand on.</summary>
    private const float FarMore = 2.5f, Lowest = 10;

    /// <summary>More than any text takes.</summary>
    private const float Endless = 100_000;

    public static string? FindLack(CompiledObject made, KnownSize size)
    {
        // What stands at a mere point writes around it.
        if (made.Find(typeof(Text)) is not { } source || size is { X: 0, Y: 0 })
            return null;
        var place = new SceneObject(made.Name);
        place.Add<Box>().Size = new Vector2(size.X ?? Endless, size.Y ?? Endless);
        var text = (Text)source.AddTo(place);
        if (text.Content == "")
            text.Content = FindCaption(made);
        var lack = FindLack(text, size);
        place.Destroy();
        return lack;
    }

    private static string? FindLack(Text text, KnownSize size)
    {
        // What code will write there is not known, but a box can be too low for any letter.
        if (text is { Content: "", SmallestSize: 0 } && size.Y >= Lowest && text.FontSize > size.Y * FarMore)
            return FormattableString.Invariant($"{size} is too low for letters of {text.FontSize}.");
        var room = text.Box.Rect;
        return text.LetterAreas().Any(line => Vector2.Max(room.Min - line.Min, line.Max - room.Max) is not { X: <= Slack, Y: <= Slack })
            ? $"'{text.Content}' does not fit into {size}."
            : null;
    }

    /// <summary>A control hands its words to a text that it holds.</summary>
    private static string FindCaption(CompiledObject made)
    {
        for (var owner = made.Parent; owner != null; owner = owner.Parent)
        {
            foreach (var control in owner.Components)
            {
                if (control.References.Exists(reference => reference.Targets.Any(target => target.Object == made))
                    && control.ValueOf(nameof(Button.Caption)) is string words)
                    return words;
            }
        }

        return "";
    }
}

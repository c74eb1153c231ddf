using System.Numerics;

namespace Vyr.Engine;

/// <summary>Tells whether the cells of a list or grid have room side by side, and leave each other alone.</summary>
internal static class CellRoom
{
    /// <summary>The share of a cell that may be cut off, for it may have margins, or lie over the next, as cards in a hand do.</summary>
    private const float Margin = 0.1f, Hand = 1 / 3f;

    /// <summary>No line of text is lower.</summary>
    private const float Lowest = 16;

    public static IEnumerable<(LayoutAttribute Place, CompiledObject Owner, string Lack)> Find(CompiledObject made, KnownSize size)
    {
        var list = made.Find(typeof(ListView));
        if ((list ?? made.Find(typeof(Arranger))) is not { } order)
            yield break;
        var gap = order.ValueOf(nameof(Arranger.Spacing)) as Vector2? ?? default;
        CompiledObject[] cells = [.. made.Components.SelectMany(component => component.Values).Select(value => value.Value).OfType<LayoutTemplate>().SelectMany(cell => cell.Roots)];
        // Of a grid's cells, code may make fewer than there are columns.
        var row = list != null ? cells : order.Type == typeof(Grid) ? made.Children.Where(child => child is { IsActive: true, Place.StandsFree: false }) : [];
        if (FindLack(made, order, [.. row], gap, size) is { } lack && (order.Source.Find(nameof(Grid.Columns)) ?? made.Source.Find("size") ?? made.Source.Find("fill")) is { } place)
            yield return (place, made, lack);
        foreach (var cell in cells)
        {
            var room = KnownSize.Of(cell.Place, size);
            if (list != null && room is { X: < Lowest } or { Y: < Lowest } && cell.Source.Find("size") is { } low)
                yield return (low, cell, $"cells of {room} have no room for anything.");
            foreach (var part in cell.Children.Where(part => part is { IsActive: true, Scale: null } && Veils.IsPressed(part)))
            {
                var needs = KnownSize.Of(part.Place, room);
                if (part.Source.Find("size") is { } wide && (needs.X - gap.X > room.X * (1 + Hand) || needs.Y - gap.Y > room.Y * (1 + Hand)))
                    yield return (wide, part, $"{needs} lie over the next cell, for a cell is {room}.");
            }
        }
    }

    private static string? FindLack(CompiledObject made, CompiledComponent order, CompiledObject[] cells, Vector2 gap, KnownSize size)
    {
        var count = Math.Max(order.ValueOf(nameof(Grid.Columns)) as int? ?? 1, 1);
        if (cells.Length == 0 || (order.Type == typeof(Grid) && cells.Length < count))
            return null;
        var cell = KnownSize.Of(cells[0].Place, size);
        var isDown = made.Find(typeof(ScrollView))?.ValueOf(nameof(ScrollView.IsHorizontal)) is not true;
        var (length, room, between) = isDown ? (cell.X, size.X, gap.X) : (cell.Y, size.Y, gap.Y);
        return (count * (length + between)) - between - room > length * Margin ? $"{count} cells of {cell} have no room side by side in {size}." : null;
    }
}

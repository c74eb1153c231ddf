using System.Numerics;

namespace Vyr.Engine;

/// <summary>Tells whether the columns of a list or grid have room side by side.</summary>
internal static class CellRoom
{
    /// <summary>The share of a cell that may be cut off, for cells may have margins.</summary>
    private const float Margin = 0.1f;

    public static (LayoutAttribute Place, string Lack)? Find(CompiledObject made, KnownSize size)
    {
        if (made.Components.Find(component => component.ValueOf(nameof(Grid.Columns)) is > 1) is not { } order || order.Source.Find(nameof(Grid.Columns)) is not { } place)
            return null;
        var count = (int)order.ValueOf(nameof(Grid.Columns))!;
        // A grid may hold fewer cells than it has columns.
        var cell = order.Type == typeof(Grid) ? made.Children.Where(child => child is { IsActive: true, Place.StandsFree: false }).ElementAtOrDefault(count - 1)
            : (order.ValueOf(nameof(ListView.Cell)) as LayoutTemplate)?.Roots.FirstOrDefault();
        var (room, gap) = (KnownSize.Of(cell?.Place, size), order.ValueOf(nameof(Grid.Spacing)) as Vector2? ?? default);
        var isDown = made.Find(typeof(ScrollView))?.ValueOf(nameof(ScrollView.IsVertical)) is not false;
        var (own, all, between) = isDown ? (room.X, size.X, gap.X) : (room.Y, size.Y, gap.Y);
        return (count * (own + between)) - between - all > own * Margin ? (place, $"{count} cells of {room} have no room side by side in {size}.") : null;
    }
}

using System.Numerics;

namespace Vyr.Engine;

/// <summary>Places children in lines from the top left, in cells as large as the largest child.</summary>
public sealed class Grid() : Arranger(TextAlign.TopLeft)
{
    private int _columns;

    /// <summary>Cells in a line; 0 for as many as fit the width.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    protected override Vector2 Measure()
    {
        var (count, cell) = Count();
        if (count == 0)
            return Vector2.Zero;
        var columns = Math.Min(ColumnsFor(cell), count);
        var lines = (count + columns - 1) / columns;
        return new Vector2(columns, lines) * (cell + Spacing) - Spacing;
    }

    protected override void Place(Vector2 start, Vector2 size)
    {
        var (_, cell) = Count();
        var columns = ColumnsFor(cell);
        var index = 0;
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            var corner = new Vector2(index % columns, -(index / columns)) * (cell + Spacing);
            var rest = (cell - child.Box!.Size) / 2;
            Put(child.Box, start + corner + new Vector2(rest.X, -rest.Y));
            index++;
        }
    }

    private (int Count, Vector2 Cell) Count()
    {
        var (count, cell) = (0, Vector2.Zero);
        foreach (var child in Object.ChildList)
        {
            if (!Takes(child))
                continue;
            cell = Vector2.Max(cell, child.Box!.Size);
            count++;
        }

        return (count, cell);
    }

    private int ColumnsFor(Vector2 cell)
    {
        if (_columns > 0)
            return _columns;
        var step = cell.X + Spacing.X;
        var room = Box.Size.X - Padding.X - Padding.Y + Spacing.X;
        // A hair more, so that a row made to measure keeps its last cell.
        return step <= 0 ? 1 : Math.Max(1, (int)(room / step + 0.001f));
    }
}

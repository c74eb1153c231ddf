/*
 * Lays out only the entries in view. Measure turns the source's sizes into row starts, which
 * FindRange searches by scroll offset and Place reads to position a cell, so it must run before
 * both. ShowCells compares the range found with the last one, gives back cells that left and fills
 * those that came. Emptying the list with PutBack before measuring anew makes every visible entry
 * be filled and placed again.
 */
using System.Numerics;

namespace Vyr.Engine;

public sealed partial class ListView
{
    // The entries that have cells: from the first up to, but without, the last.
    private (int From, int To) _range;

    /// <summary>
    /// Holds one more item than there are rows: the last is where a further row would start, so row
    /// r ends at item r + 1 less the spacing.
    /// </summary>
    private float[] _starts = [0];
    private int _count;
    private Vector2 _laidFor;

    private float AlongSpacing => Along(Spacing);

    /// <summary>Entries that stand side by side.</summary>
    private int RowLength { get; set; } = 1;

    /// <summary>Asks for the number and sizes of the entries and gives the content its length.</summary>
    private void Measure()
    {
        _count = Math.Max(_source!.GetNumberOfCells(this), 0);
        // One spacing is added because n cells have only n - 1 gaps: 320 wide with cells of 100
        // and gaps of 10 gives 330 / 110 = 3.
        RowLength = Columns > 0 ? Columns : Math.Max(1, (int)((Across(Box.Size) + Across(Spacing)) / (CellWidth + Across(Spacing))));
        var rows = (_count + RowLength - 1) / RowLength;
        _starts = new float[rows + 1];
        _starts[0] = Padding;
        // The first entry of a row sets the length of the whole row.
        for (var row = 0; row < rows; row++)
            _starts[row + 1] = _starts[row] + _source.GetCellViewSize(this, row * RowLength) + AlongSpacing;
        // With padding 5, spacing 10 and two rows of 100, the starts are 5, 115, 225 and the
        // length is 225 - 10 + 5 = 220.
        var length = rows == 0 ? 0 : _starts[rows] - AlongSpacing + Padding;
        var content = View.Content!;
        content.Size = IsDown ? content.Size with { Y = length } : content.Size with { X = length };
        _laidFor = Box.Size;
    }

    private float CellWidth => MathF.Max(Across(_pool.SizeOf(RequiredCell, View.Content!.Object)), 1);

    /// <summary>Fills cells for the entries that came into view, with those of the entries that left it.</summary>
    private void ShowCells()
    {
        if (_source == null)
            return;
        if (Columns == 0 && _laidFor != Box.Size)
        {
            PutBack(keepFrom: 0, keepTo: 0);
            Measure();
        }

        var (old, now) = (_range, FindRange());
        if (now == old)
            return;
        // Goes before filling, so that the cells given back can serve the new entries.
        PutBack(now.From, now.To);
        _range = now;
        for (var index = now.From; index < now.To; index++)
        {
            if (index < old.From || index >= old.To)
                Fill(index);
        }

        // Scrolling back appends lower indexes after higher ones.
        _shown.Sort(static (a, b) => a.Index.CompareTo(b.Index));
        _pool.Rest();
    }

    private (int From, int To) FindRange()
    {
        var (offset, seen, rows) = (Offset, Along(Box.Size), _starts.Length - 1);
        var row = Array.BinarySearch(_starts, offset);
        // A miss gives the complement of the next larger start, so one less is the row that holds
        // the offset; before the first start it is -1, raised to 0.
        row = Math.Max(row < 0 ? ~row - 1 : row, 0);
        var end = row;
        while (end < rows && _starts[end] < offset + seen)
            end++;
        return (Math.Min(row * RowLength, _count), Math.Min(end * RowLength, _count));
    }

    private void Fill(int index)
    {
        try
        {
            var cell = _source!.GetCellView(this, index);
            Place(cell, index);
            _shown.Add((index, cell));
        }
        catch (Exception error)
        {
            // One entry that can't be shown must not take the others with it.
            Guard.Report(this, error);
        }
    }

    private void Place(SceneObject cell, int index)
    {
        if (cell.Box is not { } box)
            return;
        var row = index / RowLength;
        var length = _starts[row + 1] - AlongSpacing - _starts[row];
        var (min, max, pivot, size, place) = (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta, box.AnchoredPosition);
        if (RowLength > 1 || Columns == 0)
        {
            // The cells of a row stand in the middle together.
            var (width, step) = (CellWidth, CellWidth + Across(Spacing));
            var inRow = CentersRest ? Math.Min(RowLength, _count - row * RowLength) : RowLength;
            // Three cells with step 110 stand at -110, 0 and 110; a centred rest of two at -55 and
            // 55.
            var across = (index % RowLength - (inRow - 1) / 2f) * step;
            if (IsDown)
                (min.X, max.X, pivot.X, size.X, place.X) = (0.5f, 0.5f, 0.5f, width, across);
            else
                (min.Y, max.Y, pivot.Y, size.Y, place.Y) = (0.5f, 0.5f, 0.5f, width, -across);
        }

        if (IsDown)
            (min.Y, max.Y, pivot.Y, size.Y, place.Y) = (1, 1, 1, length, -_starts[row]);
        else
            (min.X, max.X, pivot.X, size.X, place.X) = (0, 0, 0, length, _starts[row]);
        (box.AnchorMin, box.AnchorMax, box.Pivot, box.SizeDelta, box.AnchoredPosition) = (min, max, pivot, size, place);
    }

    /// <summary>Takes back the cells of all entries outside the range.</summary>
    private void PutBack(int keepFrom, int keepTo)
    {
        var kept = 0;
        for (var i = 0; i < _shown.Count; i++)
        {
            if (_shown[i].Index >= keepFrom && _shown[i].Index < keepTo)
                _shown[kept++] = _shown[i];
            else
                _pool.PutBack(_shown[i].Cell);
        }

        _shown.RemoveRange(kept, _shown.Count - kept);
        // Forgets the old range, or ShowCells would take its entries as still filled.
        if (kept == 0)
            _range = default;
    }
}

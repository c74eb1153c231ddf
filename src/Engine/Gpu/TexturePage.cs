using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A texture with room for many pictures, filled in rows of similar height, or for one large picture.</summary>
internal sealed class TexturePage(Texture2D texture) : IDisposable
{
    private readonly List<Row> _rows = [];
    private int _rowsEnd;

    public Texture2D Texture { get; } = texture;

    /// <summary>Counts up when the page is emptied; what was noted before is then no longer there.</summary>
    public int Generation { get; private set; }

    public long LastFrame { get; set; }

    /// <summary>Finds a free place of the size.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        Row? best = null;
        foreach (var row in _rows)
        {
            if (row.Height >= height && row.Height <= height + height / 4 + 4 && row.End + width <= Texture.Width
                && (best == null || row.Height < best.Height))
                best = row;
        }

        if (best == null && _rowsEnd + height <= Texture.Height && width <= Texture.Width)
        {
            best = new Row(_rowsEnd, height);
            _rows.Add(best);
            _rowsEnd += height;
        }

        (x, y) = best == null ? (0, 0) : (best.End, best.Top);
        if (best != null)
            best.End += width;
        return best != null;
    }

    public void Empty()
    {
        _rows.Clear();
        _rowsEnd = 0;
        Generation++;
    }

    public void Dispose()
    {
        Generation++;
        Texture.Dispose();
    }

    private sealed class Row(int top, int height)
    {
        public int Top { get; } = top;

        public int Height { get; } = height;

        public int End { get; set; }
    }
}

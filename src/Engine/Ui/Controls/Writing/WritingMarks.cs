using System.Numerics;

namespace Vyr.Engine;

/// <summary>Draws what a field shows of the writing: the caret, what is selected, a line under what is being put together.</summary>
internal sealed class WritingMarks : Graphic
{
    private const float CaretWidth = 2;

    public WritingMarks()
    {
        IsPointerTarget = false;
    }

    public List<Rect> Selected { get; } = [];

    public List<Rect> Composed { get; } = [];

    /// <summary>The lower end of the caret, if it shows.</summary>
    public Vector2? Caret { get; set; }

    public float CaretHeight { get; set; }

    public Color SelectionColor { get; set; }

    protected internal override void Draw(Painter painter)
    {
        foreach (var area in Selected)
            Fill(painter, area, SelectionColor);
        foreach (var area in Composed)
            Fill(painter, area with { Size = area.Size with { Y = 1.5f } }, Color);
        if (Caret is { } caret)
            Fill(painter, new Rect(painter.Snap(caret), new Vector2(CaretWidth, CaretHeight)), Color);
    }

    private static void Fill(Painter painter, Rect area, Color color) =>
        painter.Draw(Picture.White, new Rect(0, 0, 1, 1), area, color);
}

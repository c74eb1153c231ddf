using Vyr.Engine;

namespace Engine.Tests.Drawing;

/// <summary>Fills its box with its colour.</summary>
internal sealed class Block : Graphic
{
    protected internal override void Draw(Painter painter) => painter.Draw(Picture.White, new Rect(0, 0, 1, 1), Box.Rect, Color);
}

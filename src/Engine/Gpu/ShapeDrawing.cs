using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// Draws the shapes of shaped masks into pictures of their own, before the frame: whatever a graphic looks like, sliced
/// or filled, can then cut what stands below it, with soft edges.
/// </summary>
internal sealed class ShapeDrawing(GraphicsDevice device, Batch batch, GpuPainter painter) : IDisposable
{
    private readonly Dictionary<Mask, Shape> _shapes = [];
    private readonly DrawingStamp _stamp = new();
    private readonly HashSet<Mask> _seen = [];

    public void Draw(List<Canvas> canvases)
    {
        _seen.Clear();
        foreach (var canvas in canvases)
        {
            foreach (var item in canvas.Items)
            {
                if (item.OwnMask is { IsShaped: true, IsRunning: true } mask && _seen.Add(mask))
                    Draw(item.Graphic, mask);
            }
        }

        if (_seen.Count == _shapes.Count)
            return;
        foreach (var (mask, shape) in _shapes)
        {
            if (_seen.Contains(mask))
                continue;
            _shapes.Remove(mask);
            mask.ShapePicture = null;
            shape.Picture.Dispose();
        }
    }

    public void Dispose()
    {
        foreach (var shape in _shapes.Values)
            shape.Picture.Dispose();
    }

    private void Draw(Graphic graphic, Mask mask)
    {
        var rect = mask.Box.Rect;
        if (rect.Width < 1 || rect.Height < 1)
            return;
        var (width, height) = (PixelsOf(rect.Width), PixelsOf(rect.Height));
        // Most shapes never change, and drawing into another picture is slow.
        var stamp = _stamp.Of(graphic);
        var known = _shapes.GetValueOrDefault(mask);
        var fits = known.Picture?.Width == width && known.Picture.Height == height;
        if (fits && known.Stamp == stamp)
            return;
        if (!fits)
            known.Picture?.Dispose();
        var shape = fits ? known.Picture! : new RenderTarget2D(device, width, height);
        _shapes[mask] = new Shape(shape, stamp);
        mask.ShapePicture = shape;

        device.SetRenderTarget(shape);
        device.Clear(Microsoft.Xna.Framework.Color.Transparent);
        // The graphic's own space, with its box filling the picture. Not by way of the world: there it may have no size yet.
        var view = Matrix4x4.CreateOrthographicOffCenterLeftHanded(rect.Min.X, rect.Max.X, rect.Min.Y, rect.Max.Y, -10000, 10000);
        batch.Begin(view, DepthStencilState.None);
        painter.Begin(view * Matrix4x4.CreateScale(width / 2f, -height / 2f, 1) * Matrix4x4.CreateTranslation(width / 2f, height / 2f, 0), ViewAxes.Straight);
        painter.DrawAlone(graphic);
        batch.Flush();
    }

    private static int PixelsOf(float size) => Math.Clamp((int)MathF.Ceiling(size * Screen.Scale), 1, 2048);

    private readonly record struct Shape(RenderTarget2D Picture, int Stamp);
}

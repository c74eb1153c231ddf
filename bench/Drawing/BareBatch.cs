/*
 * Serves as the yardstick for drawing: the constructor turns the quads into textures and
 * whole-pixel rectangles once, and Draw only replays that list. Later changes to the scene
 * therefore do not reach it. The graphics device belongs to the caller and outlives this object.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Vyr.Engine;

namespace Bench.Drawing;

/// <summary>Draws a list of quads with the graphics library's own sprite batch, as fast as it can.</summary>
internal sealed class BareBatch : IDisposable
{
    private readonly GraphicsDevice _device;
    private readonly PictureStore _pictures;
    private readonly SpriteBatch _batch;
    /// <summary>
    /// Keyed by the caller's picture, so quads that share a picture also share its copy and its
    /// place on the GPU.
    /// </summary>
    private readonly Dictionary<Picture, Picture> _copies = [];
    private readonly List<(Texture2D Texture, Microsoft.Xna.Framework.Rectangle Source, Microsoft.Xna.Framework.Rectangle Target)> _quads;

    public BareBatch(GraphicsDevice device, IEnumerable<(Picture Picture, Rect Source, Vector2 Corner, Vector2 Size)> quads)
    {
        _device = device;
        _pictures = new PictureStore(device);
        _batch = new SpriteBatch(device);
        _quads = [.. quads.Select(quad =>
        {
            // A copy, since a picture remembers only one place on the GPU.
            var slot = _pictures.Get(_copies.TryGetValue(quad.Picture, out var copy) ? copy
                : _copies[quad.Picture] = new Picture(quad.Picture.Width, quad.Picture.Height, quad.Picture.Pixels));
            // The source counts from the picture's own corner, so the slot's offset is added to
            // find it in the texture. Casts cut fractions off: 10.7 becomes 10.
            var source = new Microsoft.Xna.Framework.Rectangle(slot.X + (int)quad.Source.Min.X, slot.Y + (int)quad.Source.Min.Y, (int)quad.Source.Width, (int)quad.Source.Height);
            var target = new Microsoft.Xna.Framework.Rectangle((int)quad.Corner.X, (int)quad.Corner.Y, (int)quad.Size.X, (int)quad.Size.Y);
            return (slot.Texture, source, target);
        })];
    }

    public void Draw()
    {
        _device.SetRenderTarget(null);
        _device.Clear(Microsoft.Xna.Framework.Color.Black);
        // Deferred keeps the order of the list, so overlapping quads cover each other as they were
        // noted.
        _batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp);
        foreach (var (texture, source, target) in _quads)
            _batch.Draw(texture, target, source, Microsoft.Xna.Framework.Color.White);
        _batch.End();
    }

    public void Dispose()
    {
        _batch.Dispose();
        _pictures.Dispose();
    }
}

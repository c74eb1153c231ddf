/*
 * Keeps a list of snapshots of the source's sprite, area and world matrix, oldest first. OnUpdate
 * adds to its end and cuts from its front, and Draw paints each where it was taken. Enabling
 * empties the list, so no trail is left from an earlier run.
 */
using System.Numerics;

namespace Vyr.Engine;

/// <summary>Copies of a sprite that stay where it was, the older the fainter.</summary>
public sealed class AfterImages : WorldGraphic
{
    private readonly List<(Sprite Sprite, Rect Area, Matrix4x4 World)> _images = [];
    private int _framesToNext;

    public SpriteView? Source { get; set; }

    /// <summary>How many there are at most.</summary>
    public int TrailSize { get; set; } = 4;

    /// <summary>Frames that pass between two of them.</summary>
    public int Spacing { get; set; }

    public int Count => _images.Count;

    protected internal override void Draw(Painter painter)
    {
        for (var i = 0; i < _images.Count; i++)
        {
            var (sprite, area, world) = _images[i];
            // With four images the oldest gets a quarter of the alpha and the newest all of it.
            var color = Color.WithAlpha(Color.A * (i + 1) / _images.Count);
            var (from, to) = (sprite.Source.Min, sprite.Source.Max);
            painter.Draw(sprite.Picture, [
                Corner(area.Min.X, area.Max.Y, from.X, from.Y), Corner(area.Max.X, area.Max.Y, to.X, from.Y),
                Corner(area.Max.X, area.Min.Y, to.X, to.Y), Corner(area.Min.X, area.Min.Y, from.X, to.Y)]);

            WorldVertex Corner(float x, float y, float u, float v) => new(Vector3.Transform(new Vector3(x, y, 0), world), new Vector2(u, v), color);
        }
    }

    protected internal override bool IsHit(Vector2 point) => false;

    protected override void OnEnabled() => _images.Clear();

    protected override void OnUpdate()
    {
        // A resting clock is checked first, so it doesn't use up the count. A Spacing of 2 lets
        // every third running frame through.
        if (Clock.Delta == 0 || _framesToNext-- > 0)
            return;
        _framesToNext = Spacing;
        if (Source.OrNone() is { IsRunning: true, Sprite: { } sprite } source)
            _images.Add((sprite, source.FlippedArea, source.Object.World));
        else
            _images.Clear();
        // The oldest go first; a TrailSize of 0 or less removes all.
        _images.RemoveRange(0, Math.Clamp(_images.Count - TrailSize, 0, _images.Count));
    }
}

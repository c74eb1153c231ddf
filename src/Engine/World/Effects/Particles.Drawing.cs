/*
 * Draws each particle as a square or sprite that faces the viewer, spanned by the view's right and
 * up. Size and colour follow the share of its life that has passed.
 */
using System.Numerics;

namespace Vyr.Engine;

public sealed partial class Particles
{
    protected internal override void Draw(Painter painter)
    {
        var view = painter.View;
        var world = Object.World;
        // The length of the object's x axis in the world; sizes follow this one alone, even when
        // the scale is uneven.
        var scale = new Vector3(world.M11, world.M12, world.M13).Length();
        // Up crossed with right points against the way the camera looks, so towards it.
        var nearer = Vector3.Cross(view.Up, view.Right) * Nearer;
        Span<WorldVertex> shape = stackalloc WorldVertex[4];
        foreach (var particle in _living)
        {
            var age = particle.Age / particle.Life;
            // The remainder keeps the index valid if Sprites got shorter after the particle was
            // sent out.
            var sprite = Sprites.Length > 0 ? Sprites[particle.Sprite % Sprites.Length] : null;
            var source = sprite?.Source ?? new Rect(0, 0, 1, 1);
            var half = particle.Size * scale * Ribbon.Along(SizeOverLife, age) / 2;
            var turn = particle.Turn * MathF.PI / 180;
            // The pattern always matches and only names the value. A way straight up the screen
            // adds 90 degrees.
            if (PointsAhead && WayOf(particle, world) is var way)
                turn += MathF.Atan2(Vector3.Dot(way, view.Up), Vector3.Dot(way, view.Right));
            var (sin, cos) = MathF.SinCos(turn);
            var right = (view.Right * cos + view.Up * sin) * half;
            // The size is the width; the sprite's shape gives the height.
            var up = (view.Up * cos - view.Right * sin) * half * source.Height / source.Width;
            // With StaysBehind the place was taken into the world when it was sent out.
            var place = (StaysBehind ? particle.Place : Vector3.Transform(particle.Place, world)) + nearer;
            var color = Color.Along(ColorOverLife, age) * Color;
            shape[0] = new WorldVertex(place - right - up, new Vector2(source.Min.X, source.Max.Y), color);
            shape[1] = new WorldVertex(place + right - up, source.Max, color);
            shape[2] = new WorldVertex(place + right + up, new Vector2(source.Max.X, source.Min.Y), color);
            shape[3] = new WorldVertex(place - right + up, source.Min, color);
            painter.Draw(sprite?.Picture ?? Picture.White, shape, Glows);
        }
    }

    protected internal override bool IsHit(Vector2 point) => false;
}

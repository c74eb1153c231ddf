using System.Numerics;

namespace Vyr.Engine;

/// <summary>A corner while it is being cut to shape: place in the world, pixel in the texture, colour parts from 0 to 1.</summary>
internal readonly record struct Corner(Vector3 Place, Vector2 Pixel, Vector4 Color)
{
    public static Corner Mix(in Corner from, in Corner to, float share) => new(
        Vector3.Lerp(from.Place, to.Place, share),
        Vector2.Lerp(from.Pixel, to.Pixel, share),
        Vector4.Lerp(from.Color, to.Color, share));
}

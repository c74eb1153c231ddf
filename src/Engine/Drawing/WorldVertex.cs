using System.Numerics;

namespace Vyr.Engine;

/// <summary>A corner that stands anywhere in the world: place, pixel of the picture, colour.</summary>
public readonly record struct WorldVertex(Vector3 Place, Vector2 Pixel, Color Color);

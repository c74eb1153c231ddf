using System.Numerics;

namespace Vyr.Engine;

/// <summary>A corner to draw: place in the graphic's own space, pixel of the picture, colour.</summary>
public readonly record struct Vertex(Vector2 Place, Vector2 Pixel, Color Color);

using System.Numerics;

namespace Vyr.Engine;

/// <summary>A finger on the screen: where it is, and how far it has moved in this frame, both in design units.</summary>
public readonly record struct Touch(long Finger, Vector2 Position, Vector2 Movement)
{
    public bool HasMoved => Movement != Vector2.Zero;
}

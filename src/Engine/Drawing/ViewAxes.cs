using System.Numerics;

namespace Vyr.Engine;

/// <summary>From where the world is seen, for what turns itself towards the viewer.</summary>
public readonly record struct ViewAxes(Vector3 Eye, Vector3 Right, Vector3 Up, Vector3 Forward)
{
    /// <summary>The screen as seen straight on.</summary>
    public static readonly ViewAxes Straight = new(-Vector3.UnitZ * 10000, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
}

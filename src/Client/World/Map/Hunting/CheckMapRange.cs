using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace MapSpace;

/// <summary>A probe for those who build maps: it steps in one direction until it has left the land.</summary>
public sealed class CheckMapRange : Component
{
    private const string LandName = "mesh3DMap";
    private const int MostSteps = 2000;
    private const float Step = 0.1f;

    /// <summary>From how far above it looks for land.</summary>
    private const float Height = 100;

    /// <summary>It has left the land.</summary>
    public bool m_OK { get; private set; }

    private bool IsOnLand => Collider.Find(new Ray(Object.Position + Vector3.UnitY * Height, -Vector3.UnitY))?.Collider.Object.Name == LandName;

    /// <param name="nType">1 forward, 2 back, 3 right, 4 left.</param>
    public IEnumerator GOCheck(int nType)
    {
        var way = nType switch { 1 => Vector3.UnitZ, 2 => -Vector3.UnitZ, 3 => Vector3.UnitX, 4 => -Vector3.UnitX, _ => Vector3.Zero };
        var wasOnLand = IsOnLand;
        for (var steps = 0; !m_OK && steps < MostSteps; steps++)
        {
            Object.LocalPosition += way * Step;
            yield return Wait.FixedStep;
            m_OK = wasOnLand && !IsOnLand;
            wasOnLand = IsOnLand;
        }
    }
}

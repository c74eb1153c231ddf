using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Turns figures, angle by angle and so not always by the short way. At the timeline's end all stand as before.</summary>
public sealed class UnitRotation : UnitPivotClip
{
    public RotationType m_Type;
    public Vector3 m_Angle;

    /// <summary>For an attacker who faces right, z is negated.</summary>
    public bool m_Mirror = true;

    private Dictionary<SceneObject, Quaternion> initRotation = [];

    // The targets too: one that this blow has felled no longer counts as alive.
    protected override void Record() => initRotation = Units(m_Target).Union(Battle?.AllAliveUnits ?? [])
        .Select(unit => unit.Rotation).OfType<SceneObject>().ToDictionary(node => node, node => node.LocalRotation);

    protected override (Vector3 From, Vector3 To) WayOf(SceneObject node) =>
        (node.LocalAngles, Mirror(m_Angle, false, false, m_Mirror) + (m_Type == RotationType.Offset ? node.LocalAngles : default));

    protected override void Set(SceneObject node, Vector3 value) => node.LocalAngles = value;

    protected override void Restore()
    {
        base.Restore();
        foreach (var (node, rotation) in initRotation)
            node.OrNone()?.LocalRotation = rotation;
    }
}

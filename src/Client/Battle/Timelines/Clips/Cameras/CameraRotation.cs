using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Turns a camera by angles, to angles, or back; the last two by the short way.</summary>
public sealed class CameraRotation : CameraTurn
{
    public TargetCamera m_TargetCamera;
    public CRotationType m_type;
    public Vector3 m_angle;

    /// <summary>For an attacker who faces right, x and z are negated.</summary>
    public bool m_YMirror180;

    public bool m_XMirror, m_YMirror, m_ZMirror;

    protected override TargetCamera Turned => m_TargetCamera;

    protected override bool TellsBattle => true;

    protected override Vector3? GoalFrom(Vector3 angles)
    {
        var offsetAngle = Mirror(m_angle, m_XMirror ^ m_YMirror180, m_YMirror, m_ZMirror ^ m_YMirror180);
        return m_type == CRotationType.Offset ? angles + offsetAngle : ShortWay.To(m_type == CRotationType.Fixed ? offsetAngle : InitAngle, angles);
    }
}

/*
 * Turns the anchors of a key's effects, not the copies in them. Aim works out a start and a goal
 * in local angles for each living anchor, and Apply blends between the two, so later moves of
 * attacker or centre do not change a goal.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Turns the effects of a key. A turn by an offset also aims their x from the attacker at the skill's centre.</summary>
public sealed class ParticleRotation() : CurveClip(followsTime: true)
{
    public string m_ParticleKey = "";
    public ParticleRotateType m_Type;
    public Vector3 m_Angle;
    public bool m_XMirror, m_YMirror, m_ZMirror;

    private List<(ParticleInfo Info, Vector3 From, Vector3 To)> m_Particles = [];

    protected override bool Aim()
    {
        var angle = Mirror(m_Angle, m_XMirror, m_YMirror, m_ZMirror);
        m_Particles = [.. Director.GetParticles(m_ParticleKey)
            .Where(info => info.ParentObj.Alive())
            .Select(info => (info, info.ParentObj.LocalAngles, GoalOf(info, angle)))];
        return true;
    }

    /// <summary>
    /// The blend is by plain numbers on each axis, not the short way round: from 350 to 10 it runs
    /// back through 180.
    /// </summary>
    protected override void Apply(float share)
    {
        foreach (var (info, from, to) in m_Particles)
        {
            if (info.Particle.Alive())
                info.ParentObj.LocalAngles = Vector3.Lerp(from, to, share);
        }
    }

    private Vector3 GoalOf(ParticleInfo info, Vector3 angle)
    {
        // Under a parent turned by 30 about y, an unturned anchor with an angle of 90 gets 60 as
        // its local goal.
        if (m_Type == ParticleRotateType.Fixed)
            return angle - info.ParentObj.WorldAngles;
        if (Director is not { Attacker: { } attacker, SkillCenter: { } centre })
            return info.IsFollowInUnit ? default : info.ParentObj.LocalAngles + angle;

        var way = (centre.Object.Position - (Battle?.GetBattleCell(attacker.m_Pos)?.Object ?? attacker.Object).Position) with { Y = 0 };
        var look = Angles.Of(Angles.Look(way));
        if (info.IsFollowInUnit)
        {
            // It hangs under a figure, which is turned to the camera, and mirrored if it looks to the right.
            var rig = MountOf(TargetCamera.BattleCamera)?.LocalAngles ?? default;
            // A rig at 90 becomes 315, one at 0 becomes 45.
            rig.Y += rig.Y is (>= 80 and <= 100) or (>= 260 and <= 280) ? 225 : 45;
            return angle + (attacker.IsRight ? (rig with { Y = -rig.Y }) - look : rig + look);
        }

        // With attacker and centre on one spot there is no heading to take, so the attacker's
        // facing decides.
        var yaw = way != Vector3.Zero ? look.Y - 90 : attacker.aUnitMoveDirect switch
        {
            MoveDirect.UP => 270,
            MoveDirect.DOWN => 90,
            MoveDirect.RIGHT => 180,
            _ => 0,
        };
        return info.ParentObj.LocalAngles + new Vector3(0, yaw, 0) + angle;
    }
}

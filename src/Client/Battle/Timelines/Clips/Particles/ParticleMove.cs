/*
 * Moves the anchors of a key's effects to goals chosen by type. Aim fixes start and goal for each
 * anchor, Apply places them for a share of the way with the arc on top, and Snap puts them on
 * their goals without it. Move keeps the last arc so that its next call can take it off.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Lets the effects of a key fly, in an arc if wanted. If one of them is gone or has no goal, none moves.</summary>
public sealed class ParticleMove() : CurveClip(followsTime: true)
{
    public string m_ParticleKey = "";
    public ParticleMoveType m_Type;
    public ParticleLayer m_Layer;

    /// <summary>The place of <see cref="ParticleMoveType.MoveToFixedObject"/>.</summary>
    public SceneObject? m_Object;

    public Vector3 m_Offset;
    public float m_Hight;
    public float m_HightPower = 0.5f;
    public bool m_InheritFacing = true;
    public bool m_XMirror, m_YMirror, m_ZMirror;

    private readonly List<(SceneObject Anchor, Vector3 From, Vector3 To)> m_Particles = [];
    private Vector3 _arc;

    protected override bool Aim()
    {
        m_Particles.Clear();
        _arc = default;
        // Turned with the attacker first and mirrored after; the other order could negate a
        // different axis.
        var offset = Mirror(m_InheritFacing ? TurnWithAttacker(m_Offset) : m_Offset, m_XMirror, m_YMirror, m_ZMirror);
        foreach (var info in Director.GetParticles(m_ParticleKey))
        {
            if (!info.ParentObj.Alive() || GoalOf(info, offset) is not { } goal)
                return false;
            m_Particles.Add((info.ParentObj, info.ParentObj.Position, goal));
            if (m_Layer.ToLayer() is { } layer)
                info.ParentObj.SetLayerOfAll(layer);
        }

        return true;
    }

    protected override void Apply(float share) => Move(share, Vector3.UnitY * Arc(m_HightPower) * m_Hight);

    protected override void Snap() => Move(1, default);

    /// <summary>
    /// With MoveOffset each call starts at the present place less the old arc: from 0 to 10, shares
    /// of 0.25 and 0.5 give 2.5 and then 6.25, where the other types give 5.
    /// </summary>
    private void Move(float share, Vector3 arc)
    {
        // A move by an offset eases on from wherever the effect is.
        foreach (var (anchor, from, to) in m_Particles)
            anchor.OrNone()?.Position = Vector3.Lerp(m_Type == ParticleMoveType.MoveOffset ? anchor.Position - _arc : from, to, share) + arc;
        // Set only after the loop, since each anchor in it still carries the previous arc.
        _arc = arc;
    }

    /// <summary>
    /// The offset is added to every goal but BackToOrigin. A missing unit, centre or camera makes
    /// the sum null, which Aim takes as failure.
    /// </summary>
    private Vector3? GoalOf(ParticleInfo info, Vector3 offset) => m_Type == ParticleMoveType.BackToOrigin ? info.InitPosition : offset + m_Type switch
    {
        ParticleMoveType.MoveOffset => info.ParentObj.Position,
        ParticleMoveType.MoveToAttacker => Director.Attacker?.Object.Position,
        ParticleMoveType.MoveToAttackerGround => Director.Attacker?.Ground,
        ParticleMoveType.MoveToDefender => info.Defender.OrNone()?.Object.Position,
        ParticleMoveType.MoveToDefenderGround => info.Defender.OrNone()?.Ground,
        ParticleMoveType.MoveToSkillCenter => Director.SkillCenter?.Object.Position,
        ParticleMoveType.MoveToWorld => Vector3.Zero,
        ParticleMoveType.MoveToFixedObject => m_Object.OrNone()?.Position,
        ParticleMoveType.MoveToBetween => (Director.Attacker?.Ground + Director.SkillCenter?.Object.Position) / 2,
        ParticleMoveType.MoveToSpecialCamera => CameraOf(TargetCamera.SpecialCamera)?.Object.Position,
        ParticleMoveType.MoveToCutInCamera => CameraOf(TargetCamera.CutInCamera)?.Object.Position,
        _ => CameraOf(TargetCamera.BattleCamera)?.Object.Position,
    };
}

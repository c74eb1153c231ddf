using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>One copy of an effect that a timeline has made.</summary>
public sealed class ParticleInfo(SceneObject parentObj, SceneObject? particle, ParticlePositionType cptype, bool bFollow)
{
    private Vector3 m_LocalRotation = particle?.LocalAngles ?? default;

    /// <summary>The anchor that holds the copy; clips move, turn and scale this.</summary>
    public SceneObject ParentObj { get; } = parentObj;

    public ParticlePositionType PType { get; } = cptype;

    public bool IsFollow { get; } = bFollow;

    public SceneObject? Particle { get; } = particle;

    /// <summary>The unit that the copy was made for.</summary>
    public BattleUnit? Defender { get; set; }

    public Vector3 InitPosition { get; } = particle?.Position ?? default;

    public bool Rotated { get; set; }

    public Vector3 LocalRotation
    {
        get => m_LocalRotation;
        set
        {
            m_LocalRotation = value;
            Particle.OrNone()?.LocalAngles = value;
        }
    }

    public bool IsFollowInUnit => IsFollow && PType
        is ParticlePositionType.Attacker or ParticlePositionType.AttackerGround or ParticlePositionType.Defender or ParticlePositionType.DefenderGround;

    public void Destroy() => ParentObj.Destroy();
}

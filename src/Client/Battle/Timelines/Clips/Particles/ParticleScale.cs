using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Scales the effects of a key. It always begins at the scale of their template's root.</summary>
public sealed class ParticleScale() : CurveClip(followsTime: true)
{
    public string m_ParticleKey = "";
    public Vector3 m_Scale = Vector3.One;

    private List<(ParticleInfo Info, Vector3 From)> m_Particles = [];

    protected override bool Aim()
    {
        m_Particles = [.. Director.GetParticles(m_ParticleKey).Where(info => info.Particle.Alive()).Select(info => (info, info.Particle!.LocalScale))];
        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var (info, from) in m_Particles)
        {
            if (info.Particle.Alive())
                info.ParentObj.LocalScale = Vector3.Lerp(from, m_Scale, share);
        }
    }
}

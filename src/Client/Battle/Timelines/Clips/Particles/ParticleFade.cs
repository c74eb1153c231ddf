using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Fades all that the effects of a key draw: particles, sprites, lines, trails and canvases.</summary>
public sealed class ParticleFade() : CurveClip(followsTime: true)
{
    public string m_ParticleKey = "";
    public float m_StartAlpha = 1;
    public float m_EndAlpha = 1;

    private List<CanvasGroup> m_Particles = [];

    protected override bool Aim()
    {
        m_Particles = [.. Director.GetParticles(m_ParticleKey).Where(info => info.ParentObj.Alive()).Select(info => info.ParentObj.GetOrAdd<CanvasGroup>())];
        Apply(0);
        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var group in m_Particles)
            group.Alpha = float.Lerp(m_StartAlpha, m_EndAlpha, share);
    }
}

using System.Collections;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <remarks>The effects that clips have made, by the keys that later clips know them by.</remarks>
public sealed partial class TimeLineEditor
{
    private readonly Dictionary<string, List<ParticleInfo>> m_Particles = [];

    // Also those whose key was forgotten or given again: some hang under units and would outlive the timeline.
    private readonly List<SceneObject> _owned = [];

    public void AddParticle(string key, List<ParticleInfo> particles)
    {
        m_Particles[key] = particles;
        particles.ForEach(info => Own(info.ParentObj));
    }

    /// <summary>The object is destroyed with the timeline, wherever it hangs.</summary>
    public void Own(SceneObject made) => _owned.Add(made);

    public List<ParticleInfo> GetParticles(string key) => m_Particles.GetValueOrDefault(key) ?? [];

    public void ParticleRemove(string key, ParticleEndMode mode)
    {
        var particles = GetParticles(key);
        foreach (var info in particles)
        {
            if (mode == ParticleEndMode.RemoveNow || !info.Particle.Alive())
            {
                info.Destroy();
                Forget(key, particles);
            }
            else if (IsRunning)
            {
                StartRoutine(ParticleStop(key, particles, info.Particle));
            }
        }
    }

    private IEnumerator ParticleStop(string key, List<ParticleInfo> particles, SceneObject particle)
    {
        particle.GetAllBelow<Particles>().ForEach(system => system.Stop());
        while (particle.Alive() && Particles.AnyAlive(particle))
            yield return null;
        particle.Destroy();
        Forget(key, particles);
    }

    // The key may stand for newer effects by now.
    private void Forget(string key, List<ParticleInfo> particles)
    {
        if (m_Particles.GetValueOrDefault(key) == particles)
            m_Particles.Remove(key);
    }

    private void DestroyParticles()
    {
        _owned.ForEach(made => made.Destroy());
        _owned.Clear();
        m_Particles.Clear();
    }
}

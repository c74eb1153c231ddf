namespace Assets.Modules.Battle;

/// <summary>Removes the effects of a key, at once or when their particles have died.</summary>
public sealed class ParticleRemove : SkillClip
{
    public string m_ParticleKey = "";
    public ParticleEndMode m_EndMode;

    protected override void Begin() => Director.ParticleRemove(m_ParticleKey, m_EndMode);
}

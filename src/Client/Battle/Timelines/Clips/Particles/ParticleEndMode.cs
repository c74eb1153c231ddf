/*
 * Passed on by ParticleRemove to say how a key's effects end.
 */
namespace Assets.Modules.Battle;

public enum ParticleEndMode
{
    RemoveNow = 0,
    StopGeneratingParticle = 1,
}

using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Base of the effects that throw particles before and behind something. Their animation calls the steps.</summary>
public abstract class BurstAnim : GameComponent
{
    [Wired] private SceneObject FEffect = null!;
    [Wired] private SceneObject BEffect = null!;
    [Wired] private Template FParticle = null!;
    [Wired] private Template BParticle = null!;

    protected void PlayFront() => Play(FParticle, FEffect);

    protected void PlayBack() => Play(BParticle, BEffect);

    private void Play(Template particles, SceneObject place)
    {
        var copy = particles.Copy(place);
        copy.SetLayer(Object.Layer);
        copy.GetBelow<Particles>()!.Play();
    }
}

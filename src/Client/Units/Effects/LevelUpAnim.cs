using Vyr.Engine;

namespace Vyr.Units;

/// <summary>The burst of light over somebody, or something, that has gained a level. Its animation calls the steps.</summary>
public sealed class LevelUpAnim : GameComponent
{
    [Wired] private SceneObject FEffect = null!;
    [Wired] private SceneObject BEffect = null!;
    [Wired] private Template FParticle = null!;
    [Wired] private Template BParticle = null!;

    /// <summary>What is heard with it.</summary>
    public string Sound { get; set; } = "system/unit_levelup";

    /// <summary>Runs when all has been shown; not if the effect is taken away before.</summary>
    public Action? OnAnimEnd { get; set; }

    public void OnAnimBegin()
    {
        Play(FParticle, FEffect);
        Play(BParticle, BEffect);
        PlaySound(Sound);
    }

    public void OnFinish()
    {
        OnAnimEnd?.Invoke();
        Object.Destroy();
    }

    private void Play(Template particles, SceneObject place)
    {
        var copy = particles.Copy(place);
        copy.SetLayer(Object.Layer);
        copy.GetBelow<Particles>()!.Play();
    }
}

using Vyr.Engine;

namespace MonsterSpace;

/// <summary>A burst of sparks over whatever has just grown.</summary>
public sealed class GrowthSparks : GameComponent
{
    [Wired] private Particles Sparks = null!;
    [Wired] private Particles Rays = null!;

    /// <param name="color">The name of a colour.</param>
    /// <param name="isNew">Something has come to be, which deserves more than a step.</param>
    public void Play(SceneObject over, string color, bool isNew = false)
    {
        Object.Position = over.Position;
        Sparks.Color = StyleSheet.Current.ColorOf(color);
        Sparks.Play();
        if (isNew)
            Rays.Play();
        PlaySound(isNew ? "system/unit_awakening" : "system/unit_rankup");
    }

    protected override void OnDisabled()
    {
        Sparks.Clear();
        Rays.Clear();
    }
}

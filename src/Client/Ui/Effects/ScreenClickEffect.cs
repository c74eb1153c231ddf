/*
 * Shows a particle at each press, moves it with the pointer while held, and removes it shortly
 * after release. OnUpdate drives this each frame, and NowParticle holds only the one that still
 * follows.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Sparks wherever the player touches the screen. One for the run, above everything.</summary>
public sealed class ScreenClickEffect : Component
{
    private const float LastingTime = 0.4f;

    [Wired] private Template ClickParticle = null!;

    private SceneObject? NowParticle;

    protected override void OnUpdate()
    {
        if (Pointer.WasPressed)
        {
            LetGo();
            NowParticle = ClickParticle.Copy(Object);
        }
        else if (!Pointer.IsDown)
        {
            LetGo();
        }

        if (NowParticle.Alive())
            NowParticle.LocalPosition = new(Pointer.Position, 0);
    }

    private void LetGo()
    {
        // Each released particle gets its own routine, so a new press need not wait for it.
        if (NowParticle.Alive())
            StartRoutine(End(NowParticle));
        NowParticle = null;
    }

    private static System.Collections.IEnumerator End(SceneObject particle)
    {
        // Unscaled, so that it also ends while game time stands still.
        yield return Wait.UnscaledSeconds(LastingTime);
        particle.Destroy();
    }
}

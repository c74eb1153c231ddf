/*
 * Moves the unit's own node over the board with a position tween, while a hop's height is added
 * separately to the figure below that node. Step, Hop and Appear do nothing until they are run as
 * routines, and each waits as long as the slide it starts. Slide keeps the tween it began in a
 * field, through which StopAt can halt it.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The ways over the board. Places are those of the unit's parent; a new motion takes over from one that runs.</remarks>
public sealed partial class UnitBody
{
    private const float StepTime = 0.33f;
    private const float hopHeight = 2;
    private const float jumpTimeAdd = 0.3f;
    private const float standBeforeJump = 0.2f;
    private const float standAfterJump = 0.2f;
    private const float FallTime = 0.25f;
    private const float FallHeight = 2.5f;

    [Wired] private Template? JumpEffect = null;

    private TweenPosition? m_TwnPos;

    /// <summary>Slides to the place in the state that the figure is in.</summary>
    public IEnumerator Step(Vector3 place)
    {
        Slide(place, StepTime);
        yield return Wait.Seconds(StepTime);
    }

    public IEnumerator Hop(Vector3 place)
    {
        // 0.33 + 0.3 = 0.63 seconds in the air; with the 0.2 seconds of standing before and after,
        // a hop takes about 1.03.
        const float FlightTime = StepTime + jumpTimeAdd;
        if (!Object.IsActiveInScene)
            yield break;
        SetState(BattleUnit.State.Jump);
        yield return Wait.Seconds(standBeforeJump);
        // Asked again because the unit may have left the scene during the wait.
        if (!Object.IsActiveInScene)
            yield break;
        Slide(place, FlightTime);
        Play(BattleCharacterAnimatorState.jl);
        var figure = View?.transform;
        var rest = figure?.LocalPosition ?? default;
        try
        {
            for (var start = Clock.Time; Clock.Time - start < FlightTime;)
            {
                // Half a sine wave over the resting place: 0 at the start, 2 after 0.315 seconds,
                // near 0 again at 0.63.
                figure?.LocalPosition = rest + Vector3.UnitY * hopHeight * MathF.Sin((float)(Clock.Time - start) * MathF.PI / FlightTime);
                yield return null;
            }
        }
        finally
        {
            // The last frame rarely falls on the exact end of the arc, and a disposed routine ends
            // in mid-air; both would leave the figure off its resting place.
            figure?.LocalPosition = rest;
        }
        if (figure != null)
            RaiseDust();
        Play(BattleCharacterAnimatorState.j);
        yield return Wait.Seconds(standAfterJump);
    }

    /// <summary>Drops onto the board from above.</summary>
    public IEnumerator Appear()
    {
        if (ActiveView is not { } view)
            yield break;
        // Also ends the wait when the figure is replaced or leaves the scene, since ActiveView
        // then differs from the one held here.
        yield return Wait.Until(() => view.IsSettled || ActiveView != view);
        if (ActiveView != view)
            yield break;
        // Read before the shift below, or the slide would end 2.5 units off.
        var place = Object.LocalPosition;
        Object.LocalPosition -= Vector3.UnitZ * FallHeight;
        Slide(place, FallTime);
        view.RunShowAni(IsBack);
        yield return Wait.Seconds(FallTime);
    }

    public Routine? RaiseDust()
    {
        if (JumpEffect == null)
        {
            EngineLog.Error("Jump Effect Not Set For Create");
            return null;
        }
        if (!Object.IsActiveInScene)
            return null;
        var dust = JumpEffect.Copy(Object);
        (dust.Position, dust.Rotation, dust.LocalScale) = (Object.Position - Vector3.UnitY, Quaternion.Identity, new Vector3(0.8f));
        dust.SetLayerOfAll(Object.Layer);
        return StartRoutine(RemoveWhenOver(dust));
    }

    public void StopAt(Vector3 place)
    {
        // Comes first, as a tween still running would overwrite the place set next.
        m_TwnPos?.Enabled = false;
        Object.LocalPosition = place;
    }

    public void TurnWithCamera(Vector3 angles)
    {
        if (!Object.IsActiveInScene)
            return;
        TweenRotation.Begin(Object, StepTime, angles).ResetToPlay();
        View?.ApplyCameraRotate(angles);
    }

    private static IEnumerator RemoveWhenOver(SceneObject effect)
    {
        try
        {
            // Waits for the longest of the particle systems; without any, the default of 0 keeps
            // Max from throwing.
            yield return Wait.Seconds(effect.GetAllBelow<Particles>().Select(particles => particles.Duration).DefaultIfEmpty().Max());
        }
        finally
        {
            effect.OrNone()?.Destroy();
        }
    }

    private void Slide(Vector3 place, float seconds) => (m_TwnPos = TweenPosition.Begin(Object, seconds, place)).ResetToPlay();
}

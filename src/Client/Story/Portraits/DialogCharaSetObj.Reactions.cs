/*
 * Plays a portrait's reaction to a line: jolts, dodges, walks and flinches. DoReAction starts the
 * sound and lets BeginReaction choose the motion; a motion of one part is left to its tween, while
 * one of several parts comes back as a routine to wait for. Those routines compare _stops with its
 * value at their start, because StopMove changes it and a later part must not move a portrait that
 * was stopped. Most motions hold the talk through bReAction, but Shake and Flinch do not set it.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using Vyr.Engine;
using static Vyr.Ui.Tweens.UITweener;

namespace Vyr.Story;

/// <content>What a portrait does in answer to a line.</content>
public sealed partial class DialogCharaSetObj
{
    private const float BeatTime = 0.2f;
    private const float PauseTime = 0.25f;

    private static readonly Color Red = new(1, 0, 0);

    private Routine? _pulse;

    private IEnumerator DoReAction()
    {
        // The plan is remembered so that the end clears only this one, not a reaction planned
        // meanwhile. isWhole tells that the routine got to its end; the last tween may still run
        // then, and closes the reaction itself.
        var (own, isWhole) = (ReActionFunc, false);
        try
        {
            SoundReaction();
            if (BeginReaction((ReActionFuncType)HeroInfo.cReActionFuncType) is { } rest)
                yield return rest;
            isWhole = true;
        }
        finally
        {
            if (ReActionFunc == own)
                PlanReaction(null);
            // Cut short, it would leave the talk waiting for a second half that never comes.
            if (!isWhole && this.Alive())
                CloseReaction();
        }
    }

    /// <returns>What is left to do, for those that come in several parts.</returns>
    private IEnumerator? BeginReaction(ReActionFuncType kind)
    {
        var place = Object.LocalPosition;
        switch (kind)
        {
            case ReActionFuncType.Shock or ReActionFuncType.Scare:
                OpenReaction();
                var jolt = kind == ReActionFuncType.Shock ? new Vector3(20, 0, 0) : new Vector3(0, 20, 0);
                Move(place, place + jolt, 0.1f, Method.Linear, PosReset, style: Style.PingPongCount, count: 2);
                return null;
            case ReActionFuncType.Shake:
                // Without OpenReaction or an end, this trembles on while the talk continues, until
                // the move is stopped or replaced.
                Move(place, place + new Vector3(2, 0, 0), 0.05f, Method.Linear, null, style: Style.PingPongLoop);
                return null;
            case ReActionFuncType.Move:
                GoOver(0.3f, Method.EaseInOut);
                return null;
            case ReActionFuncType.SlowMove:
                GoOver(0.6f, Method.Linear);
                return null;
            default:
                return kind switch
                {
                    ReActionFuncType.LeftAvoid => ThereAndBack(new Vector3(-400, 0, 0), Method.EaseIn, 0.5f),
                    ReActionFuncType.RightAvoid => ThereAndBack(new Vector3(400, 0, 0), Method.EaseIn, 0.5f),
                    ReActionFuncType.DownAvoid => ThereAndBack(new Vector3(0, -250, 0), Method.EaseIn, 0.5f),
                    ReActionFuncType.Nod => ThereAndBack(new Vector3(0, -20, 0), Method.Linear, BeatTime),
                    ReActionFuncType.Hurt => Flinch(-0.01f, reddens: true),
                    ReActionFuncType.Attack => Flinch(0.1f, reddens: false),
                    ReActionFuncType.ShakeHead => ShakeHead(),
                    ReActionFuncType.CatWalk => CatWalk(),
                    _ => null,
                };
        }
    }

    /// <summary>Ends a motion at the place where it began.</summary>
    private void PosReset()
    {
        // Mover.from is the resting place only if the last Move began there, so each motion that
        // ends here passes its place as the first argument.
        Object.LocalPosition = Mover.from;
        CloseReaction();
    }

    /// <summary>Sets off for the reaction's place, which becomes the record's.</summary>
    /// <returns>How many places away it is.</returns>
    private int GoOver(float secondsForOne, Method method)
    {
        // Count the places before the record changes, or the answer would be zero. With 0.3
        // seconds for each, three places take 0.9 seconds. From the next line on the record names
        // the goal, though the portrait is still on its way.
        var steps = Math.Abs(HeroInfo.cHeroPosType - HeroInfo.cReActionHeroPosType);
        HeroInfo.cHeroPosType = HeroInfo.cReActionHeroPosType;
        OpenReaction();
        Move(Object.LocalPosition, PlaceOf(HeroInfo), steps * secondsForOne, method, CloseReaction);
        return steps;
    }

    /// <summary>
    /// The way out takes 0.2 seconds and the return starts at 0.25, so the portrait rests briefly
    /// at the far end. The first move has no callback, which keeps bReAction set in between. A nod
    /// is over after 0.45 seconds, a dodge after 0.75.
    /// </summary>
    private IEnumerator ThereAndBack(Vector3 way, Method method, float secondsBack)
    {
        var (place, stops) = (Object.LocalPosition, _stops);
        OpenReaction();
        Move(place, place + way, BeatTime, method, null);
        yield return Wait.Seconds(PauseTime);
        if (stops == _stops && this.Alive())
            Move(place, place + way, secondsBack, Method.Linear, PosReset, forward: false);
    }

    private IEnumerator ShakeHead()
    {
        var (place, way, stops) = (Object.LocalPosition, new Vector3(10, 0, 0), _stops);
        OpenReaction();
        Move(place, place + way, BeatTime, Method.Linear, null, style: Style.PingPongCount);
        // One swing to the right and back takes twice BeatTime, 0.4 seconds; the second goes left
        // from the same place.
        yield return Wait.Seconds(2 * BeatTime);
        if (stops == _stops && this.Alive())
            Move(place, place - way, BeatTime, Method.Linear, PosReset, style: Style.PingPongCount);
    }

    private IEnumerator CatWalk()
    {
        var stops = _stops;
        // One tween covers the whole way at even speed, and is halted after each second but the
        // last. Three places mean two pauses, 3.5 seconds in all; one place or none has no pause.
        for (var left = GoOver(1, Method.Linear); left > 1; left--)
        {
            yield return Wait.Seconds(1);
            if (stops != _stops || !this.Alive())
                yield break;
            Mover.Enabled = false;
            try
            {
                yield return Wait.Seconds(PauseTime);
            }
            finally
            {
                // Runs also when the routine is cut off during a pause, so that the walk still
                // reaches its goal. After StopMove the tween must stay off.
                if (stops == _stops && this.Alive())
                    Mover.Enabled = true;
            }
        }
    }

    private IEnumerator Flinch(float growth, bool reddens)
    {
        // The old pulse restores the size as it stops. Otherwise the new one would take a
        // half-swollen body for the normal size, and the error would add up.
        _pulse?.Stop();
        _pulse = StartRoutine(Pulse(Look.Figure?.Object ?? Look.Body.Object, growth, reddens));
        // Outlasts the pulse of 0.4 seconds, then ends the looping sound, as no CloseReaction
        // follows here.
        yield return Wait.Seconds(0.5f);
        SilenceReaction();
    }

    private IEnumerator Pulse(SceneObject body, float growth, bool reddens)
    {
        var size = body.LocalScale;
        try
        {
            for (var time = 0f; time < 2 * BeatTime; time += Clock.Delta)
            {
                // The share rises from 0 to 1 and falls again: 0.5 at 0.1 seconds, 1 at 0.2, 0.5
                // at 0.3. At the peak an attack turns a scale of 1 into 1.1, a hurt into 0.99.
                Show(1 - Math.Abs((time / BeatTime) - 1));
                yield return null;
            }
        }
        finally
        {
            // Gives back size and colour even when the pulse is stopped midway.
            Show(0);
        }

        void Show(float share)
        {
            body.OrNone()?.LocalScale = size + (new Vector3(growth, growth, 0) * share);
            Look.Color = Color.Mix(_light, Red, reddens ? share : 0);
        }
    }
}

/*
 * Brings portraits on and off the stage with the fade and move tweens shared by all motions. The
 * talk runs these routines, which set up the tweens and end at once; callbacks carry the motion
 * on. bReAction stays set until the last callback calls CloseReaction, and that is what the talk
 * waits for.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Dialog;
using static Vyr.Ui.Tweens.UITweener;

namespace Vyr.Story;

/// <content>Entrances and exits: the same ways, gone forward or backward.</content>
public sealed partial class DialogCharaSetObj
{
    private const float StepFadeTime = 0.2f;
    private const float FadeTime = 0.1f;

    private IEnumerator DoDebutAction()
    {
        PlanEntrance(null);
        StopFade();
        StopMove();
        Group.Alpha = 0;
        // Must follow StopFade and StopMove: either may call CloseReaction, which would silence a
        // sound begun earlier.
        SoundEntrance();
        var kind = (InOutFuncType)HeroInfo.cDebutFuncType;
        // A kind outside this range moves nothing and leaves bReAction unset, so the talk does not
        // wait.
        if (kind is < InOutFuncType.Step or > InOutFuncType.FastUpDown)
            yield break;
        PicBlock.Object.Active = true;
        OpenReaction();
        if (kind == InOutFuncType.Step)
        {
            Fade(true, StepFadeTime, CloseReaction);
            yield break;
        }

        var (place, (offset, seconds)) = (Object.LocalPosition, WayOf(kind, HeroInfo.bDebutSideLeft));
        Object.LocalPosition = place + offset;
        // The portrait fades in at the far end and sets off only when that is done. An exit goes
        // the other way round: it moves first and fades last.
        Fade(true, FadeTime, () =>
        {
            if (kind == InOutFuncType.UpDown)
                ShakeBlock(20);
            Move(place + offset, place, seconds, kind == InOutFuncType.Fly ? Method.EaseOut : Method.EaseIn, () =>
            {
                CalmBlock();
                CloseReaction();
            });
        });
    }

    private IEnumerator DoExitAction()
    {
        PlanExit(null);
        StopFade();
        StopMove();
        SoundExit();
        var kind = (InOutFuncType)HeroInfo.cExitFuncType;
        if (kind is < InOutFuncType.Step or > InOutFuncType.FastUpDown)
            yield break;
        OpenReaction();
        if (kind == InOutFuncType.Step)
        {
            Fade(false, StepFadeTime, CloseReaction);
            yield break;
        }

        if (kind == InOutFuncType.UpDown)
            ShakeBlock(5);
        var (place, (offset, seconds)) = (Object.LocalPosition, WayOf(kind, HeroInfo.bExitSideLeft));
        // The ends are given as for an entrance, but played backward, so the portrait goes from
        // its place to the far end.
        Move(place + offset, place, seconds, Method.EaseIn, forward: false, then: () =>
        {
            CalmBlock();
            Fade(false, FadeTime, CloseReaction);
        });
    }

    /// <summary>Where the far end of the way lies, seen from the portrait's place, and how long it takes.</summary>
    private (Vector3 Offset, float Seconds) WayOf(InOutFuncType kind, bool isLeft)
    {
        var side = (byte)(isLeft ? HeroPosType.Left6 : HeroPosType.Right6);
        var edge = Vector3.Zero;
        SetPos(side, false, ref edge);
        // Walk and Run take longer the more places they cross: six take 3 seconds at a walk and
        // 1.5 at a run. The other kinds take one second from anywhere.
        var steps = Math.Abs(HeroInfo.cHeroPosType - side);
        return kind switch
        {
            InOutFuncType.Walk => (edge, steps * 0.5f),
            InOutFuncType.Run => (edge, steps * 0.25f),
            InOutFuncType.Fly => (new Vector3(isLeft ? -2000 : 2000, 2000, 0), 1),
            _ => (new Vector3(0, -300, 0), 1),
        };
    }
}

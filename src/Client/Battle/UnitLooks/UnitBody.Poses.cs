using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>What the figure plays, and which of its sides the camera sees.</remarks>
public sealed partial class UnitBody
{
    private const int FrameRate = 10;

    /// <summary>For each turn of the camera, and in it for up, down, left and right.</summary>
    private static readonly (bool IsBack, bool IsMirrored)[][] Sides =
    [
        [(true, false), (false, true), (false, false), (true, true)],
        [(false, false), (true, true), (false, true), (true, false)],
        [(false, true), (true, false), (true, true), (false, false)],
        [(true, true), (false, false), (true, false), (false, true)],
    ];

    private static readonly Wait ShadowDelay = Wait.Seconds(0.1f);

    private string pOrder = "";

    public BattleUnit.State State { get; private set; }

    public bool IsBack { get; private set; }

    /// <summary>Figures are drawn looking to the left.</summary>
    public bool IsMirrored { get; private set; }

    public BattleCharAnimatorDirLR LRLock { get; set; }

    public UnitAnimData? AnimData { get; set; }

    public static string TurnName(bool isBack, string name) => isBack ? name.Replace('f', 'b') : name.Replace('b', 'f');

    public void Face(MoveDirect direct, CameraRote camera)
    {
        if (Sides.ElementAtOrDefault((int)camera) is { } sides && (uint)direct < sides.Length)
            (IsBack, IsMirrored) = sides[(int)direct];
        Mirror();
        if (State is not (BattleUnit.State.Wait or BattleUnit.State.Move or BattleUnit.State.Jump or BattleUnit.State.TimeLine))
            return;
        // A figure that stands still must show the right side too when the camera turns.
        var wasFrozen = _isFrozen;
        if (wasFrozen)
            Freeze(false);
        SetState(State);
        if (wasFrozen)
            Freeze(true);
    }

    /// <summary>Turns a solid figure along a way of the board; a flat one has only its four sides.</summary>
    public void LookAlong(GridPos step)
    {
        // So far away that a walk does not change the direction.
        const float Horizon = 1000;
        if (ActiveView is BattleCharacterView3D view && Object.Parent is { } board)
            view.LookAtWorldPosition = Object.Position + Vector3.Transform(new Vector3(step.x, step.y, 0) * Horizon, board.Rotation);
    }

    public void Mirror()
    {
        if (ActiveView?.transform is not { } figure)
            return;
        var isMirrored = LRLock == BattleCharAnimatorDirLR.UseRightOnly || (IsMirrored && LRLock != BattleCharAnimatorDirLR.UseLeftOnly);
        figure.LocalScale = figure.LocalScale with { X = MathF.CopySign(figure.LocalScale.X, isMirrored ? -1 : 1) };
    }

    private void ForgetPose() => State = BattleUnit.State.Wait;

    public void SetState(BattleUnit.State state)
    {
        State = state;
        BattleCharacterAnimatorState? letter = state switch
        {
            BattleUnit.State.Wait => BattleCharacterAnimatorState.w,
            BattleUnit.State.Move => BattleCharacterAnimatorState.r,
            BattleUnit.State.Jump => BattleCharacterAnimatorState.j,
            BattleUnit.State.Hurt => BattleCharacterAnimatorState.h,
            BattleUnit.State.Atk => BattleCharacterAnimatorState.a,
            BattleUnit.State.Charge => BattleCharacterAnimatorState.c,
            BattleUnit.State.Vectory => BattleCharacterAnimatorState.v,
            _ => null,
        };
        if (letter != null)
            Play(letter.Value);
        else if (state == BattleUnit.State.TimeLine)
            Replay();
    }

    /// <summary>Plays an attack or a charge a single time, and stays in its last frame.</summary>
    public void SetStateOnce(BattleUnit.State state)
    {
        State = state;
        PlayFrames((state == BattleUnit.State.Atk ? "a" : "c") + LetterOf(BattleCharAnimatorDir.Original));
    }

    public void Play(BattleCharacterAnimatorState state, BattleCharAnimatorDir direction = BattleCharAnimatorDir.Original)
    {
        if (ActiveView is not { AnimatorReady: true } view)
            return;
        var letter = LetterOf(direction);
        view.SetAnimatorAnime(state switch
        {
            > BattleCharacterAnimatorState.a => throw new ArgumentOutOfRangeException(nameof(state), $"Unknow state: {state}"),
            BattleCharacterAnimatorState.jl => $"j{letter}_loop",
            BattleCharacterAnimatorState.v => "v",
            _ => $"{state}{letter}",
        });
    }

    public void PlayFrames(string name, bool loops = false, bool isDialog = false) => ActiveView?.SetFrameAnime(0, -1, name, loops, FrameRate, isDialog);

    /// <summary>The pose of a story's step, as the designer sees it.</summary>
    public void PoseForEditor(DialogSDHeroInfo info)
    {
        if (!string.IsNullOrEmpty(info.pOrderAnim))
            PlayFrames(info.pOrderAnim, info.bOnce);
        else
            Pose(info.xSDState, false);
    }

    /// <summary>The pose of a story's step. Frames that run already go on.</summary>
    /// <param name="turn">Turns the unit as the step says.</param>
    public void Pose(DialogSDHeroInfo info, Action turn)
    {
        var order = info.pOrderAnim ?? "";
        if (order == "")
        {
            turn();
            SetAlpha(1);
            Pose(info.xSDState, info.bOnce);
        }
        else if (order != pOrder)
        {
            State = BattleUnit.State.Other;
            turn();
            PlayFrames(order, info.bOnce, isDialog: true);
            if (Object.IsActiveInScene)
                StartRoutine(ShowShadowSoon());
        }
        pOrder = order;
    }

    public void SetAlpha(float alpha)
    {
        SetColor(Color.White.WithAlpha(alpha));
        ShadowSprite?.Color = Color.White.WithAlpha(alpha);
    }

    private void Pose(BattleUnit.State state, bool isOnce)
    {
        if (isOnce && state is BattleUnit.State.Atk or BattleUnit.State.Charge)
            SetStateOnce(state);
        else if (state is not (BattleUnit.State.TimeLine or BattleUnit.State.Other))
            SetState(state);
    }

    private IEnumerator ShowShadowSoon()
    {
        yield return ShadowDelay;
        ShadowSprite?.Color = Color.White;
    }

    private string LetterOf(BattleCharAnimatorDir direction) => direction switch
    {
        BattleCharAnimatorDir.Original => IsBack ? "b" : "f",
        BattleCharAnimatorDir.UseFrontOnly => "f",
        BattleCharAnimatorDir.UseBackOnly => "b",
        _ => throw new ArgumentOutOfRangeException(nameof(direction), $"Unknow direction: {direction}"),
    };

    /// <summary>Plays what a timeline left with the figure, or what it shows now, from the side that is seen.</summary>
    private void Replay()
    {
        if (ActiveView is not BattleCharacterView2D { CurrentAnimationName: { } shown } view)
            return;
        switch (AnimData)
        {
            case { ActionMode: BattleCharacterAnimateMode.Animation } clip:
                view.SetClipAnim(clip.actionName, clip.startFrame, clip.endFrame, clip.Speed);
                break;
            case { ActionMode: BattleCharacterAnimateMode.AnimatorStateMachine } state:
                Play(state.State, state.AnimatorFacing);
                break;
            case { ActionMode: BattleCharacterAnimateMode.SpriteFrames } run:
                var name = run.PicFacing == BattleCharPicDir.FixedPic ? run.actionName : TurnName(IsBack, run.actionName);
                view.SetFrameAnime(run.startFrame, run.endFrame, name, run.loop, (int)run.scale, false);
                break;
            case null when shown is [var action, 'b' or 'f', ..]:
                view.SetAnimatorAnime(action + LetterOf(BattleCharAnimatorDir.Original));
                break;
        }
    }
}

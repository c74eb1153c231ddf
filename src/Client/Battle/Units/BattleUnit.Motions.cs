using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Motions move what is seen, to a cell's place plus <see cref="UnitOffset"/>. The unit's cell is the caller's to set.</remarks>
public partial class BattleUnit
{
    /// <summary>One step of a walk. Those who fly need not hop.</summary>
    public IEnumerator UnitMove(Vector3 pos, WayType wayType) => Hops(wayType) ? UnitJumpMove(pos) : UnitGuard(pos);

    public IEnumerator UnitJumpMove(Vector3 pos) => _body.Hop(pos);

    /// <summary>One step with frames of its own.</summary>
    public IEnumerator UnitSpecialMove(Vector3 pos, WayType wayType, string pAnimName)
    {
        if (Hops(wayType))
        {
            yield return UnitJumpMove(pos);
            yield break;
        }
        SetOrder();
        _body.PlayFrames(pAnimName);
        yield return _body.Step(pos);
    }

    public IEnumerator UnitKnock(Vector3 pos, Action? OnEnd)
    {
        try
        {
            SetHurt();
            yield return _body.Step(pos);
            SetWait();
        }
        finally
        {
            OnEnd?.Invoke();
        }
    }

    /// <summary>Runs to a place, as a guard does who steps in.</summary>
    public IEnumerator UnitGuard(Vector3 pos)
    {
        SetMove();
        yield return _body.Step(pos);
    }

    /// <summary>Drops onto the board. The end is told even if there is nothing to see.</summary>
    public IEnumerator ShowAni(Action? OnEnd)
    {
        try
        {
            yield return _body.Appear();
        }
        finally
        {
            OnEnd?.Invoke();
        }
    }

    public Routine? CreateJumpEffectThenDestroyEnd() => _body.RaiseDust();

    /// <summary>Ends a motion and puts the unit at the place.</summary>
    public void CloseTwPMove(Vector3 vpos) => _body.StopAt(vpos);

    public void ApplyCameraRotate(Vector3 v) => _body.TurnWithCamera(v);

    private bool Hops(WayType wayType) => wayType == WayType.JUMP && MoveType == ForceType.Army;
}

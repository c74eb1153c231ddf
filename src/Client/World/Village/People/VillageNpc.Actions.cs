using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

// What people do while nobody talks to them.
public sealed partial class VillageNpc
{
    private const float BaseWaitTime = 0.6f;
    private const float BaseSpActionTime = 1.8f;
    private const float StandingTime = 2;

    [Wired(".")] private TweenPosition TwnP = null!;

    private NpcAction _pose = NpcAction.Wait;
    private bool _playsDefault;
    private float _nextDefaultPose;
    private bool _hasWaited;

    /// <summary>When the next action is due, by <see cref="Clock.Time"/>.</summary>
    public double ActionTime { get; set; }

    /// <summary>Has actions of its row, which the village gives it in turn.</summary>
    public bool IsDriven => !_playsDefault && npcObj.ActionDatas.Count > 0;

    private NpcDirection aniDirection
    {
        get;
        set => Figure.Object.LocalScale = new Vector3((field = value) == NpcDirection.Right ? -1 : 1, 1, 1);
    }

    private void BeginActions(NpcObj row)
    {
        Rest();
        (aniDirection, _playsDefault) = (row.InitDirection, row.UseDefaultAction);
    }

    private void Rest() => ActionTime = Clock.Time;

    public void StandStill()
    {
        TwnP.Enabled = false;
        if (!_playsDefault)
            SetStateByAction(NpcAction.Wait);
    }

    /// <summary>From now on it waits a while, does its trick, and so on, whatever its row says.</summary>
    public void SetDefaultAction() => (_playsDefault, TwnP.Enabled) = (true, false);

    /// <summary>Turns the picture round; the way in which it walks next stays.</summary>
    public void SetMirror() => Figure.Object.LocalScale *= new Vector3(-1, 1, 1);

    /// <summary>Whether it is in that pose; what is neither waiting nor walking stands for the trick.</summary>
    public bool CheckAction(NpcAction action) => _pose == (action is NpcAction.Wait or NpcAction.Move ? action : NpcAction.Special);

    /// <summary>Begins the next action.</summary>
    /// <param name="speed">Of a plain walk, in units a second.</param>
    public void NpcWalk(float roadLeft, float roadRight, float speed)
    {
        TwnP.Enabled = false;
        var place = new Vector3(Object.LocalPosition.X, OrgPos.Y, 0);
        var action = DrawAction();
        if (action is { Distance: > 0 })
        {
            var duration = action.Distance / speed / (action.Speed > 0 ? action.Speed : 1);
            var target = TurnRound(place.X, action.Distance);
            if (IsTooFar(target, roadLeft, roadRight))
                target = TurnRound(place.X, action.Distance);
            (TwnP.from, TwnP.to, TwnP.duration) = (place, place with { X = target }, duration);
            TwnP.ResetToPlay();
            ActionTime = Clock.Time + duration;
        }
        else
        {
            var offset = action?.OffSet ?? default;
            Object.LocalPosition = place + new Vector3(Math.Max(offset.X, 0), offset.Y > 1 ? offset.Y : 0, 0);
            ActionTime += StandingTime;
        }

        if (action is { Mirror: true })
            SetMirror();
        SetStateByAction(action?.Action ?? NpcAction.Wait);
    }

    protected override void OnUpdate()
    {
        if (!_playsDefault || !IsLoadEnd || (_nextDefaultPose -= Clock.Delta) > 0)
            return;
        var waits = _pose == NpcAction.Special || !_hasWaited;
        _hasWaited = true;
        SetStateByAction(waits ? NpcAction.Wait : NpcAction.Special);
        _nextDefaultPose = waits ? BaseWaitTime * LookChance.Between(2, 5) : BaseSpActionTime;
    }

    private ActionData? DrawAction()
    {
        var actions = npcObj.ActionDatas;
        var total = 0;
        for (var i = 0; i < actions.Count; i++)
            total += WeightOf(actions[i]);
        var lot = LookChance.Below(total);
        for (var i = 0; i < actions.Count; i++)
        {
            if ((lot -= WeightOf(actions[i])) < 0)
                return actions[i];
        }

        return null;
    }

    private int WeightOf(ActionData action) => action.PreAction == NpcAction.None || CheckAction(action.PreAction) ? action.Prob : 0;

    /// <summary>Gives the end of a walk in the new direction.</summary>
    private float TurnRound(float x, float distance)
    {
        aniDirection = aniDirection == NpcDirection.Left ? NpcDirection.Right : NpcDirection.Left;
        return aniDirection == NpcDirection.Right ? x + distance : x - distance;
    }

    private bool IsTooFar(float x, float roadLeft, float roadRight)
    {
        var (left, right) = npcObj.MoveRange switch
        {
            [var toLeft, var toRight, ..] => (OrgPos.X - toLeft, OrgPos.X + toRight),
            [var whole] => (OrgPos.X - whole / 2, OrgPos.X + whole / 2),
            _ => (OrgPos.X, OrgPos.X),
        };
        var half = (Figure.Hero?.Get<Box>()?.Size.X ?? 0) / 2;
        return (right > 0 && x > right) || (left > 0 && x < left) || x > roadRight - half || x < roadLeft + half;
    }

    private void SetStateByAction(NpcAction action)
    {
        _pose = action is NpcAction.Move or NpcAction.Special ? action : NpcAction.Wait;
        Figure.Animator?.Play(action switch { NpcAction.Move => "rf", NpcAction.Special => "b", _ => "wf" });
    }
}

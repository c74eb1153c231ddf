using System.Collections;
using System.Numerics;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Units;

namespace MapSpace;

// The hero walks to a point that is tapped, or vanishes and appears there if the way is long or there is none.
public sealed partial class MapScreen
{
    private const float TeleportDistance = 1.5f;
    private const float HeroMoveSpeed = 1.5f;
    private const float AppearTime = 0.5f;

    // The leg that he is on; both are the same while he stands.
    private RemainsPoint? m_BetweenPointA;
    private RemainsPoint? m_BetweenPointB;
    private RemainsPoint? m_StandingRemainPoint;
    private RemainsPoint? m_TargetRemainPoint;
    private RemainsPoint.PointType StayRemainsPointType;
    private uint StayRemainPointId;
    private Routine? _walk;

    public enum WalkAniState : byte
    {
        Stay = 0,
        Teleport = 1,
        WalkStart = 2,
        Walking = 3,
    }

    /// <summary>The player wants what the hero's point stands for.</summary>
    public Signal<RemainsPoint> OnClickPointAction { get; } = new();

    public WalkAniState m_WalkAniState { get; private set; }

    /// <summary>Where the hero stands, or where he is going.</summary>
    public RemainsPoint? StandingPoint => m_StandingRemainPoint;

    /// <param name="click">Opens the point at the end of the way.</param>
    /// <param name="closeStage">An open stage page closes instead. Otherwise it stays, and the view keeps the hero beside it.</param>
    public void ClickRemainsGroupPoint(RemainsPoint? point, bool click, bool closeStage)
    {
        var refusal = !point.Alive() ? "point is null"
            : m_WalkAniState == WalkAniState.Teleport ? "is teleporting"
            : m_BetweenPointB == null ? "on select point is null" : null;
        if (refusal != null)
            EngineLog.Info(refusal);
        if (refusal != null || IsDrag || !IsRunning || MapWnd is not { Lock: false } window)
            return;
        if (window.IsShowStagePage && closeStage)
        {
            window.ClickOnReturn();
            return;
        }

        ShowAtOnce();
        if (point == m_StandingRemainPoint)
        {
            EndWalk();
            OnClickPointAction.Raise(point!);
            return;
        }

        var fades = m_TargetRemainPoint != null;
        StopWalk();
        var track = GetTrack(point!);
        m_StandingRemainPoint = m_TargetRemainPoint = point;
        _walk = StartRoutine(MoveAni(point!, track, fades || track.Count > 0, click, movePos: !closeStage));
    }

    /// <summary>Puts the hero on an area without a walk and opens it. Nothing happens for one that has no point.</summary>
    public void ToStageAreaPoint(StageAreaSetting stageArea)
    {
        if (FindPoint(stageArea.Id) is not { } point)
            return;
        StopWalk();
        StandOn(point);
        MoveCameraToHeroAndShowHero();
        OnClickPointAction.Raise(point);
    }

    /// <summary>Windows over the map leave gaps, through which it must not be played.</summary>
    private void TapPoint(RemainsPoint point)
    {
        if (!m_MapLock && (m_bHistroyMode || MainScreen.Instance?.HaveAnotherWnd() == false))
            ClickRemainsGroupPoint(point, click: false, closeStage: true);
    }

    private void RecallStayPoint()
    {
        if (Character is { NeedTutorial: true, TStep: 3 or 5 })
            StayRemainPointId = Character.TStep == 5 ? 1005u : 1002u;
        else if (PlayerSetting.CommonSetting is { } options)
            (StayRemainsPointType, StayRemainPointId) = ((RemainsPoint.PointType)options.StayRemainsPointType, options.StayStageAreaId);
    }

    /// <summary>The options learn of it at once, since they may be saved before the map is gone.</summary>
    private void Reach(RemainsPoint point)
    {
        // On a point he stands on its sign, and has no shadow of his own.
        (m_WalkAniState, MapHeroAni.IsShowShadow) = (WalkAniState.Stay, false);
        if (m_bHistroyMode)
            return;
        (StayRemainsPointType, StayRemainPointId) = (point.m_Type, point.m_ID);
        if (PlayerSetting.CommonSetting is { } options)
            (options.StayRemainsPointType, options.StayStageAreaId) = ((byte)point.m_Type, point.m_ID);
    }

    private void ForgetPoints() => m_StandingRemainPoint = m_BetweenPointA = m_BetweenPointB = m_TargetRemainPoint = null;

    private void HeadFor(RemainsPoint? point) => m_TargetRemainPoint = point;

    private void StandOn(RemainsPoint point)
    {
        m_StandingRemainPoint = m_BetweenPointA = m_BetweenPointB = point;
        MapHeroAni.StopTweenPosition();
        MapHeroAni.Object.LocalPosition = point.Object.LocalPosition;
        MapHeroAni.SetAniState(ImageHeroAni.AniState.Wait);
        RaiseMarkOf(point);
        Reach(point);
    }

    private void RaiseMarkOf(RemainsPoint raised)
    {
        foreach (var point in m_MapRemainPoints)
            point.SetIsNewest(point.IsNewest, point == raised, point.uHeroIcon);
    }

    private void StopWalk()
    {
        if (_walk is not { IsRunning: true })
            return;
        _walk.Stop();
        MapHeroAni.StopTweenPosition();
        StopCamera();
    }

    /// <summary>Whatever way he is on, he is at its end at once.</summary>
    private void EndWalk()
    {
        StopWalk();
        // In the mode that is being left, the point is none to come back to.
        if (m_StandingRemainPoint is { } point && m_bHistroyMode == (point.m_Type == RemainsPoint.PointType.History))
            StandOn(point);
    }

    private IEnumerator MoveAni(RemainsPoint target, List<RemainsPoint> track, bool fades, bool click, bool movePos)
    {
        var length = track.Zip(track.Skip(1), Distance).Sum();
        var walks = track.Count > 0 && (target.m_Type == RemainsPoint.PointType.History || length <= TeleportDistance);
        yield return walks ? WalkAni(track) : TeleportAni(target, fades);
        StandOn(target);
        Arrive(target);
        if (click)
            OnClickPointAction.Raise(target);
        if (movePos)
            LookAt(MapHeroAni.Object.Position + new Vector3(512 / Screen.Size.X, 0.1f, 0), FadeTime);
        if (TutorialWnd.Instance is { Kind: TutorialKind.Main, TutorialGroupId: (uint)TutorialGroup.Draw_Card, TutorialId: 0 } guide)
            guide.NextGuide();
    }

    private IEnumerator WalkAni(List<RemainsPoint> track)
    {
        var hero = MapHeroAni.Object;
        var half = Wait.Seconds(GlideTo(hero.Position) / 2);
        yield return half;
        StopCamera();
        yield return half;
        FollowHero(true);
        for (var i = 0; i < track.Count; i++)
        {
            var (point, place) = (track[i], track[i].Object.LocalPosition);
            var duration = Vector3.Distance(hero.LocalPosition, place) / HeroMoveSpeed;
            if (duration == 0)
                continue;
            m_WalkAniState = WalkAniState.WalkStart;
            hero.LocalScale = new Vector3(place.X < hero.LocalPosition.X ? HeroScale : -HeroScale, HeroScale, 1);
            if (IsCanDoCameraAni)
                LookAt(point.Object.Position, duration);
            MapHeroAni.RunTweenPosition(hero.LocalPosition, place, duration, 1);
            MapHeroAni.SetShadowColor(Color.White);
            MapHeroAni.IsShowShadow = true;
            MapHeroAni.SetAniState(ImageHeroAni.AniState.Move);
            (m_WalkAniState, m_BetweenPointA, m_BetweenPointB) = (WalkAniState.Walking, i > 0 ? track[i - 1] : m_BetweenPointB, point);
            yield return Wait.Seconds(duration * 0.75f);
            MapHeroAni.RunShadowTweenColor(Color.White.WithAlpha(0), duration * 0.25f);
            RaiseMarkOf(point);
            yield return Wait.Seconds(duration * 0.25f);
            Reach(point);
        }
    }

    private IEnumerator TeleportAni(RemainsPoint target, bool fades)
    {
        m_WalkAniState = WalkAniState.Teleport;
        FollowHero(true);
        var seen = MapRearCamera.ToViewport(MapHeroAni.Object.Position);
        var duration = GlideTo(target.Object.Position);
        if (fades && seen is { X: >= 0 and <= 1, Y: >= 0 and <= 1 })
            MapHeroAni.RunTweenAlpha(1, 0, duration, 1);
        else if (fades)
            MapHeroAni.SetAlpha(0);
        RaiseMarkOf(target);
        yield return Wait.Seconds(duration);
        MapHeroAni.RunTweenAlpha(0, 1, AppearTime, 1);
    }
}

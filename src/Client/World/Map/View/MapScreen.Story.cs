using System.Collections;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace MapSpace;

// Where the story goes on, and the ways there.
public sealed partial class MapScreen
{
    private const uint PointIdOfDrawCard = 1011;
    private const uint NowhereString = 714;

    private MainFlagSetting? _reported;

    /// <summary>The point that bears the mark of the next goal.</summary>
    public RemainsPoint? NextRemainsPoint { get; private set; }

    private EventPointSetting? NextEvent => Settings.EventPoints.FirstOrDefault(row => row.Id > Character.EventPointFlag);

    /// <summary>The story has moved on: the mark follows it, and what it has opened appears.</summary>
    public void CheckMainFlag()
    {
        if (m_bHistroyMode)
            return;
        var due = GetShownAreas().Select(area => area.Id).Concat(GetShownEvents().Select(shown => shown.Row.Id));
        if (due.SequenceEqual(m_MapRemainPoints.Select(point => point.m_ID)))
            MarkNextGoal();
        else
            UpdateMap();
    }

    /// <summary>Travels to the next goal, or opens it if the hero is there.</summary>
    public void MoveCameraToNextPoint()
    {
        if (NextRemainsPoint == null)
            AlertMessage.Create(NowhereString);
        else
            ClickRemainsGroupPoint(NextRemainsPoint, click: false, closeStage: true);
    }

    /// <summary>The tutorial's walk to the first summons.</summary>
    public IEnumerator MoveToPointOfDrawCard()
    {
        yield return Wait.Until(() => IsInitFinish);
        // The walk's end lets the tutorial go on, so without a walk it must go on here.
        if (m_MapRemainPoints.Find(point => point.m_ID == PointIdOfDrawCard) is { } goal && goal != m_StandingRemainPoint)
            ClickRemainsGroupPoint(goal, click: false, closeStage: true);
        else
            TutorialWnd.Instance?.NextGuide();
        Service<LoadingCanvas>().OnRunEnd = null;
    }

    private (uint Area, uint HeroIcon) GetNextGoal()
    {
        uint icon = 0;
        return (PlayerSetting.GetNextStageAreaID(ref icon), icon);
    }

    private void ForgetNextGoal() => NextRemainsPoint = null;

    private void MarkNextGoal()
    {
        var (area, icon) = GetNextGoal();
        NextRemainsPoint = FindPoint(area) ?? FindPoint(NextEvent?.Id ?? 0, RemainsPoint.PointType.EventPoint);
        foreach (var point in m_MapRemainPoints)
            point.SetIsNewest(point == NextRemainsPoint, point == m_StandingRemainPoint, point == NextRemainsPoint ? icon : 0);
        TopStatusBar.Instance?.UpdateNextStageArea(NextRemainsPoint?.PointName);
        ReportWonStep();
    }

    /// <summary>
    /// A won story stage is listed no more. If the game ended before its step was reported, the goal would stay on it for good.
    /// </summary>
    private void ReportWonStep()
    {
        var won = PlayerSetting.NextMainFlagLists.Find(flag => flag.TriggerAction == TriggerActionType.ClearStage && MapManager.StageIsPass(flag.TriggerValue));
        if (won != null && won != _reported)
            PlayerSetting.CheckMainFlagClear(won.TriggerAction, won.TriggerValue, out _reported);
    }

    private void Arrive(RemainsPoint point)
    {
        if (point.XmlStageArea is { } area && PlayerSetting.CheckMainFlagClear(TriggerActionType.IntoStageArea, area.Id, out var flag))
            MapWnd?.TellStory(flag!);
    }
}

/*
 * Turns a tap on a point of the map into the window, story or page that belongs to it.
 * ClickRemainsGroupPoint, which listens to the map's point taps, branches on what the point
 * carries. The area and event branches store the choice with Select before they open anything,
 * because the page and the village read it from those fields afterwards.
 */
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Hub;

namespace MapSpace;

// What a tap on the hero's point opens.
public sealed partial class MapWnd
{
    private ShortCutMode m_CutMode;
    private StageAreaSetting? m_NowClickStageArea;
    private EventPointSetting? m_NowClickEventPoint;

    /// <summary>What the view shows beside the page; without one, the hero.</summary>
    private RemainsPoint? m_RemainsPoint;

    /// <summary>
    /// Some slides, such as the one back to a shortcut's areas, run without the lock, so both are
    /// asked.
    /// </summary>
    private bool IsBusy => Lock || IsPageMoving;

    public void ClickRemainsGroupPoint(RemainsPoint? point)
    {
        if (IsBusy || point == null)
            return;
        // The first setting found decides: a point with both an area and an event point is treated
        // as an area.
        if (point.XmlStageArea is { } area)
            RemainPointForStageArea(point, area);
        else if (point.XmlEventPoint is { } row)
            RemainPointForEventPoint(point, row);
        else if (point.XmlHistoryStage is { } stage)
            LaunchWnd.Open(stage);
    }

    public void ClickStageObj(StageSetting? stage)
    {
        if (stage != null && !Lock)
            LaunchWnd.CheckAndOpen(stage);
    }

    private void Choose(StageAreaSetting? area) => m_NowClickStageArea = area;

    /// <summary>
    /// Writes all four fields together so that nothing of an earlier choice is left. A null point
    /// clears the area and the event, and PagePlace then falls back to the hero.
    /// </summary>
    private void Select(ShortCutMode mode, RemainsPoint? point) =>
        (m_CutMode, m_RemainsPoint, m_NowClickStageArea, m_NowClickEventPoint) = (mode, point, point?.XmlStageArea, point?.XmlEventPoint);

    private void RemainPointForStageArea(RemainsPoint point, StageAreaSetting area)
    {
        // With the page open this is a row's walk to where the hero stands already.
        if (IsShowStagePage)
            return;
        Select(ShortCutMode.None, point);
        // A story that is told uses up the tap. If TellStory answers false, the tap goes on to the
        // area itself.
        if (Service<PlayerSetting>().CheckMainFlagClear(TriggerActionType.IntoStageArea, area.Id, out var flag) && TellStory(flag!))
            return;
        // A passed Main_Simple stage does not count as something to do. If it is the one open
        // stage, hasStages is false: the tap enters an open village, else opens the page, or for
        // an Arena tries the gate below.
        var hasStages = m_MapManager.GetOpenStages(area.Id, m_Character, IgnoreLevel: false).Any(stage => stage.StageType switch
        {
            StageType.Main_Simple => !m_MapManager.StageIsPass(stage.Id),
            StageType.PVP or StageType.Dungeon => false,
            _ => true,
        });
        if (!hasStages && m_MapManager.VillageIsOpen(area.VillageID))
        {
            // The lock outlives this method; leaving the village or failing to open it gives it
            // back.
            SetLock(true);
            MapScreen.MoveCameraToTargetPoint(point.Object.Position);
            OpenVillageWnd();
        }
        else if (hasStages || area.AreaType != AreaType.Arena)
        {
            OpenPage();
        }
        else if (SystemGate.MayEnter(SysValSetting.ID.MonsterPVP_Open_Need_MainTrigger, SharedStrings.ArenaClosed))
        {
            Hub?.OpenPvpWndForQuest();
        }
    }

    private void RemainPointForEventPoint(RemainsPoint point, EventPointSetting row)
    {
        var stages = StageLists.OfEvent(row);
        // Returns before Select, so an event without stages leaves the earlier choice as it was.
        if (stages.Count == 0)
            return;
        Select(ShortCutMode.EventPoint, point);
        if (stages is [var only])
            LaunchWnd.Open(only);
        else
            OpenPage();
    }
}

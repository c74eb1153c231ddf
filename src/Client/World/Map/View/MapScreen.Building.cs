using System.Collections;
using System.Numerics;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Assets.Modules.ServerValues;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;

namespace MapSpace;

// What stands on the map: points for the open areas and for events between them, or for the stages of an old tale.
public sealed partial class MapScreen
{
    [Wired] private SceneObject PointParent = null!;
    [Wired] private SceneObject LinkParent = null!;
    [Wired] private SceneObject StageAreaNameArea = null!;
    [Wired] private SceneObject NewestArea = null!;
    [Wired] private Template PointPrefab = null!;
    [Wired] private Template LinePrefab = null!;

    private readonly List<RemainsPoint> m_MapRemainPoints = [];
    private readonly List<TrackLine> m_TrackLines = [];
    private Routine? _build;
    private uint m_nSelectHistroy;

    /// <summary>A build was asked for and has not come to its end; a hidden map makes up for it when it is shown.</summary>
    private bool _isBuildDue;

    /// <summary>The hero has not appeared yet.</summary>
    private bool NeedSetPosition = true;

    /// <summary>All points: areas by their ids, then events.</summary>
    public IReadOnlyList<RemainsPoint> stageAreas => m_MapRemainPoints;

    /// <summary>The map shows the stages of an old tale.</summary>
    public bool m_bHistroyMode { get; private set; }

    public bool IsInitFinish { get; private set; }

    /// <summary>The areas that the story has opened, by their ids. Those for testing need the server's leave.</summary>
    public static List<StageAreaSetting> GetOpenAreas()
    {
        var character = Service<Character>();
        var cheats = Service<ServerValueManager>().CheckSwitchOnOff(ServerSwitchData.Type.CheatMode);
        return
        [
            .. Service<MapManager>().GetOpenStageAreas(character.MainTalkFlag, character.EventPointFlag)
                .Where(area => cheats || area.AreaType != AreaType.TestStage).OrderBy(area => area.Id),
        ];
    }

    public RemainsPoint? FindPoint(uint id, RemainsPoint.PointType type = RemainsPoint.PointType.StageArea) =>
        m_MapRemainPoints.Find(point => point.m_Type == type && point.m_ID == id);

    public void UpdateMap()
    {
        _build?.Stop();
        _isBuildDue = true;
        if (IsRunning)
            _build = StartRoutine(Build());
    }

    /// <param name="area">The tale whose stages are shown; 0 for none yet.</param>
    public void SetToHistoryMode(bool on, uint area = 0)
    {
        (m_bHistroyMode, m_nSelectHistroy, IsInitFinish) = (on, area, false);
        UpdateMap();
    }

    private IEnumerator Build()
    {
        ClearStageArea();
        ShowMediumArea(true);
        SetWorldMapBG(m_bHistroyMode ? HistoryBackground : NormalBackground);
        var start = m_bHistroyMode ? AddHistoryPoints() : AddWorldPoints();
        if (start != null)
        {
            StandOn(start);
            if (!IsPageOpen)
                LookAt(start.Object.Position, 0);
        }

        if (!m_bHistroyMode)
            MarkNextGoal();
        if (start == null)
        {
            ShowHero(false);
        }
        else if (NeedSetPosition || m_bHistroyMode)
        {
            MoveCameraToHeroAndShowHero();
            yield return Wait.While(() => _reveal is { IsRunning: true });
        }
        else if (!m_MapLock)
        {
            ShowAtOnce();
        }

        NeedSetPosition = false;
        yield return Wait.Until(() => MapHeroAni.IsLoadEnd);
        (IsInitFinish, _isBuildDue) = (true, false);
    }

    private void ClearStageArea()
    {
        EndWalk();
        m_TrackLines.ForEach(line => line.Object.Destroy());
        m_TrackLines.Clear();
        m_MapRemainPoints.ForEach(point => point.Delete());
        m_MapRemainPoints.Clear();
        ForgetPoints();
        ForgetNextGoal();
    }

    /// <summary>Gives the point on which the hero stands.</summary>
    private RemainsPoint? AddWorldPoints()
    {
        PlayerSetting.UpdateNextMainFlagData();
        foreach (var area in GetShownAreas())
        {
            var point = AddPoint();
            point.SetData(area);
            foreach (var linked in area.AllLinkIds.Select(id => FindPoint(id)).OfType<RemainsPoint>())
                AddLine(point.Object.LocalPosition, linked.Object.LocalPosition);
        }

        foreach (var (row, from, to, share) in GetShownEvents())
            AddPoint().SetData(row, Vector3.Lerp(RemainsPoint.PlaceOf(from), RemainsPoint.PlaceOf(to), share), float.Lerp(from.RotationX, to.RotationX, share));
        // Arenas are on the map from the first day, long before they let anybody in.
        return FindPoint(StayRemainPointId, StayRemainsPointType)
            ?? m_MapRemainPoints.FindLast(point => point.XmlStageArea?.AreaType != AreaType.Arena) ?? m_MapRemainPoints.LastOrDefault();
    }

    private RemainsPoint? AddHistoryPoints()
    {
        foreach (var stage in MapManager.GetOpenStages(m_nSelectHistroy, Character, IgnoreLevel: false).Where(stage => stage.StageType == StageType.History))
            AddPoint().SetData(stage);
        HeadFor(m_MapRemainPoints.FirstOrDefault());
        return m_MapRemainPoints.LastOrDefault();
    }

    private static IEnumerable<StageAreaSetting> GetShownAreas() => GetOpenAreas().Where(area => area.Show);

    /// <summary>The events that are passed and the next one. A group's rows divide their way evenly, shown or not.</summary>
    private IEnumerable<(EventPointSetting Row, StageAreaSetting From, StageAreaSetting To, float Share)> GetShownEvents()
    {
        var rows = Settings.EventPoints;
        var shown = rows.Where(row => row.Id <= Character.EventPointFlag).ToList();
        var next = rows.Any(row => row.Id == Character.EventPointFlag)
            ? NextEvent is { } coming && coming.FromStageArea != GetNextGoal().Area ? coming : null
            : rows.FirstOrDefault();
        if (next != null && !shown.Contains(next))
            shown.Add(next);
        shown.RemoveAll(row => row.EventPointType == EventPointSetting.EventType.BattleEvent && !MapManager.StageIsOpen(row.Param1, Character, IgnoreLevel: false));
        foreach (var group in shown.GroupBy(row => row.GroupId))
        {
            var (place, parts) = (0, rows.Count(row => row.GroupId == group.Key) + 1f);
            foreach (var row in group.OrderBy(row => row.Id))
            {
                if (Settings.StageAreas.Find(row.FromStageArea) is { } from && Settings.StageAreas.Find(row.ToStageArea) is { } to)
                    yield return (row, from, to, ++place / parts);
            }
        }
    }

    private RemainsPoint AddPoint()
    {
        var point = PointPrefab.Copy<RemainsPoint>(PointParent);
        point.Object.SetLayer(MediumCanvas.Object.Layer);
        point.Join(WorldMapAxis, NewestArea, StageAreaNameArea);
        (point.Clicked, point.Dragged, point.DragEnded) = (TapPoint, Drag, DragEnd);
        m_MapRemainPoints.Add(point);
        return point;
    }

    private void AddLine(Vector3 from, Vector3 to)
    {
        if (from == to || m_TrackLines.Exists(line => line.CheckPoint(from, to)))
            return;
        var line = LinePrefab.Copy<TrackLine>(LinkParent);
        line.Object.SetLayer(MediumCanvas.Object.Layer);
        line.SetData(from, to);
        m_TrackLines.Add(line);
    }
}

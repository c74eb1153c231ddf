using System.Numerics;
using GameCore.MapGameCore;

namespace MapSpace;

// Ways over the map. A link leads only from the area that lists it.
public sealed partial class MapScreen
{
    /// <summary>A way between two areas over the given ones; empty if there is none.</summary>
    public static List<StageAreaSetting> FindTrack(StageAreaSetting start, StageAreaSetting target, List<StageAreaSetting> allOpenStageAreas) =>
        RouteSearch.Shortest(
            [start], target,
            area => area.AllLinkIds.Contains(target.Id) ? [target] : area.AllLinkIds.Select(id => allOpenStageAreas.Find(open => open.Id == id)),
            (_, _) => 1);

    /// <summary>The shortest way between two points; empty if there is none.</summary>
    /// <param name="passed">A point next to the start to which the hero is on his way, so that this leg counts for nothing.</param>
    public List<RemainsPoint> FindTrack(RemainsPoint start, RemainsPoint target, RemainsPoint? passed = null)
    {
        if (start == target)
            return [target];
        var areas = m_MapRemainPoints.Where(point => point.XmlStageArea != null).ToDictionary(point => point.m_ID);
        RemainsPoint?[] starts = start.XmlEventPoint is { } row ? [areas.GetValueOrDefault(row.FromStageArea), areas.GetValueOrDefault(row.ToStageArea)] : [start];
        return RouteSearch.Shortest(starts, target, Onwards, (from, to) => from == start && to == passed ? 0 : Distance(from, to));

        // Whoever is next to the target goes there and nowhere else.
        IEnumerable<RemainsPoint?> Onwards(RemainsPoint point)
        {
            if (point.XmlStageArea?.AllLinkIds is not { Count: > 0 } links)
                return [];
            if (target.XmlEventPoint is not { } goal)
                return links.Contains(target.m_ID) ? [target] : links.Select(areas.GetValueOrDefault);
            if (point.m_ID == goal.FromStageArea || point.m_ID == goal.ToStageArea)
                return [target];
            if (links.Contains(goal.FromStageArea) || links.Contains(goal.ToStageArea))
                return [areas.GetValueOrDefault(links.Contains(goal.FromStageArea) ? goal.FromStageArea : goal.ToStageArea)];
            return start.XmlEventPoint == null ? links.Select(areas.GetValueOrDefault) : [];
        }
    }

    private static float Distance(RemainsPoint from, RemainsPoint to) => (to.Object.LocalPosition - from.Object.LocalPosition).AsVector2().Length();

    /// <summary>The way from where the hero is, be it in the middle of a leg.</summary>
    private List<RemainsPoint> GetTrack(RemainsPoint target)
    {
        var ahead = m_BetweenPointB!;
        if (target.m_Type == RemainsPoint.PointType.History)
        {
            var between = m_MapRemainPoints.Where(point => point.m_ID >= Math.Min(ahead.m_ID, target.m_ID) && point.m_ID <= Math.Max(ahead.m_ID, target.m_ID));
            return [.. target.m_ID < ahead.m_ID ? between.Reverse() : between];
        }

        var isOnLeg = m_WalkAniState == WalkAniState.Walking;
        var start = isOnLeg ? m_BetweenPointA! : ahead;
        var track = start.XmlEventPoint is { } here && here.GroupId == target.XmlEventPoint?.GroupId
            ? [start, target]
            : FindTrack(start, target, isOnLeg ? ahead : null);
        if (isOnLeg && track.Count > 1 && track[1] == ahead)
            track.RemoveAt(0);
        return track;
    }
}

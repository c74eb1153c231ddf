using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>Bridges stand on piles, stepping stones on rock, and what they cross goes on below them.</remarks>
internal sealed partial class GroundLand
{
    private const int WidestBridge = 2;
    private const float SlabHeight = 0.3f;

    private static readonly Color Timber = Color.Parse("#C09468");

    /// <summary>Narrow across, and longer than that: stones in the water are none.</summary>
    private bool IsBridge(int x, int y)
    {
        if (!_look.HasBridges || _map.GetBattlePoint(x, y) is not { canMove: true, m_PointHide: false })
            return false;
        var (alongX, alongY) = (LandAlong(x, y, (1, 0)), LandAlong(x, y, (0, 1)));
        return Math.Min(alongX, alongY) <= WidestBridge && Math.Max(alongX, alongY) > WidestBridge;
    }

    /// <summary>Without bridges, narrow land that stands high in deep water is a row of stones: in one piece it would look like a wall.</summary>
    private bool IsSteppingStone(int x, int y) =>
        !_look.HasBridges && !IsOverPit(x, y) && _map.GetBattlePoint(x, y) is { canMove: true, m_PointHide: false, m_PointHeight: <= -1 }
        && Math.Min(LandAlong(x, y, (1, 0)), LandAlong(x, y, (0, 1))) <= WidestBridge;

    private bool IsCrossing(int x, int y) => IsBridge(x, y) || IsSteppingStone(x, y);

    private void AddSlab(Vector3 center, Color top) =>
        Solid.AddColumn(center - Vector3.UnitY * SlabHeight, SlabHeight, 1.34f, 1.28f, 4, Color.Mix(top, _look.Soil, 0.5f), top, 0.5f);

    /// <summary>How many squares lie between the deep water on both sides.</summary>
    private int LandAlong(int x, int y, (int X, int Y) step)
    {
        var count = 1;
        foreach (var way in new[] { 1, -1 })
        {
            for (var far = way; _map.GetBattlePoint(x + far * step.X, y + far * step.Y) is not { m_PointHide: true, canMove: false }; far += way, count++)
            {
                if (Away(x + far * step.X, y + far * step.Y) > 0)
                    return int.MaxValue;
            }
        }
        return count;
    }

    private void AddPiles(int x, int y, Vector3 center)
    {
        var bottom = IsOverPit(x, y) ? center.Y - 1.2f : WaterBed;
        if (IsSteppingStone(x, y))
            Solid.AddColumn(center with { Y = bottom }, center.Y - SlabHeight - bottom, 0.75f, 0.95f, 7, _look.Soil);
        else
        {
            foreach (var (dx, dy) in Sides)
            {
                var foot = center + (Outwards((dx, dy)) + Outwards((-dy, dx))) * 0.85f * Half;
                Solid.AddColumn(foot with { Y = bottom }, center.Y - 0.02f - bottom, 0.11f, 0.11f, 6, Color.Mix(Timber, Dusk, 0.45f));
            }
        }
        if (!IsOverPit(x, y))
            Solid.AddLevel(center with { Y = WaterBed - Below }, Half, _look.Soil);
    }

    private bool IsOverPit(int x, int y) => Sides.Any(side => IsPit(x + side.X, y + side.Y));
}

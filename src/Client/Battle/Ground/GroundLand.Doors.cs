using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>
/// Rows of shut doors between stone posts. They are thin and as high as a figure's chest, so that whoever stands behind one is seen.
/// </remarks>
internal sealed partial class GroundLand
{
    private const float DoorHeight = 1.25f;

    /// <summary>Nothing shines through them.</summary>
    public FacetBuilder Doors { get; } = new();

    private bool IsBlocked(int x, int y) => _map.GetBattlePoint(x, y) is { canMove: false, m_PointHide: false };

    private void AddDoor(int x, int y, Vector3 foot)
    {
        var stone = Color.Mix(_look.Rock, Color.White, 0.4f);
        var rows = Sides.Where(side => IsBlocked(x + side.X, y + side.Y)).ToList();
        AddShadow(foot, 1.1f);
        if (rows.Exists(side => side.X == 0) && rows.Exists(side => side.Y == 0))
        {
            // Where rows meet is a post, with a piece of wall towards each of them.
            AddStone(foot, new Vector3(0.5f, DoorHeight + 0.1f, 0.5f), stone);
            foreach (var side in rows)
                AddStone(foot + Outwards(side) * 0.5f, Across(side, 1, DoorHeight, 0.26f), stone);
            return;
        }
        // Around the board, they face it.
        (int X, int Y) along = rows.Count > 0 ? rows[0] : x < 1 || x > _map.m_Size.x ? (0, 1) : (1, 0);
        foreach (var end in new[] { -0.87f, 0.87f })
            AddStone(foot + Outwards(along) * end, Across(along, 0.26f, DoorHeight, 0.36f), stone);
        AddStone(foot + Vector3.UnitY * (DoorHeight - 0.16f), Across(along, 2 * Half, 0.16f, 0.3f), stone);
        var paint = Color.Mix(Roofs[(int)(Chance.Of(_seed + 81, x, y) * Roofs.Length)], Timber, 0.35f);
        Doors.AddBox(foot, Across(along, 1.5f, DoorHeight - 0.16f, 0.12f), Color.Mix(paint, Dusk, 0.3f));
        foreach (var way in new[] { 1, -1 })
            AddPanels(new Facade(Doors, foot, Outwards((along.Y, along.X)) * way), paint);
    }

    /// <summary>Two wings with two panels each, and their knobs.</summary>
    private static void AddPanels(Facade face, Color paint)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var middle = side * 0.36f;
            face.Add(middle - 0.34f, 0, middle + 0.34f, DoorHeight - 0.18f, 0.07f, Color.Mix(paint, Sunlight, 0.12f), paint);
            foreach (var (low, high) in new[] { (0.12f, 0.44f), (0.54f, 0.96f) })
                face.Add(middle - 0.22f, low, middle + 0.22f, high, 0.08f, Color.Mix(paint, Dusk, 0.35f), Color.Mix(paint, Dusk, 0.15f));
            face.Add(side * 0.11f - 0.05f, 0.44f, side * 0.11f + 0.05f, 0.56f, 0.1f, Sunlight);
        }
    }

    private void AddStone(Vector3 foot, Vector3 size, Color stone) => Doors.AddBox(foot, size, stone, Color.Mix(stone, Color.White, 0.3f));

    /// <summary>A size that is so long along a row, and so thick across it.</summary>
    private static Vector3 Across((int X, int Y) row, float length, float height, float thickness) =>
        row.X == 0 ? new Vector3(thickness, height, length) : new Vector3(length, height, thickness);
}

using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>
/// The tops of the columns tell the board at a glance: squares to walk on are bright tiles, the higher the brighter; an
/// edge that drops is lit, and a wall shades the ground at its foot.
/// </remarks>
internal sealed partial class GroundLand
{
    private const float Seam = 0.05f;
    private const float Brink = 0.11f;
    private const float Shadow = 0.6f;

    private static readonly Color Sunlight = Color.Parse("#FFF4C8");
    private static readonly Color Dusk = Color.Parse("#3A2F55");

    private Color TopColor(int x, int y, float height)
    {
        if (IsWater(x, y))
            return _look.Soil;
        var chance = Chance.Of(_seed + 11, x, y);
        if (_map.GetBattlePoint(x, y) is not { canMove: true })
            return Color.Mix(Color.Mix(_look.Grass, _look.Soil, 0.1f + chance * 0.1f), Dusk, 0.17f);
        // A faint chequered pattern lets players count the squares.
        return Color.Mix(IsBridge(x, y) ? Timber : _look.Grass, Sunlight, Math.Clamp(height * 0.15f, 0, 0.5f) + ((x + y) & 1) * 0.08f + chance * 0.03f);
    }

    private void AddTop(int x, int y, Vector3 center, Color top)
    {
        Solid.AddLevel(center, Half, top);
        if (IsWater(x, y))
            return;
        AddTiles(x, y, center, top);
        foreach (var (index, (dx, dy)) in Sides.Index())
        {
            // Each band lies a hair above the one before, or they would flicker where they cross.
            var level = center + Vector3.UnitY * 0.002f * (index + 1);
            var edge = center + Outwards((dx, dy)) * Half;
            var step = TopAt(x + dx, y + dy, edge) - TopAt(x, y, edge);
            if (step > 0.5f)
                AddBand(Overlay, level, (dx, dy), Shadow, Dusk.WithAlpha(0.4f), Dusk.WithAlpha(0));
            else if (step is null or < -0.05f)
                AddBand(Solid, level, (dx, dy), Brink, Color.Mix(top, Sunlight, 0.55f), Color.Mix(top, Sunlight, 0.3f));
            else if (_map.GetBattlePoint(x, y) != null)
                AddBand(Solid, level, (dx, dy), Seam, Color.Mix(top, Dusk, 0.16f), top);
        }
        if (!IsBridge(x, y) && _look.Floor is GroundFloor.Turf or GroundFloor.Rubble)
            AddTufts(x, y, center, top);
    }

    /// <summary>A level strip inside one edge of a square.</summary>
    private static void AddBand(FacetBuilder mesh, Vector3 center, (int X, int Y) side, float width, Color atEdge, Color inside)
    {
        var (start, end) = EdgeOf(center, side);
        var inwards = -Outwards(side) * width;
        mesh.Add(end, start, start + inwards, end + inwards, atEdge, inside);
    }

    /// <summary>Blades and pebbles. On the board they keep to the corners, clear of marks and feet.</summary>
    private void AddTufts(int x, int y, Vector3 center, Color top)
    {
        var isOnBoard = _map.GetBattlePoint(x, y) is { canMove: true };
        for (var i = 0; i < 4; i++)
        {
            float Draw(int n) => Chance.Of(_seed + 13 + i * 5 + n, x, y);
            if (Draw(0) > (isOnBoard ? 0.1f : 0.5f))
                continue;
            var corner = new Vector3((i & 1) * 2 - 1, 0, (i & 2) - 1);
            var foot = center + corner * (isOnBoard ? new Vector3(0.93f) : new Vector3(0.2f + Draw(1) * 0.6f, 0, 0.2f + Draw(2) * 0.6f));
            if (Draw(3) < 0.3f || _look.Floor == GroundFloor.Rubble)
            {
                Solid.AddBall(foot, new Vector3(0.11f, 0.08f, 0.09f), Color.Mix(top, Sunlight, 0.45f), _seed + x + i, 0.3f);
                continue;
            }

            for (var blade = -1; blade <= 1; blade++)
                Solid.AddColumn(foot + new Vector3(blade, 0, 1.5f * Math.Abs(blade) - 1) * 0.06f, 0.26f - 0.09f * Math.Abs(blade), 0.05f, 0, 3, Color.Mix(_look.Leaves, Sunlight, 0.15f));
        }
    }
}

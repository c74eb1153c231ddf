using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <summary>Builds the surfaces of a <see cref="BattleGround"/>, column by column.</summary>
internal sealed partial class GroundLand
{
    private const float Half = 1;

    // The coloured squares of the board lie on the land, not in it.
    private const float Below = 0.05f;

    // A square may stand on its edge; the land follows it to 60 degrees.
    private const float Steepest = 1.74f;

    // So far the land goes on around the board.
    private const int Rim = 3;
    private const float WaterLevel = -0.4f;
    private const float WaterBed = -0.75f;

    // The ground of a pit is as dark as the sky, and goes on beyond all that is in view.
    private const float PitFloor = -12;
    private const float FarOut = 150;

    private static readonly (int X, int Y)[] Sides = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly BattleGround _look;
    private readonly BattleMap _map;
    private readonly int _seed;
    private readonly float _highest;

    public GroundLand(BattleGround look, BattleMap map)
    {
        _look = look;
        _map = map;
        _seed = look.Map.Sum(letter => letter);
        _highest = Enumerable.Range(0, map.m_Size.x * map.m_Size.y).Max(i => HeightAt(i % map.m_Size.x + 1, i / map.m_Size.x + 1) ?? 0);
        for (var y = 1 - Rim; y <= map.m_Size.y + Rim; y++)
        {
            for (var x = 1 - Rim; x <= map.m_Size.x + Rim; x++)
                AddColumn(x, y);
        }
        AddSurroundings();
        if (look.HasPits)
            Solid.AddLevel(new Vector3(0, PitFloor, 0), FarOut, Color.Mix(look.Sky, look.Horizon, 0.4f));
    }

    public FacetBuilder Solid { get; } = new();

    public FacetBuilder Water { get; } = new();

    /// <summary>Shadows that lie on the land, and the sides of the water: drawn before its surface, the far ones don't show through it.</summary>
    public FacetBuilder Overlay { get; } = new();

    private void AddColumn(int x, int y)
    {
        if (HeightAt(x, y) is not { } height)
            return;
        var center = PlaceOf(x, y, height);
        var chance = Chance.Of(_seed, x, y);
        var top = TopColor(x, y, height);
        var isStone = IsSteppingStone(x, y);
        foreach (var (dx, dy) in isStone ? [] : Sides)
            AddSide(x, y, center, (dx, dy), top);
        // What lies on the top slopes with it. Shadows do so too; the things that throw them stand upright.
        var slope = SlopeAt(x, y);
        Solid.Bend = Overlay.Bend = Gates.Bend = slope == default ? null : place => place + Vector3.UnitY * Vector3.Dot(slope, place - center);
        if (isStone)
            AddSlab(center, top);
        else
            AddTop(x, y, center, top);
        AddGates(x, y, center);
        Solid.Bend = null;
        if (IsCrossing(x, y))
            AddPiles(x, y, center);
        if (IsWater(x, y) || (IsCrossing(x, y) && !IsOverPit(x, y)))
            AddWater(x, y);
        else if (_map.GetBattlePoint(x, y) is { canMove: false })
            AddThing(_look.Blocks, center, 2.3f, x, y);
        else if (_map.GetBattlePoint(x, y) == null && chance > 0.62f)
            AddThing(_look.Border, center, 1.5f + chance, x, y);
    }

    private void AddSide(int x, int y, Vector3 center, (int X, int Y) side, Color top)
    {
        var next = HeightAt(x + side.X, y + side.Y);
        var (start, end) = EdgeOf(center, side);
        (start.Y, end.Y) = (TopAt(x, y, start)!.Value, TopAt(x, y, end)!.Value);
        var (atStart, atEnd) = (TopAt(x + side.X, y + side.Y, start) ?? Depth(x, y), TopAt(x + side.X, y + side.Y, end) ?? Depth(x, y));
        if (IsCrossing(x + side.X, y + side.Y) && !IsBridge(x, y))
            atStart = atEnd = IsOverPit(x + side.X, y + side.Y) ? Depth(x, y) : WaterBed;
        if (atStart >= start.Y && atEnd >= end.Y)
            return;
        var bottom = MathF.Min(MathF.Min(atStart, atEnd), MathF.Min(start.Y, end.Y));
        Vector3 LipBelow(Vector3 corner) => corner with { Y = MathF.Max(bottom, corner.Y - 0.22f) };
        Solid.Add(start, end, LipBelow(end), LipBelow(start), top, Color.Mix(top, _look.Soil, 0.35f));
        if (MathF.Max(LipBelow(start).Y, LipBelow(end).Y) > bottom && !IsBridge(x, y))
            Solid.AddWall(LipBelow(start), LipBelow(end), bottom, _look.Soil, next == null ? _look.Rock : Color.Mix(_look.Soil, _look.Rock, 0.3f));
    }

    private void AddWater(int x, int y)
    {
        var center = PlaceOf(x, y, WaterLevel);
        Water.AddLevel(center, Half, Color.Mix(_look.Water, Color.White.WithAlpha(_look.Water.A), ((x + y) & 1) * 0.08f));
        foreach (var (dx, dy) in Sides)
        {
            var (start, end) = EdgeOf(center + Outwards((dx, dy)) * 0.02f, (dx, dy));
            var foam = Color.Mix(_look.Water, Sunlight, 0.7f);
            if (HeightAt(x + dx, y + dy) == null)
                Overlay.AddWall(start, end, WaterLevel - 0.5f, Color.Mix(_look.Water, Color.White.WithAlpha(_look.Water.A), 0.3f), _look.Water.WithAlpha(0));
            else if (!IsWater(x + dx, y + dy) && !IsCrossing(x + dx, y + dy))
                AddBand(Water, center, (dx, dy), 0.35f, foam, foam.WithAlpha(0));
        }
    }

    /// <summary>How high the land stands on a square, or nothing beyond its edge.</summary>
    private float? HeightAt(int x, int y)
    {
        if (IsPit(x, y))
            return null;
        if (_map.GetBattlePoint(x, y) is { } point)
            return point.m_PointHide ? WaterBed : -point.m_PointHeight;
        var away = Away(x, y);
        if (_look.Surroundings != GroundSurroundings.Land)
            return away == 1 ? HeightAt(Math.Clamp(x, 1, _map.m_Size.x), Math.Clamp(y, 1, _map.m_Size.y)) - (IsWater(x, y) ? 0 : 0.12f) : null;
        if (away > Rim || (away > 1 && !IsWater(x, y) && Chance.Of(_seed + 3, x, y) < (away - 1) * 0.42f))
            return null;
        return IsWater(x, y) ? WaterBed : -0.3f * (away - 1) - 0.12f;
    }

    /// <summary>How high a column's top is at a place on it.</summary>
    private float? TopAt(int x, int y, Vector3 place) => HeightAt(x, y) - Below + Vector3.Dot(SlopeAt(x, y), place - PlaceOf(x, y, 0));

    /// <summary>How much the top of a tilted square rises along the world's x and z.</summary>
    private Vector3 SlopeAt(int x, int y)
    {
        if (_map.GetBattlePoint(x, y) is not { m_PointHide: false } point)
            return default;
        var normal = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(point.m_PointRV3));
        float Rise(float lean) => lean == 0 ? 0 : Math.Clamp(-lean / normal.Z, -Steepest, Steepest);
        return new Vector3(Rise(normal.X), 0, Rise(normal.Y));
    }

    /// <summary>How many squares beyond the board's edge; 0 or less on the board.</summary>
    private int Away(int x, int y) => Math.Max(Math.Max(1 - x, x - _map.m_Size.x), Math.Max(1 - y, y - _map.m_Size.y));

    /// <summary>Water runs from hidden squares at the border to the edge of the land.</summary>
    private bool IsWater(int x, int y) =>
        _map.GetBattlePoint(Math.Clamp(x, 1, _map.m_Size.x), Math.Clamp(y, 1, _map.m_Size.y)) is { m_PointHide: true };

    private bool IsPit(int x, int y) => (_look.HasPits || _look.Surroundings == GroundSurroundings.Sea)
        && _map.GetBattlePoint(Math.Clamp(x, 1, _map.m_Size.x), Math.Clamp(y, 1, _map.m_Size.y)) is { m_PointHide: true, canMove: false };

    /// <summary>Where a column ends below: deep in the middle, as if the island had been torn out of the ground.</summary>
    private float Depth(int x, int y)
    {
        if (_look.Surroundings == GroundSurroundings.Sea)
            return SeaLevel - 0.3f;
        if (_look.HasPits)
            return PitFloor;
        var (width, height) = (_map.m_Size.x + 2 * Rim, _map.m_Size.y + 2 * Rim);
        var (u, v) = ((x - 0.5f - _map.m_Size.x / 2f) / width * 2, (y - 0.5f - _map.m_Size.y / 2f) / height * 2);
        return -2.2f - 4 * MathF.Max(0, 1 - u * u - v * v) - 1.4f * Chance.Of(_seed + 5, x, y);
    }

    /// <summary>Columns of the board run against the axes of the world.</summary>
    private static Vector3 Outwards((int X, int Y) side) => new(-side.X, 0, -side.Y);

    private static (Vector3 Start, Vector3 End) EdgeOf(Vector3 center, (int X, int Y) side)
    {
        var outwards = Outwards(side) * Half;
        var along = new Vector3(-outwards.Z, 0, outwards.X);
        return (center + outwards - along, center + outwards + along);
    }

    private static Vector3 PlaceOf(int x, int y, float height) => new(-2 * (x - 1), height - Below, -2 * (y - 1));
}

using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <summary>Builds the surfaces of a <see cref="BattleGround"/>, column by column.</summary>
internal sealed class GroundLand
{
    private const float Half = 1;

    // The coloured squares of the board lie on the land, not in it.
    private const float Below = 0.05f;

    // So far the land goes on around the board.
    private const int Rim = 3;
    private const float WaterLevel = -0.4f;
    private const float WaterBed = -0.75f;

    private static readonly (int X, int Y)[] Sides = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly BattleGround _look;
    private readonly BattleMap _map;
    private readonly int _seed;

    public GroundLand(BattleGround look, BattleMap map)
    {
        _look = look;
        _map = map;
        _seed = look.Map.Sum(letter => letter);
        for (var y = 1 - Rim; y <= map.m_Size.y + Rim; y++)
        {
            for (var x = 1 - Rim; x <= map.m_Size.x + Rim; x++)
                AddColumn(x, y);
        }
    }

    public FacetBuilder Solid { get; } = new();

    public FacetBuilder Water { get; } = new();

    private void AddColumn(int x, int y)
    {
        if (HeightAt(x, y) is not { } height)
            return;
        var center = PlaceOf(x, y, height);
        var chance = Chance.Of(_seed, x, y);
        // A faint chequered pattern lets players count the squares.
        var top = Color.Mix(IsWater(x, y) ? _look.Soil : _look.Grass, Color.White, ((x + y) & 1) * 0.07f + chance * 0.05f);
        Solid.AddLevel(center, Half, top);
        foreach (var (dx, dy) in Sides)
            AddSide(x, y, center, (dx, dy), top);
        if (IsWater(x, y))
            AddWater(x, y);
        else if (_map.GetBattlePoint(x, y) is { canMove: false })
            AddThing(_look.Blocks, center, 2.3f, x, y);
        else if (_map.GetBattlePoint(x, y) == null && chance > 0.62f)
            AddThing(_look.Border, center, 1.5f + chance, x, y);
    }

    private void AddSide(int x, int y, Vector3 center, (int X, int Y) side, Color top)
    {
        var next = HeightAt(x + side.X, y + side.Y);
        var bottom = next - Below ?? Depth(x, y);
        if (bottom >= center.Y)
            return;
        // Columns of the board run against the axes of the world.
        var outwards = new Vector3(-side.X, 0, -side.Y) * Half;
        var along = new Vector3(-outwards.Z, 0, outwards.X);
        var (start, end) = (center + outwards - along, center + outwards + along);
        var lip = MathF.Max(bottom, center.Y - 0.22f);
        Solid.AddWall(start, end, lip, top, Color.Mix(top, _look.Soil, 0.35f));
        if (lip > bottom)
            Solid.AddWall(start with { Y = lip }, end with { Y = lip }, bottom, _look.Soil, next == null ? _look.Rock : Color.Mix(_look.Soil, _look.Rock, 0.3f));
    }

    private void AddWater(int x, int y)
    {
        var center = PlaceOf(x, y, WaterLevel);
        Water.AddLevel(center, Half, Color.Mix(_look.Water, Color.White.WithAlpha(_look.Water.A), ((x + y) & 1) * 0.08f));
        foreach (var (dx, dy) in Sides)
        {
            if (HeightAt(x + dx, y + dy) != null)
                continue;
            var outwards = new Vector3(-dx, 0, -dy) * (Half + 0.02f);
            var along = new Vector3(-outwards.Z, 0, outwards.X);
            Water.AddWall(center + outwards - along, center + outwards + along, WaterLevel - 4, Color.Mix(_look.Water, Color.White.WithAlpha(_look.Water.A), 0.3f), _look.Water.WithAlpha(0));
        }
    }

    private void AddThing(SceneryThing[] things, Vector3 center, float size, int x, int y)
    {
        if (things.Length == 0)
            return;
        var thing = things[(int)(Chance.Of(_seed + 7, x, y) * things.Length)];
        var color = thing is SceneryThing.Rock or SceneryThing.Pillar ? Color.Mix(_look.Rock, Color.White, 0.35f) : _look.Leaves;
        SceneryThings.Add(Solid, thing, center, size, color, _seed + x * 31 + y);
    }

    /// <summary>How high the land stands on a square, or nothing beyond its edge.</summary>
    private float? HeightAt(int x, int y)
    {
        if (_map.GetBattlePoint(x, y) is { } point)
            return point.m_PointHide ? WaterBed : point.GetPointLayer();
        var away = Math.Max(Math.Max(1 - x, x - _map.m_Size.x), Math.Max(1 - y, y - _map.m_Size.y));
        if (away > Rim || (away > 1 && Chance.Of(_seed + 3, x, y) < (away - 1) * 0.42f))
            return null;
        return IsWater(x, y) ? WaterBed : -0.3f * (away - 1) - 0.12f;
    }

    /// <summary>Water runs from hidden squares at the border to the edge of the land.</summary>
    private bool IsWater(int x, int y) =>
        _map.GetBattlePoint(Math.Clamp(x, 1, _map.m_Size.x), Math.Clamp(y, 1, _map.m_Size.y)) is { m_PointHide: true };

    /// <summary>Where a column ends below: deep in the middle, as if the island had been torn out of the ground.</summary>
    private float Depth(int x, int y)
    {
        var (width, height) = (_map.m_Size.x + 2 * Rim, _map.m_Size.y + 2 * Rim);
        var (u, v) = ((x - 0.5f - _map.m_Size.x / 2f) / width * 2, (y - 0.5f - _map.m_Size.y / 2f) / height * 2);
        return -2.2f - 4 * MathF.Max(0, 1 - u * u - v * v) - 1.4f * Chance.Of(_seed + 5, x, y);
    }

    private static Vector3 PlaceOf(int x, int y, float height) => new(-2 * (x - 1), height - Below, -2 * (y - 1));
}

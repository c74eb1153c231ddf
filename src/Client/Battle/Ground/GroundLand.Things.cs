using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>What stands on the land.</remarks>
internal sealed partial class GroundLand
{
    /// <summary>Tall things close to the board, by the side on which they stand: -1, 0 or 1 along its x and y.</summary>
    public Dictionary<(int X, int Y), FacetBuilder> Fringes { get; } = [];

    public FacetBuilder Gates { get; } = new();

    private void AddThing(SceneryThing[] things, Vector3 foot, float size, int x, int y)
    {
        // What fills its square makes rows; the rest stands alone.
        var isInRow = Away(x, y) <= 0 && Sides.Any(side => IsBlocked(x + side.X, y + side.Y));
        if (Array.FindAll(things, other => FillsSquare(other) == isInRow) is { Length: > 0 } fitting)
            things = fitting;
        if (things.Length == 0)
            return;
        var thing = things[(int)(Chance.Of(_seed + 7, x, y) * things.Length)];
        var isStone = thing is SceneryThing.Rock or SceneryThing.Pillar or SceneryThing.Statue or SceneryThing.Wall or SceneryThing.Cart;
        var color = thing == SceneryThing.Boulder ? Color.Mix(_look.Soil, _look.Rock, 0.35f)
            : isStone ? Color.Mix(_look.Rock, Color.White, 0.35f)
            : _look.Leaves;
        if (thing == SceneryThing.Door)
        {
            AddDoor(x, y, foot);
            return;
        }
        if (FillsSquare(thing))
        {
            SceneryThings.Add(Solid, thing, foot, 2 * Half, color, _seed + x * 31 + y);
            return;
        }
        var isLow = thing is SceneryThing.Bush or SceneryThing.Rock or SceneryThing.Mushroom or SceneryThing.Crate
            or SceneryThing.Barrel or SceneryThing.Cart or SceneryThing.Wreck;
        var side = (x.CompareTo(Math.Clamp(x, 1, _map.m_Size.x)), y.CompareTo(Math.Clamp(y, 1, _map.m_Size.y)));
        var mesh = Solid;
        if (!isLow && Away(x, y) is 1 or 2)
            mesh = FringeOf(side);
        else
            AddShadow(foot, isLow ? 0.95f : 0.7f);
        if (Away(x, y) <= 0)
        {
            // What is low must fill its square, to be taken for an obstacle. Whoever shines through a high pillar seems to stand on it.
            size = isLow ? size * 1.3f : thing is SceneryThing.Pillar or SceneryThing.Statue ? 1.3f : size;
        }
        SceneryThings.Add(mesh, thing, foot, size, color, _seed + x * 31 + y);
    }

    private static bool FillsSquare(SceneryThing thing) => thing >= SceneryThing.Wall;

    private FacetBuilder FringeOf((int X, int Y) side) => Fringes.TryGetValue(side, out var fringe) ? fringe : Fringes[side] = new FacetBuilder();

    /// <summary>Bars between two squares to walk on, where the way from one to the other is closed.</summary>
    private void AddGates(int x, int y, Vector3 center)
    {
        const int Bars = 7;
        foreach (var direct in MoveDirects.All)
        {
            var step = direct.ToStep();
            if (_map.GetBattlePoint(x, y) is not { canMove: true } point || point[direct.ToWay()] != WayType.CANTMOVE
                || _map.GetBattlePoint(x + step.x, y + step.y) is not { canMove: true })
                continue;
            var (start, end) = EdgeOf(center, (step.x, step.y));
            var iron = Color.Mix(_look.Rock, Sunlight, 0.6f);
            for (var bar = 0; bar < Bars; bar++)
                Gates.AddColumn(Vector3.Lerp(start, end, (bar + 0.5f) / Bars), 1.1f + 0.4f * MathF.Sin(MathF.PI * (bar + 0.5f) / Bars), 0.08f, 0.04f, 4, iron);
            var rail = Vector3.UnitY * 0.85f;
            Gates.AddWall(start + rail, end + rail, start.Y + 0.7f, iron, iron);
        }
    }

    private void AddShadow(Vector3 foot, float radius)
    {
        const int Corners = 12;
        var middle = foot + new Vector3(0, 0.015f, 0);
        Vector3 At(int i) => middle + new Vector3(MathF.Cos(MathF.Tau * i / Corners), 0, MathF.Sin(MathF.Tau * i / Corners)) * radius;
        for (var i = 0; i < Corners; i++)
            Overlay.Add(middle, At(i + 1), At(i), Dusk.WithAlpha(0.7f), Dusk.WithAlpha(0), Dusk.WithAlpha(0));
    }
}

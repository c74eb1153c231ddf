using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>What stands on the land.</remarks>
internal sealed partial class GroundLand
{
    /// <summary>Tall things close to the board, by the side on which they stand: -1, 0 or 1 along its x and y.</summary>
    public Dictionary<(int X, int Y), FacetBuilder> Fringes { get; } = [];

    private void AddThing(SceneryThing[] things, Vector3 foot, float size, int x, int y)
    {
        if (things.Length == 0)
            return;
        var thing = things[(int)(Chance.Of(_seed + 7, x, y) * things.Length)];
        var color = thing is SceneryThing.Rock or SceneryThing.Pillar ? Color.Mix(_look.Rock, Color.White, 0.35f) : _look.Leaves;
        var isLow = thing is SceneryThing.Bush or SceneryThing.Rock or SceneryThing.Mushroom or SceneryThing.Crate;
        var side = (x.CompareTo(Math.Clamp(x, 1, _map.m_Size.x)), y.CompareTo(Math.Clamp(y, 1, _map.m_Size.y)));
        var mesh = Solid;
        if (!isLow && Away(x, y) is 1 or 2)
            mesh = Fringes.TryGetValue(side, out var fringe) ? fringe : Fringes[side] = new FacetBuilder();
        else
            AddShadow(foot, isLow ? 0.95f : 0.7f);
        // What is low must fill its square, to be taken for an obstacle.
        SceneryThings.Add(mesh, thing, foot, isLow && Away(x, y) <= 0 ? size * 1.3f : size, color, _seed + x * 31 + y);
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

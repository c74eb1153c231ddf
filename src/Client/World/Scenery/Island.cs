/*
 * Builds an island as two meshes when the component is created: the land with its things on the
 * object itself, and a see-through strip of shallow water on a child. Both take their outline from
 * Corner, which draws it from Shape through Chance, so the strip follows the coast and equal
 * settings give an equal island. The properties are read while OnCreated runs and must be set
 * before it; a later change does not rebuild the meshes.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>An island of the world map, with a free place in its middle where the map's point stands.</summary>
public sealed class Island : Component
{
    private const int Sides = 18;

    private static readonly Color Stone = Color.Parse("#A8A3B5");

    // From the middle to below the water: how far out, how high, and whether it is grass, beach or the sea's ground.
    private static readonly (float Out, float High)[] Rings = [(0.4f, 0.07f), (0.68f, 0.055f), (0.8f, 0.02f), (1, 0.008f), (1.12f, -0.05f)];

    public float Size { get; set; } = 0.42f;

    public Color Grass { get; set; } = Color.Parse("#8CC065");

    public Color Beach { get; set; } = Color.Parse("#F0DCA8");

    public Color Leaves { get; set; } = Color.Parse("#4F9A5C");

    public Color Roofs { get; set; } = Color.Parse("#D9704F");

    /// <summary>What stands on it, the first things nearest to the back.</summary>
    public SceneryThing[] Things { get; set; } = [SceneryThing.Tree, SceneryThing.Tree, SceneryThing.Bush];

    /// <summary>Another number gives another coast.</summary>
    public int Shape { get; set; }

    protected override void OnCreated()
    {
        var mesh = new FacetBuilder();
        AddLand(mesh);
        AddThings(mesh);
        Object.GetOrAdd<MeshView>().Mesh = mesh.Build();
        // The strip needs an object of its own because its MeshView is see-through and unlit, and
        // those settings would otherwise fall on the land too.
        var shallows = new SceneObject("shallows", Object);
        shallows.SetLayerOfAll(Object.Layer);
        var water = shallows.Add<MeshView>();
        (water.IsSeeThrough, water.IsLit) = (true, false);
        water.Mesh = Shallows();
    }

    private void AddLand(FacetBuilder mesh)
    {
        var middle = new Vector3(0, Rings[0].High * Size * 2, 0);
        for (var side = 0; side < Sides; side++)
        {
            mesh.Add(middle, Corner(0, side + 1), Corner(0, side), Grass);
            for (var ring = 1; ring < Rings.Length; ring++)
            {
                var color = ring == 1 ? Color.Mix(Grass, Color.White, Chance.Of(Shape, ring, side) * 0.1f)
                    : ring == 2 ? Color.Mix(Grass, Beach, 0.45f)
                    : Beach;
                mesh.Add(Corner(ring - 1, side), Corner(ring - 1, side + 1), Corner(ring, side + 1), Corner(ring, side), color);
            }
        }
    }

    private void AddThings(FacetBuilder mesh)
    {
        // A step of 0.62 radians is about 36 degrees: index 0 stands straight behind, 1 one step
        // to the right, 2 one step to the left, 3 two steps to the right.
        for (var i = 0; i < Things.Length; i++)
        {
            // Behind the free place first, then along both sides towards the front.
            var angle = MathF.PI / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2) * 0.62f;
            // Ring 0 reaches less than 0.4 * 1.2 = 0.48 of Size, and things begin at 0.5, so the
            // middle stays free.
            var far = (0.5f + 0.12f * Chance.Of(Shape + 9, i, 1)) * Size;
            var foot = new Vector3(MathF.Cos(angle) * far, Rings[1].High * Size * 2, MathF.Sin(angle) * far);
            var color = Things[i] switch
            {
                SceneryThing.Rock or SceneryThing.Pillar => Stone,
                SceneryThing.House or SceneryThing.Tower => Roofs,
                _ => Leaves,
            };
            SceneryThings.Add(mesh, Things[i], foot, Size * (0.62f + 0.2f * Chance.Of(Shape + 9, i, 2)), color, Shape * 17 + i);
        }
    }

    private Mesh Shallows()
    {
        var mesh = new FacetBuilder();
        var (near, far) = (Color.Parse("#E8FFF6B0"), Color.Parse("#A8ECE400"));
        for (var side = 0; side < Sides; side++)
        {
            // Shares 0.8 and 1.45 of ring 3 let the strip begin over the beach and end beyond the
            // land, whose last ring is at 1.12.
            Vector3 At(int corner, float share) => Corner(3, corner) * new Vector3(share, 0, share) + new Vector3(0, 0.01f, 0);
            mesh.Add(At(side, 0.8f), At(side + 1, 0.8f), At(side + 1, 1.45f), At(side, 1.45f), near, far);
        }

        return mesh.Build();
    }

    private Vector3 Corner(int ring, int side)
    {
        // Corner 18 has to be corner 0 again, chance included, or the coast would not close.
        side %= Sides;
        var (sin, cos) = MathF.SinCos(MathF.Tau * side / Sides);
        // Two corners share the first draw, which makes bays wider than one facet; the second
        // varies each corner. The result runs from 0.8 to just under 1.2: draws of 0.5 and 0.5
        // give 0.8 + 0.4 * 0.5 * 0.8 = 0.96.
        var bay = 0.8f + 0.4f * Chance.Of(Shape, side / 2, 0) * (0.6f + 0.4f * Chance.Of(Shape, side, 1));
        var far = Rings[ring].Out * Size * bay;
        return new Vector3(cos * far, Rings[ring].High * Size * 2, sin * far);
    }
}

using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>A small white cloud, made of a few puffs.</summary>
public sealed class Cloud : Component
{
    private static readonly Color Below = Color.Parse("#D5E6F2");

    public float Size { get; set; } = 0.3f;

    /// <summary>Another number gives another cloud.</summary>
    public int Shape { get; set; }

    protected override void OnCreated()
    {
        // Flat colours look soft; facets in the sun would look like crumpled paper.
        var mesh = new FacetBuilder();
        for (var puff = -2; puff <= 2; puff++)
        {
            var height = (1 - Math.Abs(puff) * 0.28f) * (0.8f + 0.4f * Chance.Of(Shape, puff, 1));
            var place = new Vector3(puff * 0.62f, height * 0.2f, (Chance.Of(Shape, puff, 2) - 0.5f) * 0.5f);
            var size = new Vector3(0.6f, 0.5f * height, 0.5f);
            mesh.AddBall((place - new Vector3(0, 0.14f, 0.1f)) * Size, size * Size, Below, 0, 0);
            mesh.AddBall(place * Size, size * Size, Color.White, 0, 0);
        }

        var view = Object.GetOrAdd<MeshView>();
        (view.Mesh, view.IsLit) = (mesh.Build(), false);
    }
}

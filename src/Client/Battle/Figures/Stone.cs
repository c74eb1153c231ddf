using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace BattleSpace;

/// <summary>A rough ball: what the layouts of solid figures are put together from.</summary>
public sealed class Stone : Component
{
    /// <summary>From its middle to its sides.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    public Color Paint { get; set; } = Color.White;

    /// <summary>Each number gives another shape; 0 an even one.</summary>
    public int Seed { get; set; }

    /// <summary>As bright in the shade as in the sun.</summary>
    public bool Glows { get; set; }

    protected override void OnCreated()
    {
        var facets = new FacetBuilder();
        facets.AddBall(Vector3.Zero, Size, Paint, Seed, Seed == 0 ? 0 : 0.1f);
        var view = Object.Add<MeshView>();
        (view.Mesh, view.IsLit, view.IsFoggy, view.HidesWholly) = (facets.Build(), !Glows, false, true);
    }
}

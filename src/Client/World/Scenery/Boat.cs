/*
 * Builds hull, deck, mast and two sails into one FacetBuilder when the component is created, then
 * hands the mesh to the object's MeshView. Shapes are written for a boat of size 1 and scaled by
 * Size, so Size and Sail must be set before OnCreated runs; a later change leaves the mesh as it
 * is.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>A small ship under sail; it heads to the right.</summary>
public sealed class Boat : Component
{
    private static readonly Color Hull = Color.Parse("#9A6348");
    private static readonly Color Deck = Color.Parse("#D9A873");

    public float Size { get; set; } = 0.22f;

    public Color Sail { get; set; } = Color.Parse("#FFF6E2");

    protected override void OnCreated()
    {
        var mesh = new FacetBuilder();
        AddHull(mesh);
        mesh.AddColumn(At(-0.05f, 0.2f, 0), 0.95f * Size, 0.03f * Size, 0.02f * Size, 5, Hull);
        mesh.Add(At(0.02f, 1.1f, 0), At(0.02f, 0.34f, 0), At(0.7f, 0.36f, -0.34f), Sail);
        mesh.Add(At(-0.1f, 0.95f, 0), At(-0.56f, 0.36f, -0.2f), At(-0.1f, 0.34f, 0), Sail);
        Object.GetOrAdd<MeshView>().Mesh = mesh.Build();
    }

    private void AddHull(FacetBuilder mesh)
    {
        Vector3[] rim = [At(-0.6f, 0.24f, -0.2f), At(0.4f, 0.2f, -0.22f), At(0.85f, 0.3f, 0), At(0.4f, 0.2f, 0.22f), At(-0.6f, 0.24f, 0.2f)];
        var middle = At(0, 0.2f, 0);
        for (var i = 0; i < rim.Length; i++)
        {
            var (start, end) = (rim[i], rim[(i + 1) % rim.Length]);
            var inwards = new Vector3(0.7f, 1, 0.6f);
            mesh.Add(middle, end, start, Deck);
            // "with" binds tighter than the product, so the factor loses its Y and the lower
            // corners land at height 0, drawn in to 0.7 of x and 0.6 of z: z = 0.22 becomes 0.132.
            mesh.Add(start, end, end * inwards with { Y = 0 }, start * inwards with { Y = 0 }, Hull);
        }
    }

    private Vector3 At(float x, float y, float z) => new Vector3(x, y, z) * Size;
}

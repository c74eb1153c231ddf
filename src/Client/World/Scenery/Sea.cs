/*
 * Builds the sea as a grid of squares in one mesh when the component is created, centred on the
 * object. Corner and Shade draw from Chance by grid position, so neighbouring squares agree on
 * shared corners.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>The sea around the islands of the world map: still waves, lighter where they rise.</summary>
public sealed class Sea : Component
{
    private const float Tile = 0.25f;

    public float Width { get; set; } = 16;

    public float Depth { get; set; } = 10;

    public Color Color { get; set; } = Color.Parse("#4FA9C4");

    public Color Crest { get; set; } = Color.Parse("#7CCBD6");

    protected override void OnCreated()
    {
        var mesh = new FacetBuilder();
        // A default width of 16 gives 64 columns; a part of a tile counts as a whole one.
        for (var x = 0; x < Width / Tile; x++)
        {
            for (var y = 0; y < Depth / Tile; y++)
                mesh.Add(Corner(x, y), Corner(x, y + 1), Corner(x + 1, y + 1), Corner(x + 1, y), Shade(x, y), Shade(x + 1, y + 1));
        }

        Object.GetOrAdd<MeshView>().Mesh = mesh.Build();
    }

    /// <summary>
    /// Seed 1 also sets the height in Corner, which ties light to height.
    /// </summary>
    private Color Shade(int x, int y) => Color.Mix(Color, Crest, Chance.Of(1, x, y) * 0.45f);

    /// <summary>
    /// Corners shift by at most 0.06 each way, so neighbours 0.25 apart cannot cross.
    /// </summary>
    private Vector3 Corner(int x, int y) => new(
        x * Tile - Width / 2 + (Chance.Of(2, x, y) - 0.5f) * 0.12f,
        (Chance.Of(1, x, y) - 0.5f) * 0.012f,
        y * Tile - Depth / 2 + (Chance.Of(3, x, y) - 0.5f) * 0.12f);
}

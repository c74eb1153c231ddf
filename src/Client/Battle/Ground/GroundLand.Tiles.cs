/*
 * Splits the top of a square into planks, slabs or cobbles, each drawn a little smaller than its
 * share so that a darker ground shows in the joints. AddTop calls it after the plain top and
 * before the bands at the edges, while the bend of a sloping square is still set on Solid, so the
 * tiles tilt with it.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>Floors that somebody has laid. Their joints are fainter than the seams between squares, which must be counted at a glance.</remarks>
internal sealed partial class GroundLand
{
    private void AddTiles(int x, int y, Vector3 center, Color top)
    {
        var (across, along, joint, crooked) = _look.Floor switch
        {
            // One treads on them crosswise.
            _ when IsBridge(x, y) => LandAlong(x, y, (1, 0)) > WidestBridge ? (1, 4, 0.02f, 0f) : (4, 1, 0.02f, 0f),
            GroundFloor.Planks => (4, 1, 0.02f, 0f),
            GroundFloor.Slabs => (2, 2, 0.025f, 0f),
            GroundFloor.Cobbles => (4, 4, 0.03f, 0.05f),
            _ => default,
        };
        // Floors without a pattern, such as turf, keep their plain top.
        if (across == 0)
            return;
        var (width, length) = (2 * Half / across, 2 * Half / along);
        var corner = center + new Vector3(-Half, 0.001f, -Half);
        // Heights keep the layers from flickering: the top at 0, this ground at 0.0005, the tiles
        // at 0.001, the bands from 0.002.
        Solid.AddLevel(corner + new Vector3(Half, -0.0005f, Half), Half, Color.Mix(top, Dusk, 0.18f));
        for (var i = 0; i < across * along; i++)
        {
            var (row, column) = (i / along, i % along);
            // A tile draws with n from 0 to 7, so steps of 9 keep the draws of two tiles apart.
            float Bend(int n) => (Chance.Of(_seed + i * 9 + n, x, y) - 0.5f) * crooked * 2;
            Vector3 At(float u, float v, int n) => corner + new Vector3(
                (column + u) * length + (0.5f - u) * 2 * joint + Bend(n), 0, (row + v) * width + (0.5f - v) * 2 * joint + Bend(n + 4));
            var color = Color.Mix(top, Chance.Of(_seed + 21 + i, x, y) < 0.5f ? Dusk : Sunlight, Chance.Of(_seed + 22 + i, x, y) * 0.07f);
            Solid.Add(At(0, 0, 0), At(0, 1, 1), At(1, 1, 2), At(1, 0, 3), color);
        }
    }
}

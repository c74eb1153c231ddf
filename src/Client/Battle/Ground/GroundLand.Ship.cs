/*
 * Adds the parts that turn a board into a ship. AddRigging starts it all: the bow beyond the
 * highest x, a mast at each end, then railings along the open edges. HeightAt decides throughout
 * what is on board, null meaning that there is no deck. The deck and hull of the bow go into
 * Solid, railings into Gates, and each mast with its sail into the fringe of its side.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>What makes a ship of a board: its bow, railings, and a mast under sail at each end.</remarks>
internal sealed partial class GroundLand
{
    private void AddRigging()
    {
        var (width, middle) = (_map.m_Size.x, (_map.m_Size.y + 1) / 2);
        AddBow();
        AddMast(0, middle, (-1, 0));
        AddMast(width + 1, middle, (1, 0));
        // The loops run from 0 to one past the size, to take in the border squares around the
        // board.
        for (var x = 0; x <= width + 1; x++)
        {
            for (var y = 0; y <= _map.m_Size.y + 1; y++)
            {
                // An edge gets a railing where the deck has no neighbour. Beyond the last x it
                // gets none, because the bow joins there and brings its own.
                foreach (var side in Sides.Where(side => HeightAt(x, y) != null && HeightAt(x + side.X, y + side.Y) == null && x + side.X <= width + 1))
                {
                    var (start, end) = EdgeOf(PlaceOf(x, y, HeightAt(x, y)!.Value), side);
                    AddRailing(start, end);
                }
            }
        }
    }

    /// <summary>From the last row of squares that is still on board, the deck runs to a point.</summary>
    private void AddBow()
    {
        const int Steps = 8;
        var x = _map.m_Size.x + 1;
        var rows = Enumerable.Range(0, _map.m_Size.y + 2).Where(y => HeightAt(x, y) != null).ToList();
        if (rows.Count == 0)
            return;
        // The bow is level, at the height of the lowest square it joins.
        var height = rows.Min(y => HeightAt(x, y)!.Value);
        var (from, to) = (PlaceOf(x, rows[0], height) + new Vector3(-Half, 0, Half), PlaceOf(x, rows[^1], height) - new Vector3(Half, 0, Half));
        var far = Vector3.Distance(from, to) * 0.55f;
        Vector3 At(int step)
        {
            var across = 2f * step / Steps - 1;
            // The offset is 0 at both ends and greatest in the middle: step 0 gives none, step 2
            // about 0.69 of far, step 4 all of it. The power of 1.7 rounds the sides.
            return Vector3.Lerp(from, to, (float)step / Steps) - Vector3.UnitX * far * (1 - MathF.Pow(MathF.Abs(across), 1.7f));
        }
        var deck = Color.Mix(_look.Grass, Dusk, 0.2f);
        for (var i = 0; i < Steps; i++)
        {
            Solid.Add(Vector3.Lerp(from, to, (float)i / Steps), Vector3.Lerp(from, to, (i + 1f) / Steps), At(i + 1), At(i), Color.Mix(deck, Sunlight, (i & 1) * 0.06f));
            Solid.AddWall(At(i), At(i + 1), SeaLevel - 0.3f, _look.Soil, _look.Rock);
            AddRailing(At(i), At(i + 1));
        }
    }

    /// <summary>
    /// Start and end must differ in x or z, or the direction across the rail cannot be normalized.
    /// </summary>
    private void AddRailing(Vector3 start, Vector3 end)
    {
        const float Height = 0.6f;
        var wood = Color.Mix(_look.Soil, Sunlight, 0.35f);
        // Posts stand at 1/6, 1/2 and 5/6 of the way, so railings that meet at a corner do not
        // double a post there.
        for (var post = 0; post < 3; post++)
            Gates.AddColumn(Vector3.Lerp(start, end, (post + 0.5f) / 3), Height, 0.06f, 0.05f, 4, wood);
        var (rail, thick) = (Vector3.UnitY * Height, Vector3.Normalize(new Vector3(start.Z - end.Z, 0, end.X - start.X)) * 0.08f);
        Gates.Add(start + rail + thick, end + rail + thick, end + rail - thick, start + rail - thick, Color.Mix(wood, Color.White, 0.2f));
        Gates.AddWall(start + rail, end + rail, start.Y + Height - 0.14f, wood, wood);
    }

    /// <summary>
    /// Without deck at its square there is no mast.
    /// </summary>
    private void AddMast(int x, int y, (int X, int Y) side)
    {
        if (HeightAt(x, y) is not { } height)
            return;
        var mesh = FringeOf(side);
        var foot = PlaceOf(x, y, height);
        var wood = Color.Mix(_look.Soil, _look.Rock, 0.3f);
        mesh.AddColumn(foot, 8, 0.2f, 0.12f, 8, wood);
        // The sail bellies towards the bow.
        const int Steps = 6;
        // Both edges lie 0.25 off the mast and the middle 1.05. From bottom to top the height goes
        // from 2.6 to 7 and the width narrows from 5.4 to 4.2.
        Vector3 At(int across, int up) => foot + new Vector3(
            -0.25f - 0.8f * MathF.Sin(MathF.PI * up / Steps), 2.6f + 4.4f * up / Steps, (across / (float)Steps - 0.5f) * (5.4f - 1.2f * up / Steps));
        for (var i = 0; i < Steps * Steps; i++)
        {
            // One counter walks the 6 by 6 patches: 8 is across 1, up 2. Colour follows across
            // alone, which gives upright stripes.
            var (across, up) = (i / Steps, i % Steps);
            mesh.Add(At(across, up), At(across + 1, up), At(across + 1, up + 1), At(across, up + 1), across % 2 == 0 ? Color.Parse("#FFF6E2") : _look.Leaves);
        }
        foreach (var up in new[] { 0, Steps })
        {
            var (left, right) = (At(0, up), At(Steps, up));
            // Each yard is 0.4 longer than the sail's edge, so it sticks out 0.2 at both ends.
            mesh.AddBox((left + right) / 2 - Vector3.UnitY * 0.06f, new Vector3(0.14f, 0.14f, Vector3.Distance(left, right) + 0.4f), wood);
        }
    }
}

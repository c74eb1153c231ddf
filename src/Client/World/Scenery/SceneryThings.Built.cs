/*
 * Adds the facets of built things, such as barrels, tents and stalls, to a mesh that the caller
 * owns and builds. Control comes from the default case of Add in the other half of the class,
 * which also holds the colours Bark, Wall and Light used here. Measures are shares of size,
 * counted from the foot. Variation comes from Chance with the seed, so the same seed gives the
 * same thing. Things that fill a square are 1 wide and deep at their base, so that neighbours
 * placed one size apart meet without a gap.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <remarks>What people have built: on ships, in halls, streets and mines.</remarks>
internal static partial class SceneryThings
{
    private static readonly Color Plank = Color.Parse("#B98353");
    private static readonly Color Iron = Color.Parse("#4F4A5E");
    /// <summary>
    /// Garland, books and goods pick from these with a fixed 4 or a mask of 3, so a change in the
    /// number of colours has to be made there as well.
    /// </summary>
    private static readonly Color[] Cloths = [Color.Parse("#D9574F"), Color.Parse("#3F9C9A"), Color.Parse("#E8A13C"), Color.Parse("#8A63B8")];

    private static void AddBuilt(FacetBuilder mesh, SceneryThing thing, Vector3 foot, float size, Color color, int seed)
    {
        Vector3 At(float x, float y, float z) => foot + new Vector3(x, y, z) * size;
        // Takes a depth of its own, unlike the Size in Add, which uses one width for x and z.
        Vector3 Size(float x, float y, float z) => new Vector3(x, y, z) * size;
        // Chance stays below 1, so the index stays below the length: 0.99 * 4 is cut to 3. Tent
        // and Stall use the result.
        var cloth = Cloths[(int)(Chance.Of(seed, 2, 3) * Cloths.Length)];
        switch (thing)
        {
            case SceneryThing.Barrel:
                AddBarrel(mesh, foot, 0.3f * size);
                AddBarrel(mesh, At(0.22f, 0, 0.14f), 0.24f * size);
                break;
            case SceneryThing.Mast:
                mesh.AddColumn(foot, 0.12f * size, 0.15f * size, 0.13f * size, 8, Iron);
                mesh.AddColumn(foot, 0.9f * size, 0.09f * size, 0.07f * size, 8, Plank);
                // The band's radius of 0.12 exceeds the mast's, which is at most 0.09, so it shows
                // all around.
                mesh.AddColumn(At(0, 0.45f, 0), 0.08f * size, 0.12f * size, 0.12f * size, 8, Wall);
                break;
            case SceneryThing.Statue:
                mesh.AddBox(foot, Size(0.4f, 0.16f, 0.4f), color, Color.Mix(color, Color.White, 0.2f));
                mesh.AddColumn(At(0, 0.16f, 0), 0.42f * size, 0.16f * size, 0.07f * size, 7, Color.Mix(color, Color.White, 0.12f));
                // Shoulders reach from 0.44 to 0.64 and the head from 0.59 to 0.79, so body,
                // shoulders and head overlap and no gap opens.
                mesh.AddBall(At(0, 0.54f, 0), Size(0.16f, 0.1f, 0.12f), Color.Mix(color, Color.White, 0.18f), seed, 0);
                mesh.AddBall(At(0, 0.69f, 0), Size(0.09f, 0.1f, 0.09f), Color.Mix(color, Color.White, 0.25f), seed, 0);
                break;
            case SceneryThing.Tent:
                mesh.AddColumn(foot, 0.3f * size, 0.4f * size, 0.36f * size, 8, Wall);
                // The roof begins at 0.28, just below the wall's top at 0.3, and reaches out to
                // 0.46 so that it covers the wall's edge.
                AddCanopy(mesh, At(0, 0.28f, 0), 0.4f * size, 0.46f * size, 8, cloth);
                mesh.AddBall(At(0, 0.7f, 0), Size(0.04f, 0.05f, 0.04f), Light, seed, 0);
                break;
            case SceneryThing.Garland:
                mesh.AddColumn(foot, 0.95f * size, 0.03f * size, 0.025f * size, 5, Iron);
                for (var i = 0; i < 8; i++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * i / 8);
                    // The lights droop with the square of the distance: the inner one hangs at
                    // 0.92 - 0.07 = 0.85, the outer at 0.92 - 0.28 = 0.64.
                    for (var far = 1; far <= 2; far++)
                        mesh.AddBall(At(cos * far * 0.16f, 0.92f - far * far * 0.07f, sin * far * 0.16f), Size(0.035f, 0.045f, 0.035f), far == 1 ? Light : Cloths[i % 4], seed, 0);
                }
                break;
            case SceneryThing.Prop:
                foreach (var side in (float[])[-0.3f, 0.3f])
                    mesh.AddBox(At(side, 0, 0), Size(0.1f, 0.8f, 0.1f), Bark);
                // The beam rests on the posts, so its height of 0.8 has to match theirs.
                mesh.AddBox(At(0, 0.8f, 0), Size(0.85f, 0.11f, 0.14f), Plank);
                break;
            case SceneryThing.Cart:
                foreach (var (x, z) in ((float, float)[])[(-0.13f, -0.16f), (0.13f, -0.16f), (-0.13f, 0.16f), (0.13f, 0.16f)])
                    mesh.AddBall(At(x, 0.07f, z), Size(0.07f, 0.07f, 0.03f), Iron, seed, 0);
                // Half a side of turn sets the tub's four sides parallel to the axes. Its dark lid
                // lies at 0.09 + 0.2 = 0.29, the height of the load's centres, so the load's upper
                // half shows.
                mesh.AddColumn(At(0, 0.09f, 0), 0.2f * size, 0.2f * size, 0.28f * size, 4, Iron, Color.Parse("#2E2838"), 0.5f);
                for (var i = 0; i < 4; i++)
                    mesh.AddBall(At((i & 1) * 0.17f - 0.09f, 0.29f, (i & 2) * 0.08f - 0.08f), Size(0.09f, 0.08f, 0.09f), Color.Mix(color, Color.White, i * 0.08f), seed + i, 0.3f);
                break;
            case SceneryThing.Wreck:
                mesh.AddBox(foot, Size(0.7f, 0.1f, 0.12f), Bark, Plank);
                // Ribs stand in pairs at x = -0.22, 0 and 0.22; the last argument of Chance
                // differs, so the two of a pair get separate heights.
                for (var rib = -1; rib <= 1; rib++)
                {
                    mesh.AddColumn(At(rib * 0.22f, 0, 0.14f), (0.34f + 0.2f * Chance.Of(seed, rib, 1)) * size, 0.05f * size, 0.03f * size, 4, Plank);
                    mesh.AddColumn(At(rib * 0.22f, 0, -0.14f), (0.2f + 0.2f * Chance.Of(seed, rib, 2)) * size, 0.05f * size, 0.03f * size, 4, Bark);
                }
                break;
            case SceneryThing.Wall:
                mesh.AddBox(foot, Size(1, 0.3f, 1), color, Color.Mix(color, Color.Black, 0.12f));
                // Bit 0 of i picks the side in x and bit 1 the side in z, giving centres at -0.25
                // and 0.25. Blocks span 0.08 to 0.42, so the gap is 0.16 within a square and also
                // across the border to the next.
                for (var i = 0; i < 4; i++)
                    mesh.AddBox(At((i & 1) * 0.5f - 0.25f, 0.3f, (i & 2) * 0.25f - 0.25f), Size(0.34f, 0.13f, 0.34f), color, Color.Mix(color, Color.White, 0.25f));
                break;
            case SceneryThing.Boulder:
                mesh.AddBox(foot, Size(1, 0.2f, 1), color);
                // Centres at 0.23 with a radius of 0.34 reach to about 0.57, past the square's
                // edge at 0.5, which hides the seam between neighbours.
                for (var i = 0; i < 4; i++)
                    mesh.AddBall(At((i & 1) * 0.46f - 0.23f, 0.18f, (i & 2) * 0.23f - 0.23f), Size(0.34f, 0.16f + 0.14f * Chance.Of(seed, i, 7), 0.34f), Color.Mix(color, Color.White, 0.05f + 0.1f * Chance.Of(seed, i, 8)), seed + i, 0.25f);
                break;
            case SceneryThing.Shelf:
                AddShelf(mesh, foot, size, seed);
                break;
            case SceneryThing.Hedge:
                mesh.AddBox(foot, Size(1, 0.36f, 1), Color.Mix(color, Color.Black, 0.12f), color);
                // Three rows of three, 0.32 apart; the centres lie just under the box's top at
                // 0.36, so only the crowns stand out.
                for (var i = 0; i < 9; i++)
                    mesh.AddBall(At(i % 3 * 0.32f - 0.32f, 0.34f, i / 3 * 0.32f - 0.32f), Size(0.2f, 0.14f, 0.2f), Color.Mix(color, Color.White, 0.14f * Chance.Of(seed, i, 4)), seed + i);
                break;
            case SceneryThing.Stall:
                AddStall(mesh, foot, size, cloth, seed);
                break;
        }
    }

    private static void AddBarrel(FacetBuilder mesh, Vector3 foot, float height)
    {
        var half = height / 2;
        // Both halves must have the same radius where they meet, 0.42 of the height, or the belly
        // would show a step.
        mesh.AddColumn(foot, half, height * 0.32f, height * 0.42f, 8, Plank);
        mesh.AddColumn(foot + Vector3.UnitY * half, half, height * 0.42f, height * 0.32f, 8, Plank, Color.Mix(Plank, Color.White, 0.25f));
        foreach (var above in (float[])[0.18f, 0.72f])
            mesh.AddColumn(foot + Vector3.UnitY * height * above, height * 0.1f, height * 0.42f, height * 0.42f, 8, Iron);
    }

    /// <summary>A roof of cloth in two colours.</summary>
    private static void AddCanopy(FacetBuilder mesh, Vector3 foot, float height, float wide, int sides, Color cloth, float turn = 0)
    {
        for (var i = 0; i < sides * 2; i++)
        {
            // An even number gives a corner, an odd one the middle between two corners: 3 lies
            // between corners 1 and 2. Each side is thus split into two strips of different
            // colour.
            Vector3 Edge(int half)
            {
                Vector3 Corner(int side)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * (side + turn) / sides);
                    return new Vector3(cos, 0, sin) * wide;
                }
                return foot + (Corner(half / 2) + Corner((half + 1) / 2)) / 2;
            }
            mesh.Add(foot + Vector3.UnitY * height, Edge(i + 1), Edge(i), i % 2 == 0 ? cloth : Wall);
        }
    }

    /// <summary>Rows of books on all four sides, for who looks from any of them.</summary>
    private static void AddShelf(FacetBuilder mesh, Vector3 foot, float size, int seed)
    {
        mesh.AddBox(foot, new Vector3(1, 0.42f, 1) * size, Bark, Plank);
        for (var i = 0; i < 4 * 2 * 6; i++)
        {
            // Twelve books to a side, six to a row: i = 31 is side 2, row 1, book 1.
            var (side, row, book) = (i / 12, i / 6 % 2, i % 6);
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / 4);
            var (outwards, along) = (new Vector3(cos, 0, sin), new Vector3(-sin, 0, cos));
            // The 0.505 puts books just in front of the box's face at 0.5, as in one plane they
            // would clash with it. Lower books end at 0.03 + 0.17 = 0.2 at most, below the upper
            // row's start at 0.23.
            var place = foot + (outwards * 0.505f + along * (book * 0.155f - 0.39f) + Vector3.UnitY * (0.03f + row * 0.2f)) * size;
            var (width, height) = (along * 0.06f * size, Vector3.UnitY * (0.12f + 0.05f * Chance.Of(seed, i, 5)) * size);
            mesh.Add(place - width + height, place + width + height, place + width, place - width, Color.Mix(Cloths[(int)(Chance.Of(seed, i, 6) * 4)], Bark, 0.25f));
        }
    }

    /// <summary>Goods on a table, under an awning on four poles that lets one see who stands behind.</summary>
    private static void AddStall(FacetBuilder mesh, Vector3 foot, float size, Color cloth, int seed)
    {
        mesh.AddBox(foot, new Vector3(0.8f, 0.2f, 0.8f) * size, Plank, Wall);
        // The sum is taken before the mask, so each row in z has one colour and the index stays
        // within 0 to 3 even for a negative seed: seed 5, row 2 gives 7 & 3 = 3.
        for (var i = 0; i < 9; i++)
            mesh.AddBall(foot + new Vector3(i % 3 * 0.22f - 0.22f, 0.22f, i / 3 * 0.22f - 0.22f) * size, new Vector3(0.08f * size), Cloths[(seed + i / 3 & 3)], seed + i, 0);
        for (var i = 0; i < 4; i++)
            mesh.AddColumn(foot + new Vector3((i & 1) - 0.5f, 0, (i & 2) / 2 - 0.5f) * 0.8f * size, 0.46f * size, 0.025f * size, 0.025f * size, 4, Bark);
        // Half a side of turn brings the cloth's corners over the poles. They lie at 0.66 * 0.707
        // = 0.47 in x and z, beyond the poles at 0.4, where the cloth is about 0.46 high, just as
        // the poles are.
        AddCanopy(mesh, foot + Vector3.UnitY * 0.43f * size, 0.2f * size, 0.66f * size, 4, cloth, 0.5f);
    }
}

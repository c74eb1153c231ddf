/*
 * Turns a SceneryThing into columns and balls in a FacetBuilder that the caller owns, so that many
 * things can share one mesh. Add handles nature and simple buildings itself and passes the rest to
 * AddBuilt in the other half of the class. Measures are shares of size, counted from the foot, and
 * parts overlap a little so that no gaps show between them. The seed drives what varies, so the
 * same arguments give the same facets; parts that sit side by side take seed + 1 and so on to
 * differ in shape.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.World.Scenery;

/// <summary>Builds the things of the scenery out of few facets.</summary>
internal static partial class SceneryThings
{
    private static readonly Color Bark = Color.Parse("#7A5348");
    /// <summary>
    /// In both halves of the class a bare Wall means this colour; the thing is written
    /// SceneryThing.Wall.
    /// </summary>
    private static readonly Color Wall = Color.Parse("#F3E3CD");
    private static readonly Color Cap = Color.Parse("#E0574D");
    private static readonly Color Light = Color.Parse("#FFE08A");

    /// <param name="size">The height of what is large, such as a tree; small things are as much smaller as they should be.</param>
    /// <param name="color">The colour of what can differ: leaves, stone, roofs.</param>
    public static void Add(FacetBuilder mesh, SceneryThing thing, Vector3 foot, float size, Color color, int seed)
    {
        // The foot is not scaled, only the offset from it, so a thing grows upwards and outwards
        // from where it stands.
        Vector3 At(float x, float y, float z) => foot + new Vector3(x, y, z) * size;
        Vector3 Size(float wide, float tall) => new Vector3(wide, tall, wide) * size;
        switch (thing)
        {
            case SceneryThing.Tree:
                // The trunk ends at 0.45 inside the crown, which begins at 0.62 - 0.28 = 0.34. The
                // second ball tops out at 0.84 + 0.18 = 1.02, so a tree is about size high.
                mesh.AddColumn(foot, 0.45f * size, 0.07f * size, 0.05f * size, 6, Bark);
                mesh.AddBall(At(0, 0.62f, 0), Size(0.3f, 0.28f), color, seed);
                mesh.AddBall(At(0.12f, 0.84f, -0.08f), Size(0.2f, 0.18f), Color.Mix(color, Color.White, 0.14f), seed + 1);
                break;
            case SceneryThing.Pine:
                mesh.AddColumn(foot, 0.2f * size, 0.05f * size, 0.05f * size, 5, Bark);
                // Each cone starts 0.25 above the last but is 0.36 high, so they overlap by 0.11.
                // Radii shrink from 0.28 to 0.21 and 0.14, and a narrow end of 0 makes a point
                // without a lid.
                for (var i = 0; i < 3; i++)
                    mesh.AddColumn(At(0, 0.16f + i * 0.25f, 0), 0.36f * size, (0.28f - i * 0.07f) * size, 0, 7, Color.Mix(color, Color.White, i * 0.07f));
                break;
            case SceneryThing.Bush:
                // A half height of 0.16 around 0.1 reaches 0.06 below the foot, so the bush sits
                // in the ground instead of touching it at one corner.
                mesh.AddBall(At(0, 0.1f, 0), Size(0.2f, 0.16f), color, seed);
                mesh.AddBall(At(0.16f, 0.07f, 0.08f), Size(0.13f, 0.11f), Color.Mix(color, Color.White, 0.12f), seed + 1);
                break;
            case SceneryThing.Rock:
                mesh.AddBall(At(0, 0.1f, 0), Size(0.26f, 0.22f), color, seed, 0.3f);
                mesh.AddBall(At(-0.2f, 0.05f, 0.1f), Size(0.12f, 0.1f), Color.Mix(color, Color.White, 0.1f), seed + 1, 0.3f);
                break;
            case SceneryThing.Crystal:
                AddCrystal(mesh, foot, 0.7f * size, 0.12f * size, color);
                AddCrystal(mesh, At(0.17f, 0, 0.06f), 0.42f * size, 0.08f * size, Color.Mix(color, Color.White, 0.2f));
                AddCrystal(mesh, At(-0.15f, 0, 0.1f), 0.34f * size, 0.08f * size, color);
                break;
            case SceneryThing.Mushroom:
                mesh.AddColumn(foot, 0.2f * size, 0.06f * size, 0.05f * size, 6, Wall);
                // The cap begins at 0.17, below the stem's top at 0.2, so the stem ends inside it.
                mesh.AddColumn(At(0, 0.17f, 0), 0.14f * size, 0.19f * size, 0.06f * size, 8, Cap);
                break;
            case SceneryThing.Pillar:
                mesh.AddColumn(foot, 0.08f * size, 0.2f * size, 0.2f * size, 8, color);
                // The shaft is 0.5 to 0.8 high by chance; other draws in the switch go through the
                // balls' seeds.
                mesh.AddColumn(At(0, 0.08f, 0), (0.5f + 0.3f * Chance.Of(seed, 1, 1)) * size, 0.14f * size, 0.13f * size, 8, Color.Mix(color, Color.White, 0.12f));
                break;
            case SceneryThing.Crate:
                AddCrate(mesh, foot, 0.3f * size, 0.42f);
                // The offset of 0.3 is the lower crate's height, so the two have to change
                // together.
                AddCrate(mesh, At(0.03f, 0.3f, 0), 0.18f * size, 0.7f);
                break;
            case SceneryThing.Lantern:
                mesh.AddColumn(foot, 0.56f * size, 0.035f * size, 0.03f * size, 5, Color.Parse("#4A4058"));
                // With a roughness of 0 the seed has no effect and the ball stays even.
                mesh.AddBall(At(0, 0.64f, 0), Size(0.09f, 0.11f), Light, seed, 0);
                mesh.AddColumn(At(0, 0.72f, 0), 0.1f * size, 0.12f * size, 0, 6, Color.Parse("#4A4058"));
                break;
            case SceneryThing.Coral:
                mesh.AddColumn(foot, 0.4f * size, 0.07f * size, 0.05f * size, 5, color);
                mesh.AddBall(At(0, 0.44f, 0), Size(0.12f, 0.1f), Color.Mix(color, Color.White, 0.2f), seed);
                mesh.AddBall(At(0.14f, 0.28f, 0.05f), Size(0.09f, 0.12f), color, seed + 1);
                mesh.AddBall(At(-0.13f, 0.2f, -0.05f), Size(0.08f, 0.12f), color, seed + 2);
                break;
            case SceneryThing.House:
                mesh.AddColumn(foot, 0.3f * size, 0.3f * size, 0.3f * size, 4, Wall);
                // The roof has the walls' four sides and the same turn, so its edges run parallel
                // to them and stand out by 0.1 at the corners.
                mesh.AddColumn(At(0, 0.28f, 0), 0.32f * size, 0.4f * size, 0, 4, color);
                break;
            case SceneryThing.Tower:
                mesh.AddColumn(foot, 0.7f * size, 0.16f * size, 0.13f * size, 8, Wall);
                mesh.AddColumn(At(0, 0.68f, 0), 0.34f * size, 0.21f * size, 0, 8, color);
                break;
            default:
                // A value that has no case in AddBuilt either leaves the mesh unchanged.
                AddBuilt(mesh, thing, foot, size, color, seed);
                break;
        }
    }

    /// <summary>Planks between two darker battens.</summary>
    private static void AddCrate(FacetBuilder mesh, Vector3 foot, float height, float turn)
    {
        // wide is the distance from the axis to a corner, not a side: the side is 0.78 * 1.41,
        // about 1.1 times the height.
        var (wide, batten) = (height * 0.78f, height * 0.16f);
        mesh.AddColumn(foot, height, wide, wide, 4, Color.Parse("#C28F58"), Color.Parse("#D9A96E"), turn);
        // The upper batten ends at 1 - 0.176 + 0.16 = 0.984 of the height. It stays just below the
        // crate's lid, which would otherwise share a plane with the batten's own.
        foreach (var above in (float[])[0, height - batten * 1.1f])
            mesh.AddColumn(foot + new Vector3(0, above, 0), batten, wide * 1.08f, wide * 1.08f, 4, Color.Parse("#8A5C3E"), null, turn);
    }

    private static void AddCrystal(FacetBuilder mesh, Vector3 foot, float height, float wide, Color color)
    {
        // The shaft's upper radius and its five sides must match those of the tip, or the edges
        // would not meet. For a height of 0.7 the tip begins at 0.49.
        mesh.AddColumn(foot, height * 0.7f, wide, wide * 1.1f, 5, color);
        mesh.AddColumn(foot + new Vector3(0, height * 0.7f, 0), height * 0.3f, wide * 1.1f, 0, 5, Color.Mix(color, Color.White, 0.3f));
    }
}

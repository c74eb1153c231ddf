/*
 * Draws one house of the street on a Facade, with all its variety taken from two numbers, so equal
 * numbers give the same house. Both must be at least 0 and below 1, as they also index Plasters
 * and Roofs. AddDoor takes its paint from Roofs too.
 */
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>A street around the board.</remarks>
internal sealed partial class GroundLand
{
    private static readonly Color[] Plasters = [Color.Parse("#F3E3CD"), Color.Parse("#EBC9A4"), Color.Parse("#D9DCC8"), Color.Parse("#E8B8A0"), Color.Parse("#C9D3DE")];
    private static readonly Color[] Roofs = [Color.Parse("#B5533F"), Color.Parse("#8C5A6B"), Color.Parse("#5F6F8F"), Color.Parse("#A8693C")];

    /// <summary>A narrow gabled house; here and there a gap shows the sky.</summary>
    private static void AddHouse(Facade face, float chance, float other)
    {
        // Negative, as it is measured towards the viewer: the house reaches away from the board.
        const float Back = -1.8f;
        if (chance < 0.12f)
            return;
        var plaster = Plasters[(int)(other * Plasters.Length)];
        var roof = Roofs[(int)(chance * Roofs.Length)];
        var timber = Color.Mix(roof, Dusk, 0.55f);
        // With other at 0.5 the eaves are at 2.45 and the ridge at 3.55.
        var eaves = 2.1f + 0.7f * other;
        var ridge = eaves + 1.1f;
        face.Add(-1, 0, 1, eaves, 0, plaster, Color.Mix(plaster, Dusk, 0.18f));
        face.Add(face.At(-1, eaves), face.At(0, ridge), face.At(1, eaves), plaster);
        foreach (var side in new[] { -1, 1 })
        {
            face.Add(face.At(side, eaves), face.At(side, eaves, Back), face.At(side, 0, Back), face.At(side, 0), Color.Mix(plaster, Dusk, 0.2f));
            face.Add(face.At(0, ridge + 0.06f, 0.2f), face.At(0, ridge + 0.06f, Back), face.At(side * 1.08f, eaves - 0.05f, Back), face.At(side * 1.08f, eaves - 0.05f, 0.2f), side < 0 ? roof : Color.Mix(roof, Dusk, 0.15f));
            // Timber, window and door lie at slightly different depths, so that faces do not share
            // a plane and flicker.
            face.Add(side * 0.98f - 0.06f, 0, side * 0.98f + 0.06f, eaves, 0.03f, timber);
        }
        face.Add(-1, eaves - 0.08f, 1, eaves + 0.06f, 0.04f, timber);
        face.Add(-0.2f, eaves + 0.2f, 0.2f, eaves + 0.6f, 0.03f, Color.Parse("#FFE08A"), Color.Parse("#F0A850"));
        // 0.56 is halfway between 0.12 and 1, so the door is as often left as right; the window
        // takes the other side.
        var door = chance < 0.56f ? -0.5f : 0.5f;
        face.Add(door - 0.28f, 0, door + 0.28f, 1.25f, 0.04f, timber);
        face.Add(door - 0.2f, 0, door + 0.2f, 1.17f, 0.06f, Color.Mix(roof, Color.White, 0.12f));
        face.Add(-door - 0.3f, 0.65f, -door + 0.3f, 1.3f, 0.04f, timber);
        face.Add(-door - 0.22f, 0.73f, -door + 0.22f, 1.22f, 0.06f, Color.Parse("#FFE08A"), Color.Parse("#F0A850"));
    }
}

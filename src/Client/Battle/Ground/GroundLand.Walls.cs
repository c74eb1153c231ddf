/*
 * Dresses one piece of wall, two units wide, for AddBackdrop. The piece's number along its side
 * picks the pattern: even pieces carry a pillar, odd ones a window or a hanging cloth, or books
 * from AddBooks when the surroundings are shelves. Heights are reckoned down from the top, which
 * is level all round, so the decoration lines up even where the floor does not.
 */
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>The walls of a hall.</remarks>
internal sealed partial class GroundLand
{
    private void AddRoomWall(Facade face, float top, int number)
    {
        var stone = Color.Mix(_look.Rock, Color.White, 0.22f);
        face.Add(-1, 0, 1, top, 0, stone, Color.Mix(stone, _look.Rock, 0.6f));
        // A darker base, up to 0.35 above the board's highest square, which lies at top -
        // RoomHeight.
        face.Add(-1, 0, 1, top - RoomHeight + 0.35f, 0.04f, Color.Mix(stone, Dusk, 0.4f));
        face.Add(face.At(-1, top, -0.5f), face.At(1, top, -0.5f), face.At(1, top), face.At(-1, top), Color.Mix(stone, Sunlight, 0.4f));
        if (number % 2 == 0)
        {
            foreach (var (wide, near, color) in new[] { (0.26f, 0.08f, Color.Mix(stone, Color.White, 0.16f)), (0.18f, 0.12f, Color.Mix(stone, Color.White, 0.25f)) })
                face.Add(-wide, 0, wide, top, near, color, Color.Mix(color, _look.Rock, 0.5f));
            return;
        }
        // Leaves 3.4 - 1.1 - 0.7 = 1.6 for the opening, clear of the base and the upper edge.
        var (low, high) = (top - RoomHeight + 1.1f, top - 0.7f);
        // Without shelves the pieces repeat by fours: pillar, window, pillar, cloth.
        if (_look.Surroundings == GroundSurroundings.Shelves)
            AddBooks(face, top - RoomHeight, top - 0.5f, number);
        else if (number % 4 == 1)
        {
            // Frame, pane and bars each stand 0.02 nearer than the last, so that none is hidden by
            // the one behind.
            face.Add(-0.46f, low - 0.1f, 0.46f, high, 0.03f, Color.Mix(stone, Dusk, 0.5f));
            face.Add(-0.36f, low, 0.36f, high - 0.1f, 0.05f, Color.Mix(_look.Horizon, Sunlight, 0.85f), Color.Mix(_look.Horizon, Sunlight, 0.5f));
            face.Add(-0.04f, low, 0.04f, high - 0.1f, 0.07f, Color.Mix(stone, Dusk, 0.5f));
            face.Add(-0.36f, (low + high) / 2, 0.36f, (low + high) / 2 + 0.08f, 0.07f, Color.Mix(stone, Dusk, 0.5f));
        }
        else
        {
            face.Add(-0.42f, low + 0.3f, 0.42f, high, 0.06f, _look.Leaves, Color.Mix(_look.Leaves, Dusk, 0.3f));
            face.Add(face.At(-0.42f, low + 0.3f, 0.06f), face.At(0.42f, low + 0.3f, 0.06f), face.At(0, low - 0.15f, 0.06f), Color.Mix(_look.Leaves, Dusk, 0.3f));
            face.Add(-0.5f, high, 0.5f, high + 0.08f, 0.08f, Sunlight);
        }
    }

    private void AddBooks(Facade face, float low, float high, int number)
    {
        const int Boards = 5;
        const int Books = 9;
        face.Add(-0.98f, low, 0.98f, high, 0.1f, Color.Parse("#5A3F42"));
        for (var i = 0; i < Boards * Books; i++)
        {
            // The whole-number division gives the row: i = 20 is row 2, place 2. Rows are 2.9 / 5
            // = 0.58 apart, and a book of at most 0.46 stays under the next board, which starts
            // 0.5 above its foot.
            var (left, foot) = (-0.9f + i % Books * 0.2f, low + 0.08f + i / Books * (high - low) / Boards);
            // Goes by the piece's number and not by its side, so pieces with equal numbers hold
            // the same books.
            float Draw(int n) => Chance.Of(_seed + 71 + n, number, i);
            // About one place in eight stays empty.
            if (Draw(0) > 0.12f)
                face.Add(left, foot, left + 0.17f, foot + 0.3f + 0.16f * Draw(1), 0.13f, Color.Mix(Roofs[(int)(Draw(2) * Roofs.Length)], Sunlight, 0.15f * Draw(3)));
            if (i % Books == 0)
                face.Add(-0.98f, foot - 0.08f, 0.98f, foot, 0.16f, Color.Parse("#A8764F"));
        }
    }
}

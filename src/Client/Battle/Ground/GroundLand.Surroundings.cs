/*
 * Raises what encloses the board, one square beyond its edge. The constructor calls
 * AddSurroundings after all columns are laid, when _highest is already known. For each side it
 * walks the adjoining line of squares, and AddBackdrop sets one upright face on each and hands it
 * to the method that suits the surroundings. The faces go to the mesh that FringeOf keeps for that
 * side, apart from the land in Solid.
 */
using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>What encloses the board.</remarks>
internal sealed partial class GroundLand
{
    public const float SeaLevel = -2.4f;

    /// <summary>
    /// Counted from the board's highest square: with _highest at 1 and a floor at -0.12, a wall is
    /// 1 + 3.4 + 0.12 = 4.52 tall from its foot.
    /// </summary>
    private const float RoomHeight = 3.4f;

    private void AddSurroundings()
    {
        if (_look.Surroundings == GroundSurroundings.Land)
            return;
        foreach (var side in Sides)
        {
            var length = side.X == 0 ? _map.m_Size.x : _map.m_Size.y;
            // From 0 to length + 1, to close the corners: a side of 4 squares gets 6 pieces, and a
            // corner square gets one for each of its two sides.
            for (var i = 0; i <= length + 1; i++)
            {
                var (x, y) = side.X == 0 ? (i, side.Y < 0 ? 0 : _map.m_Size.y + 1) : (side.X < 0 ? 0 : _map.m_Size.x + 1, i);
                AddBackdrop(x, y, side, i);
            }
        }
        if (_look.Surroundings == GroundSurroundings.Sea)
            AddRigging();
    }

    /// <param name="number">Of this piece along its side of the board.</param>
    private void AddBackdrop(int x, int y, (int X, int Y) side, int number)
    {
        var floor = HeightAt(x, y);
        // On the outer edge of the square, looking back at the board. Over a pit there is no
        // floor, so the face starts from the column's depth.
        var face = new Facade(FringeOf(side), PlaceOf(x, y, floor ?? Depth(x, y)) + Outwards(side) * Half, -Outwards(side));
        // Walls end at one height, whatever the floor does.
        var top = _highest + RoomHeight - (floor ?? Depth(x, y));
        switch (_look.Surroundings)
        {
            case GroundSurroundings.Walls or GroundSurroundings.Shelves:
                AddRoomWall(face, top, number);
                break;
            case GroundSurroundings.Cave:
                AddCliff(face, top, (x, y));
                break;
            case GroundSurroundings.Houses when floor != null:
                AddHouse(face, Chance.Of(_seed + 31, x, y), Chance.Of(_seed + 32, x, y));
                break;
        }
    }

    /// <summary>Rock that leans in and out.</summary>
    private void AddCliff(Facade face, float top, (int X, int Y) place)
    {
        const int Rows = 4;
        // Neighbours share the corners between them, since chance goes by the place in the world.
        Vector3 Corner(int column, int row)
        {
            var corner = face.At(column - 1, top * row / Rows);
            var (x, z) = ((int)MathF.Round(corner.X), (int)MathF.Round(corner.Z));
            // Between 0.315 back and 0.585 forward; the foot moves only a third as far.
            var near = (Chance.Of(_seed + 41 + row, x, z) - 0.35f) * (row == 0 ? 0.3f : 0.9f);
            return face.At(column - 1, top * row / Rows + (row == Rows ? 1.6f * Chance.Of(_seed + 51, x, z) - 1.2f : 0), near);
        }
        // Two panels to a row, from the foot up: i = 5 is row 2, column 1.
        for (var i = 0; i < Rows * 2; i++)
        {
            var (row, column) = (i / 2, i % 2);
            var color = Color.Mix(_look.Soil, _look.Rock, 0.25f + 0.5f * Chance.Of(_seed + 61 + i, place.X, place.Y));
            var (a, b, c, d) = (Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row), Corner(column, row));
            face.Add(a, b, c, color);
            face.Add(a, c, d, Color.Mix(color, _look.Rock, 0.2f));
        }
    }
}

using System.Numerics;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Battle.Ground;

/// <remarks>What encloses the board.</remarks>
internal sealed partial class GroundLand
{
    public const float SeaLevel = -2.4f;

    private const float RoomHeight = 3.4f;

    private void AddSurroundings()
    {
        if (_look.Surroundings == GroundSurroundings.Land)
            return;
        foreach (var side in Sides)
        {
            var length = side.X == 0 ? _map.m_Size.x : _map.m_Size.y;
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

    private void AddRoomWall(Facade face, float top, int number)
    {
        var stone = Color.Mix(_look.Rock, Color.White, 0.22f);
        face.Add(-1, 0, 1, top, 0, stone, Color.Mix(stone, _look.Rock, 0.6f));
        face.Add(-1, 0, 1, top - RoomHeight + 0.35f, 0.04f, Color.Mix(stone, Dusk, 0.4f));
        face.Add(face.At(-1, top, -0.5f), face.At(1, top, -0.5f), face.At(1, top), face.At(-1, top), Color.Mix(stone, Sunlight, 0.4f));
        if (number % 2 == 0)
        {
            foreach (var (wide, near, color) in new[] { (0.26f, 0.08f, Color.Mix(stone, Color.White, 0.16f)), (0.18f, 0.12f, Color.Mix(stone, Color.White, 0.25f)) })
                face.Add(-wide, 0, wide, top, near, color, Color.Mix(color, _look.Rock, 0.5f));
            return;
        }
        var (low, high) = (top - RoomHeight + 1.1f, top - 0.7f);
        if (_look.Surroundings == GroundSurroundings.Shelves)
            AddBooks(face, top - RoomHeight, top - 0.5f, number);
        else if (number % 4 == 1)
        {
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
            var (left, foot) = (-0.9f + i % Books * 0.2f, low + 0.08f + i / Books * (high - low) / Boards);
            float Draw(int n) => Chance.Of(_seed + 71 + n, number, i);
            if (Draw(0) > 0.12f)
                face.Add(left, foot, left + 0.17f, foot + 0.3f + 0.16f * Draw(1), 0.13f, Color.Mix(Roofs[(int)(Draw(2) * Roofs.Length)], Sunlight, 0.15f * Draw(3)));
            if (i % Books == 0)
                face.Add(-0.98f, foot - 0.08f, 0.98f, foot, 0.16f, Color.Parse("#A8764F"));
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
            var near = (Chance.Of(_seed + 41 + row, x, z) - 0.35f) * (row == 0 ? 0.3f : 0.9f);
            return face.At(column - 1, top * row / Rows + (row == Rows ? 1.6f * Chance.Of(_seed + 51, x, z) - 1.2f : 0), near);
        }
        for (var i = 0; i < Rows * 2; i++)
        {
            var (row, column) = (i / 2, i % 2);
            var color = Color.Mix(_look.Soil, _look.Rock, 0.25f + 0.5f * Chance.Of(_seed + 61 + i, place.X, place.Y));
            var (a, b, c, d) = (Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row), Corner(column, row));
            face.Add(a, b, c, color);
            face.Add(a, c, d, Color.Mix(color, _look.Rock, 0.2f));
        }
    }

    private static readonly Color[] Plasters = [Color.Parse("#F3E3CD"), Color.Parse("#EBC9A4"), Color.Parse("#D9DCC8"), Color.Parse("#E8B8A0"), Color.Parse("#C9D3DE")];
    private static readonly Color[] Roofs = [Color.Parse("#B5533F"), Color.Parse("#8C5A6B"), Color.Parse("#5F6F8F"), Color.Parse("#A8693C")];

    /// <summary>A narrow gabled house; here and there a gap shows the sky.</summary>
    private static void AddHouse(Facade face, float chance, float other)
    {
        const float Back = -1.8f;
        if (chance < 0.12f)
            return;
        var plaster = Plasters[(int)(other * Plasters.Length)];
        var roof = Roofs[(int)(chance * Roofs.Length)];
        var timber = Color.Mix(roof, Dusk, 0.55f);
        var eaves = 2.1f + 0.7f * other;
        var ridge = eaves + 1.1f;
        face.Add(-1, 0, 1, eaves, 0, plaster, Color.Mix(plaster, Dusk, 0.18f));
        face.Add(face.At(-1, eaves), face.At(0, ridge), face.At(1, eaves), plaster);
        foreach (var side in new[] { -1, 1 })
        {
            face.Add(face.At(side, eaves), face.At(side, eaves, Back), face.At(side, 0, Back), face.At(side, 0), Color.Mix(plaster, Dusk, 0.2f));
            face.Add(face.At(0, ridge + 0.06f, 0.2f), face.At(0, ridge + 0.06f, Back), face.At(side * 1.08f, eaves - 0.05f, Back), face.At(side * 1.08f, eaves - 0.05f, 0.2f), side < 0 ? roof : Color.Mix(roof, Dusk, 0.15f));
            face.Add(side * 0.98f - 0.06f, 0, side * 0.98f + 0.06f, eaves, 0.03f, timber);
        }
        face.Add(-1, eaves - 0.08f, 1, eaves + 0.06f, 0.04f, timber);
        face.Add(-0.2f, eaves + 0.2f, 0.2f, eaves + 0.6f, 0.03f, Color.Parse("#FFE08A"), Color.Parse("#F0A850"));
        var door = chance < 0.56f ? -0.5f : 0.5f;
        face.Add(door - 0.28f, 0, door + 0.28f, 1.25f, 0.04f, timber);
        face.Add(door - 0.2f, 0, door + 0.2f, 1.17f, 0.06f, Color.Mix(roof, Color.White, 0.12f));
        face.Add(-door - 0.3f, 0.65f, -door + 0.3f, 1.3f, 0.04f, timber);
        face.Add(-door - 0.22f, 0.73f, -door + 0.22f, 1.22f, 0.06f, Color.Parse("#FFE08A"), Color.Parse("#F0A850"));
    }
}

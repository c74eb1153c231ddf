/*
 * Compares the points in the tables with the edges of their maps and with the things that stand on
 * the world map. FindLostPoints tells of points outside their rectangle, World or Field.
 * FindLostIslands takes only shown areas inside World, and tells of those that no island or other
 * thing reaches, besides islands that swallow another. It works on plain copies of positions and
 * sizes, taken from a short-lived copy of the map.
 */
using System.Numerics;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.World.Scenery;

namespace Vyr.Tools;

/// <remarks>Points that lie where no map shows them, or on the open sea.</remarks>
public sealed partial class ContentCheck
{
    private const string WorldMap = "Bundles/World/WorldMap01";

    /// <summary>How far the view of the world sees beside its middle.</summary>
    private const float Sight = 1;

    /// <summary>How near something else than an island, such as a ship, lies to the point that is made for it.</summary>
    private const float Beside = 0.1f;

    /// <summary>
    /// The offset moves both the lower and the upper border down, and Sight then widens every side.
    /// With borders at -10 and 10 and an offset of 2, points from -13 to 9 would be on the map.
    /// </summary>
    private static readonly (float Left, float Right, float Down, float Up) World =
    (
        MapScreen.LeftBorder - Sight, MapScreen.RightBorder + Sight,
        MapScreen.DownBorder - MapScreen.GetBouyToTargetOffset(0) - Sight, MapScreen.UpBorder - MapScreen.GetBouyToTargetOffset(0) + Sight
    );

    /// <summary>Of the guild war, three screens side by side.</summary>
    private static readonly (float Left, float Right, float Down, float Up) Field = (-1920, 1920, -360, 360);

    /// <summary>A map that is painted has no islands of its own.</summary>
    private IEnumerable<string> FindLostIslands()
    {
        // A map that is missing or has problems of its own is not judged, since islands lost in
        // reading would make good points look wrong.
        if (Asset.Load<Template>(WorldMap) is not LayoutTemplate { Problems: [] } template)
            return [];
        // The map lies flat, so X and Z of a thing's position become the two coordinates of a
        // row's point, and its height is left out.
        var map = template.Copy();
        (Vector2 Middle, float Size, bool IsIsland)[] things =
        [
            .. map.GetAllBelow<Component>().Select(thing => (new Vector2(thing.Object.Position.X, thing.Object.Position.Z),
                thing is Island island ? island.Size : Beside, thing is Island)),
        ];
        // The array above is already filled, so nothing reads the copy's objects after this.
        map.Destroy();
        var islands = things.Where(thing => thing.IsIsland).ToArray();
        // An island covers another only when that one lies wholly within it: a Size of 5 covers a
        // Size of 1 at a distance of 3, but not at 4. Each island names at most one that it
        // covers.
        return islands.Length == 0 ? [] :
        [
            .. from island in islands
               from covered in islands.Where(other => other.Middle != island.Middle && Vector2.Distance(island.Middle, other.Middle) + other.Size < island.Size).Take(1)
               select FormattableString.Invariant($"{WorldMap}.xml: the island at ({island.Middle.X}, {island.Middle.Y}) has the Size {island.Size}, and covers that at ({covered.Middle.X}, {covered.Middle.Y})."),
            .. from area in settings.StageAreas
               where area.Show && IsOn(World, area.PositionX, area.PositionY)
                   && !Array.Exists(things, thing => Holds(thing, new(area.PositionX, area.PositionY)))
               select FormattableString.Invariant($"stage_area.xml #{area.Id}: its point ({area.PositionX}, {area.PositionY}) lies on the open sea. {WorldMap}.xml has no island there."),
        ];

        // Size counts as a radius, and a point exactly on the rim is not held.
        static bool Holds((Vector2 Middle, float Size, bool IsIsland) thing, Vector2 place) => Vector2.Distance(thing.Middle, place) < thing.Size;
    }

    /// <summary>
    /// Areas of the guild war are checked even when they aren't shown, and against Field. Of the
    /// stages, only those of the History type are checked.
    /// </summary>
    private IEnumerable<string> FindLostPoints() =>
        from point in settings.StageAreas.Where(area => area.Show || area.AreaType == AreaType.GuildWar)
            .Select(area => (Row: $"stage_area.xml #{area.Id}", X: area.PositionX, Y: area.PositionY, Map: area.AreaType == AreaType.GuildWar ? Field : World))
            .Concat(settings.Stages.Where(stage => stage.StageType == StageType.History)
                .Select(stage => (Row: $"stage.xml #{stage.Id}", X: stage.fPosX, Y: stage.fPosY, Map: World)))
        where !IsOn(point.Map, point.X, point.Y)
        select FormattableString.Invariant($"{point.Row}: its point ({point.X}, {point.Y}) lies off the map, which reaches from ({point.Map.Left}, {point.Map.Down}) to ({point.Map.Right}, {point.Map.Up}).");

    /// <summary>
    /// The edges belong to the map: on Field, an x of 1920 is still on it, and 1921 is not.
    /// </summary>
    private static bool IsOn((float Left, float Right, float Down, float Up) map, float x, float y) =>
        x >= map.Left && x <= map.Right && y >= map.Down && y <= map.Up;
}

using GameCore.MapGameCore;
using MapSpace;

namespace Vyr.Tools;

/// <remarks>Points that lie where no map shows them.</remarks>
public sealed partial class ContentCheck
{
    /// <summary>How far the view of the world sees beside its middle.</summary>
    private const float Sight = 1;

    private static readonly (float Left, float Right, float Down, float Up) World =
    (
        MapScreen.LeftBorder - Sight, MapScreen.RightBorder + Sight,
        MapScreen.DownBorder - MapScreen.GetBouyToTargetOffset(0) - Sight, MapScreen.UpBorder - MapScreen.GetBouyToTargetOffset(0) + Sight
    );

    /// <summary>Of the guild war, three screens side by side.</summary>
    private static readonly (float Left, float Right, float Down, float Up) Field = (-1920, 1920, -360, 360);

    private IEnumerable<string> FindLostPoints() =>
        from point in settings.StageAreas.Where(area => area.Show || area.AreaType == AreaType.GuildWar)
            .Select(area => (Row: $"stage_area.xml #{area.Id}", X: area.PositionX, Y: area.PositionY, Map: area.AreaType == AreaType.GuildWar ? Field : World))
            .Concat(settings.Stages.Where(stage => stage.StageType == StageType.History)
                .Select(stage => (Row: $"stage.xml #{stage.Id}", X: stage.fPosX, Y: stage.fPosY, Map: World)))
        where point.X < point.Map.Left || point.X > point.Map.Right || point.Y < point.Map.Down || point.Y > point.Map.Up
        select FormattableString.Invariant($"{point.Row}: its point ({point.X}, {point.Y}) lies off the map, which reaches from ({point.Map.Left}, {point.Map.Down}) to ({point.Map.Right}, {point.Map.Up}).");
}

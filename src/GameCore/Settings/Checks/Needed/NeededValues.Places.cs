namespace GameCore;

/// <remarks>The map, villages, quests and events.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfPlaces(GameSettingContext tables) =>
    [
        .. Lacking(tables.Quests, "name"),
    ];
}

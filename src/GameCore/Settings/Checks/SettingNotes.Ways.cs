using GameCore.MapGameCore;

namespace GameCore;

/// <remarks>The lines of the world map, on which the player walks.</remarks>
public static partial class SettingNotes
{
    /// <summary>Who can't get back to where a line comes from can't go on with the story either. A ring of one-way lines is sound.</summary>
    private static IEnumerable<string> FindOneWays(GameSettingContext tables) =>
        from area in tables.StageAreas
        from linked in area.AllLinkIds.Distinct()
        let next = tables.StageAreas.Find(linked)
        where next != null && !Leads(tables, next, area)
        select $"{SettingDataException.PlaceOf(next)}: no way leads from here to #{area.Id}, which leads here. Name it in a link_id.";

    private static bool Leads(GameSettingContext tables, StageAreaSetting from, StageAreaSetting to)
    {
        List<uint> reached = [from.Id];
        for (var i = 0; i < reached.Count && !reached.Contains(to.Id); i++)
            reached.AddRange((tables.StageAreas.Find(reached[i])?.AllLinkIds ?? []).Except(reached).ToArray());
        return reached.Contains(to.Id);
    }
}

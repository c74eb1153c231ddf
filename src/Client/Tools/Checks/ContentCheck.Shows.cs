using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The closing shows that rows of the tables name.</remarks>
public sealed partial class ContentCheck
{
    private IEnumerable<string> FindLostShows() =>
        from dungeon in settings.Dungeons
        let show = $"GUI/Perform/Dungeon/{dungeon.ClearAnim}/DungeonClear_{dungeon.ClearAnim}"
        where dungeon.ClearAnim != "" && !Asset.Exists<Template>(show)
        select $"dungeon.xml #{dungeon.Id}: there is no closing show {show}.";
}

using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;

namespace MapSpace;

/// <summary>How far the player has come in a dungeon.</summary>
public static class DungeonProgress
{
    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    private static MapManager Maps => GData.Instance.GetRequiredService<MapManager>();

    public static bool IsLocked(this DungeonSetting dungeon) =>
        dungeon.Open != Solution.YES || (dungeon.NeedStageId != 0 && !Maps.StageIsPass(dungeon.NeedStageId));

    /// <summary>Whether any run has reached its end. The character has a bit for each place in the table.</summary>
    public static bool WasCleared(this DungeonSetting dungeon) =>
        Settings.Dungeons.ToList().IndexOf(dungeon) is >= 0 and < 31 and var place
        && (GData.Instance.GetRequiredService<Character>().DungeonClear & (1 << place)) != 0;

    /// <summary>The part of the stages that is won, in whole percent.</summary>
    public static int PercentWon(IReadOnlyCollection<uint> stageIds) => stageIds.Count == 0 ? 0 : 100 * stageIds.Count(id => Maps.StageIsPass(id)) / stageIds.Count;

    /// <summary>From the lowest up, each with the stage that is to be fought there next.</summary>
    public static List<DungeonFloor> GetFloors(this DungeonSetting dungeon)
    {
        List<DungeonFloor> floors = [];
        foreach (var entries in dungeon.DungeonFloorDatas.GroupBy(entry => entry.FloorNum).OrderBy(floor => floor.Key))
        {
            var open = entries.FirstOrDefault(entry => entry.ClearCondition != FloorData.ClearCond.None && !Maps.StageIsPass(entry.FloorStageID));
            if (Settings.Stages.Find((open ?? entries.First()).FloorStageID) is { } stage)
                floors.Add(new(entries.Key, stage, IsCleared: open == null));
        }

        return floors;
    }
}

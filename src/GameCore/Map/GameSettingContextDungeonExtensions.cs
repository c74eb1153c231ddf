/*
 * Reads the floor list of a dungeon setting to give its stages and to recognise its boss stages.
 */
namespace GameCore.MapGameCore;

public static class GameSettingContextDungeonExtensions
{
    /// <summary>The stages of the floors, in their order.</summary>
    public static List<uint> GetAllStageInDungeon(this DungeonSetting dungeon) => [.. dungeon.DungeonFloorDatas.Select(floor => floor.FloorStageID)];

    /// <summary>
    /// One matching floor marked as Boss is enough, wherever it stands in the list.
    /// </summary>
    public static bool IsDungeonFinalStage(this DungeonSetting dungeon, uint stageId) =>
        dungeon.DungeonFloorDatas.Any(floor => floor.Boss == Solution.YES && floor.FloorStageID == stageId);
}

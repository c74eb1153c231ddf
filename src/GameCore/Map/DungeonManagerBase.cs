namespace GameCore.MapGameCore;

/// <summary>The units of a player's run through a dungeon.</summary>
public class DungeonManagerBase : GuidDataManagerBase<DungeonData>
{
    protected override Guid GetGuidKey(DungeonData data) => data.Id;

    public void UpdateDungeon(DungeonData? data) => Set(data);

    public void UpdateDungeon(IEnumerable<DungeonData?>? datas) => Set(datas);
}

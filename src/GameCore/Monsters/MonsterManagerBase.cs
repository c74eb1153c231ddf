/*
 * Holds monsters keyed by their own Guid; updates and deletions pass straight to the base class's
 * Set and Remove, null sequences included.
 */
namespace GameCore.MonstersGameCore;

public class MonsterManagerBase(GameSettingContext setting) : GuidDataManagerBase<MonsterData>
{
    protected GameSettingContext Setting { get; } = setting;

    protected override Guid GetGuidKey(MonsterData data) => data.Id;

    public void UpdateMonster(IEnumerable<MonsterData?>? monsters) => Set(monsters);

    public void DeleteMonster(IEnumerable<MonsterData?>? monsters) => Remove(monsters);
}

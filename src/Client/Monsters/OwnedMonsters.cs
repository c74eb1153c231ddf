using Assets.Modules.Battle;
using Assets.Modules.Explores;
using Assets.Modules.Monsters;
using Assets.Modules.Setting;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The player's monsters as units.</summary>
public static class OwnedMonsters
{
    /// <summary>How the player wants monsters filtered and sorted, in every list.</summary>
    public static List<OrderSetData> Order
    {
        get => Options?.MonsterOrderSetDatas ?? [];
        set
        {
            Options?.MonsterOrderSetDatas = value;
            GData.Instance.GetRequiredService<PlayerSetting>().SavePref();
        }
    }

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    private static MonsterManager Store => GData.Instance.GetRequiredService<MonsterManager>();

    private static CommonSettingInfo? Options => GData.Instance.GetRequiredService<PlayerSetting>().CommonSetting;

    public static BHero Build(MonsterData record) => new(Settings, record, false);

    /// <summary>Nothing for one that is gone, or in a fusion.</summary>
    public static BHero? Find(Guid id) => Store.TryGet(id, out var record) && record.CanShow() && Build(record) is { bExist: true } unit ? unit : null;

    /// <summary>All that are in no fusion, unfiltered.</summary>
    public static IEnumerable<BHero> GetAll() => Store.GetAll().Where(record => record.CanShow()).Select(Build).Where(unit => unit.bExist);

    /// <summary>Filters and sorts by <see cref="Order"/>.</summary>
    public static List<BHero> Arrange(IEnumerable<BHero> monsters)
    {
        List<BHero> list = [.. monsters];
        SortExtensions.SortMonster(list, Settings, Order);
        return list;
    }

    public static bool IsLocked(this BHero monster) => monster.dbMonster?.State == (byte)MonsterData.MonsterState.Locked;

    public static bool IsExploring(this BHero monster) =>
        monster.Id != Guid.Empty && GData.Instance.GetRequiredService<ExploreManager>().GetAll().Any(explore => explore.MonsterId == monster.Id);

    /// <summary>Whether it may be given away or used up.</summary>
    public static bool IsFree(this BHero monster) => !monster.IsLocked() && !monster.IsExploring();

    /// <summary>The same; if not, a tip says why.</summary>
    public static bool MayLeave(this BHero monster)
    {
        var reason = monster.IsLocked() ? 2291u : monster.IsExploring() ? 2292u : 0;
        if (reason != 0)
            SimpleTipObj.Create(reason);
        return reason == 0;
    }
}

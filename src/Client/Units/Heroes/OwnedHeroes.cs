using Assets.Modules.Badges;
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using GameCore;
using GameCore.HerosGameCore;

namespace HeroSpace;

/// <summary>The player's heroes as units, with what they wear.</summary>
public static class OwnedHeroes
{
    public static BHero Build(HeroData record) => new(
        GData.Instance.GetRequiredService<GameSettingContext>(),
        record,
        GData.Instance.GetRequiredService<HeroEquipManager>().FindEquipByHeroId(record.Id),
        GData.Instance.GetRequiredService<BadgeManager>().FindBadgeByHeroId(record.Id));

    /// <summary>Every hero of the book that the player owns.</summary>
    /// <param name="withUnlisted">Also those whom the book leaves out.</param>
    public static List<BHero> GetAll(bool withUnlisted = false)
    {
        var records = GData.Instance.GetRequiredService<HeroManager>().GetAll().ToLookup(record => record.SettingId);
        return
        [
            .. GData.Instance.GetRequiredService<GameSettingContext>().Heros
                .Where(row => (withUnlisted || row.SortNum != 0) && records.Contains(row.Id))
                .Select(row => Build(records[row.Id].First()))
                .Where(hero => hero.bExist),
        ];
    }
}

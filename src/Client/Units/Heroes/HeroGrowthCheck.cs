using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.HeroFrags;
using Assets.Modules.Items;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;

namespace HeroSpace;

/// <summary>Whether the player has what it takes to make a hero stronger, for the mark on its card.</summary>
public static class HeroGrowthCheck
{
    /// <summary>Everybody can feed a beginner; a mark on each would say nothing.</summary>
    private const int LeastLevel = 2;

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    public static bool CanGrow(BHero hero) => CanLevelUp(hero) || CanRaiseSkill(hero) || CanAddStar(hero);

    public static bool CanLevelUp(BHero hero) =>
        hero.Level >= LeastLevel && hero.Level < GData.Instance.GetRequiredService<Character>().Level
        && GData.Instance.GetRequiredService<ItemManager>().GetItemByItemFunction(ItemFunction.CharacterEXP).Any();

    public static bool CanRaiseSkill(BHero hero) =>
        hero is { xmlHero: { } row, dbHero: { } record } && row.SkillGroups.Prepend(row.AoyiGroupId).Any(group => CanRaiseSkill(record, group));

    public static bool CanAddStar(BHero hero) => Settings.GetHeroExceedCost(hero.nStar) is not 0 and var cost
        && GData.Instance.GetRequiredService<HeroFragManager>().TryGet(hero.uHeroID, out var frag) && frag.Count >= cost;

    private static bool CanRaiseSkill(HeroData hero, uint group)
    {
        if (!Settings.GroupOfSkill.TryGetValue(group, out var levels))
            return false;
        var learned = hero.GetSkillData(group);
        var now = learned == null ? levels.MinBy(level => level.Id) : levels.Find(level => level.Id == learned.SkillId);
        return now is { StrengthenCostItem: [var item, var count] } && levels.Exists(level => level.Id == now.Id + 1) && Settings.Items.Find(item) != null
            && GData.Instance.GetRequiredService<ItemManager>().GetItemCount(item) >= count
            && GData.Instance.GetRequiredService<CoinManager>().Money >= now.StrengthenCostMoney;
    }
}

using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Items;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Vyr.Economy;

namespace HeroSpace;

/// <summary>
/// Whether the player has what it takes to make a hero stronger, for the marks on its tabs. Its card is marked only for a
/// star: with some items in the bag, the rest is always possible.
/// </summary>
public static class HeroGrowthCheck
{
    /// <summary>Everybody can feed a beginner; a mark on each would say nothing.</summary>
    private const int LeastLevel = 2;

    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    public static bool CanLevelUp(BHero hero) =>
        hero.Level >= LeastLevel && hero.Level < GData.Instance.GetRequiredService<Character>().Level
        && GData.Instance.GetRequiredService<ItemManager>().GetItemByItemFunction(ItemFunction.CharacterEXP).Any();

    public static bool CanRaiseSkill(BHero hero) =>
        hero.GetSkillS(BSKType.SPSKill).Concat(hero.GetSkillS(BSKType.HeroSKill)).Any(skill => CanPay(QuoteSkill(skill, hero.uHeroID)));

    public static bool CanAddStar(BHero hero) => hero.xmlHero is { } row && CanPay(HeroGrowth.QuoteExceed(row, hero.nStar, Settings));

    /// <summary>A mark doesn't count on soul coins.</summary>
    public static bool CanPay(Price? quoted) =>
        quoted is { } price && Holdings.Purse is var purse && purse.CountMaterial(price) >= price.Count && purse.HasMoney(price.Money);

    private static Price? QuoteSkill(BSkill skill, uint heroId) =>
        skill.xmlData is { } now && Settings.GroupOfSkill.GetValueOrDefault(skill.GroupId)?.Exists(level => level.Level == skill.Level + 1) == true
            ? HeroGrowth.QuoteSkill(now, heroId, Settings)
            : null;
}

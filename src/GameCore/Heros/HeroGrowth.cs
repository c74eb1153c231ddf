/*
 * Creates heroes and raises their level, skills and stars. Strengthen turns items into experience,
 * while StrengthenSkill and Exceed get a Price from QuoteSkill and QuoteExceed and pay it from the
 * Purse. Each request method finds the hero and its setting first, returns a result code at the
 * first failed check and changes the hero last. The hero found in HeroManagerBase is edited in
 * place and sent back in the reply, with Purse.Now as its UpdateTime.
 */
using GameCore.ItemsGameCore;
using GameCore.SkillGameCore;

namespace GameCore.HerosGameCore;

/// <summary>What the server does to a player's heroes on request. A refusal changes nothing.</summary>
public static class HeroGrowth
{
    /// <summary>A hero's rarity is read from its stars, so it joins with as many as it was promised.</summary>
    public static int GetFirstStar(HeroRare rare) => Math.Max((int)rare, 1);

    /// <summary>
    /// Only builds the record; the caller has to store it, as HeroFragTrade.Unlock does. A rarity
    /// of value 0 still gives 1 star, and one of value 3 gives 3.
    /// </summary>
    public static HeroData Create(Guid characterId, uint settingId, DateTime now, HeroRare rare = HeroRare.R) =>
        new(Guid.NewGuid(), characterId, settingId, GetFirstStar(rare)) { Level = 1, LevelUpTime = now, CreateTime = now, UpdateTime = now };

    /// <param name="characterLevel">No hero passes its player's level.</param>
    public static M2C_StrengthenHero Strengthen(
        C2M_StrengthenHero request, HeroManagerBase heros, int characterLevel, GameSettingContext settings, Purse purse)
    {
        if (!heros.TryGet(request.HeroID, out var hero))
            return Refuse(M2C_StrengthenHero.Result.NO_HERO);
        if (hero.GetSetting(settings) == null)
            return Refuse(M2C_StrengthenHero.Result.NO_HERO_DATA);
        // This comes before the food, so a hero already at its player's level uses up no items.
        if (hero.Level >= characterLevel)
            return Refuse(M2C_StrengthenHero.Result.HERO_MAX_LV);
        var result = ExpFood.Eat(request.ItemCnts, ItemFunction.CharacterEXP, settings, purse, out var exp);
        // Adding the food's result to NO_ITEM turns it into a code of this reply, so the codes
        // from NO_ITEM on must follow the order of ExpFood.Result.
        if (result != ExpFood.Result.Success)
            return Refuse(M2C_StrengthenHero.Result.NO_ITEM + (byte)result);

        // Feed changes Level and Exp through ref, so the old level has to be saved first.
        var oldLevel = hero.Level;
        var levelUp = LevelUp.Feed(settings, row => row.HeroExp, ref hero.Level, ref hero.Exp, characterLevel, exp);
        hero.UpdateTime = purse.Now;
        // Experience that does not reach the next level renews UpdateTime but leaves LevelUpTime
        // alone.
        if (levelUp)
            hero.LevelUpTime = purse.Now;
        return new M2C_StrengthenHero { result = M2C_StrengthenHero.Result.SUCCESS, heroData = hero, nOldLv = oldLevel };

        static M2C_StrengthenHero Refuse(M2C_StrengthenHero.Result result) => new() { result = result };
    }

    /// <summary>The row of the present level says what the next one costs. Special skills are raised with the hero's fragments.</summary>
    public static Price? QuoteSkill(SkillSetting skill, uint heroId, GameSettingContext settings) =>
        skill.StrengthenCostItem is [var itemId, var amount, ..] && settings.Items.Find(itemId) is { } item
            ? new Price(skill.StrengthenCostMoney, itemId, amount) { FragsOf = item.ItemType == ItemType.Frag ? heroId : 0 }
            : null;

    /// <summary>The price of the star after the given one; nothing if there is none.</summary>
    public static Price? QuoteExceed(HeroSetting hero, int star, GameSettingContext settings) =>
        star < hero.AllStatusId.Count && settings.GetHeroExceedCost(star) is > 0 and var count ? new Price(0, hero.Id, count) { FragsOf = hero.Id } : null;

    /// <summary>
    /// Raises one skill of the hero by one level. The present level comes from the hero's own
    /// record, and the request only names the skill group.
    /// </summary>
    public static M2C_StrengthenHeroSkill StrengthenSkill(
        C2M_StrengthenHeroSkill request, HeroManagerBase heros, GameSettingContext settings, Purse purse)
    {
        if (!heros.TryGet(request.HeroId, out var hero))
            return Refuse(M2C_StrengthenHeroSkill.Result.NoHero);
        if (hero.GetSetting(settings) is not { } setting)
            return Refuse(M2C_StrengthenHeroSkill.Result.NoHeroSetting);
        var group = request.SkillGroupId;
        // The group must belong to this hero, as its AoyiGroupId or in its SkillGroups, and must
        // also have rows in the settings.
        if ((group != setting.AoyiGroupId && !setting.SkillGroups.Contains(group)) || !settings.GroupOfSkill.TryGetValue(group, out var rows))
            return Refuse(M2C_StrengthenHeroSkill.Result.GroupOfSkillError);
        // A skill that was never strengthened has no record yet.
        var skillId = hero.GetSkillData(group)?.SkillId ?? rows.Min(row => row.Id);
        if (rows.Find(row => row.Id == skillId) is not { } skill)
            return Refuse(M2C_StrengthenHeroSkill.Result.SkillSettingError);
        // The levels of a group have consecutive ids: after 1203 comes 1204, and if the group has
        // no such row, the skill is at its top level.
        if (rows.Find(row => row.Id == skillId + 1) is not { } next)
            return Refuse(M2C_StrengthenHeroSkill.Result.SkillLvMax);
        // QuoteSkill returns null for a short cost list as well as for an unknown item; testing
        // the length first keeps the two result codes apart.
        if (skill.StrengthenCostItem.Length < 2)
            return Refuse(M2C_StrengthenHeroSkill.Result.CostDataError);
        if (QuoteSkill(skill, hero.SettingId, settings) is not { } price)
            return Refuse(M2C_StrengthenHeroSkill.Result.CostItemSettingError);
        if (!purse.HasMaterial(price))
            return Refuse(M2C_StrengthenHeroSkill.Result.ItemNotEnough);
        if (!purse.HasMoney(price.Money))
            return Refuse(M2C_StrengthenHeroSkill.Result.MoneyNotEnough);

        // The price was quoted from the present row, so it must be paid for that row before the
        // record moves on to the next.
        purse.Pay(price);
        // Replaces the group's record, or adds the first one for a skill that had none.
        hero.UpdateSkillData(new HeroSkillData(hero.Id, group, next.Id));
        hero.UpdateTime = purse.Now;
        return new M2C_StrengthenHeroSkill { result = M2C_StrengthenHeroSkill.Result.SUCCESS, Data = hero };

        static M2C_StrengthenHeroSkill Refuse(M2C_StrengthenHeroSkill.Result result) => new() { result = result };
    }

    /// <summary>
    /// Raises the hero by one star, paid with fragments of its own kind.
    /// </summary>
    public static M2C_ExceedHero Exceed(C2M_ExceedHero request, HeroManagerBase heros, GameSettingContext settings, Purse purse)
    {
        if (!heros.TryGet(request.HeroId, out var hero))
            return new M2C_ExceedHero { Result = M2C_ExceedHero.ResultType.NoHero };
        if (hero.GetSetting(settings) is not { } setting)
            return new M2C_ExceedHero { Result = M2C_ExceedHero.ResultType.DataError };
        // There is no price once the star count reaches the length of AllStatusId or the settings
        // give a cost of 0. With 5 entries a hero of 4 stars may still rise, and one of 5 is
        // refused.
        if (QuoteExceed(setting, hero.Star, settings) is not { } price)
            return new M2C_ExceedHero { Result = M2C_ExceedHero.ResultType.MaxExceedTime };
        if (!purse.CanPay(price))
            return new M2C_ExceedHero { Result = M2C_ExceedHero.ResultType.FragCountNotEnoungh };

        purse.Pay(price);
        // The copy must be made before Star goes up; hero is the live record, and without the copy
        // OldHero would show the new star too.
        var old = new HeroData(hero);
        hero.Star++;
        hero.UpdateTime = purse.Now;
        return new M2C_ExceedHero { Result = M2C_ExceedHero.ResultType.Success, OldHero = old, UpdateHero = hero };
    }
}

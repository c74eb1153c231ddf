/*
 * Carries out badge requests: create, wear, strengthen, sell and lock. The request handlers check
 * step by step, answer with a result code at the first failed check and change state only after
 * the last one. Strengthen relies on Quote for the price and the level cap, and both Create and
 * Strengthen pass the badge to BadgeAttachment.Grow. Badges found in the manager are changed in
 * place, without a call to UpdateBadge. Create does not add its badge to a manager; that is left
 * to the caller.
 */
using GameCore.CoinsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using Norv.Utilities;

namespace GameCore.BadgesGameCore;

/// <summary>What the server does to a player's badges on request. A refusal changes nothing.</summary>
public static class BadgeRules
{
    /// <summary>A new badge with a main ability and what its rarity brings along.</summary>
    public static BadgeData? Create(Guid characterId, uint settingId, GameSettingContext settings, RandomSource random, DateTime now)
    {
        if (settings.Badges.Find(settingId) is not { } setting)
            return null;
        var badge = new BadgeData { Id = Guid.NewGuid(), CharacterId = characterId, SettingId = settingId };
        var mainAbles = settings.BadgeMainAbles.ToArray();
        // With no main ability rows, or a drawn type that cannot be converted, this step adds
        // nothing and the badge is still created.
        if (mainAbles.Length > 0 && BadgeAbleData.SettingAbleTransToDataAble(mainAbles[random.Next(mainAbles.Length)].ableType, out var type))
            badge.UpdateBadgeAble([new BadgeAbleData { BadgeId = badge.Id, ableClass = (byte)BadgeAbleData.AbleClass.Main, ableType = (byte)type, CreateTime = now }]);
        BadgeAttachment.Grow(badge, setting.Rare, settings, random, now);
        return badge;
    }

    /// <summary>Puts the badge into the slot; the badge that is already there is taken off.</summary>
    public static M2C_HeroUseBadge Use(C2M_HeroUseBadge request, BadgeManagerBase badges, HeroManagerBase heros, GameSettingContext settings)
    {
        if (!badges.TryGet(request.BadgeId, out var badge))
            return Refuse(M2C_HeroUseBadge.Result.BadgeError);
        if (badge.GetSetting(settings) == null)
            return Refuse(M2C_HeroUseBadge.Result.BadgeSettingError);
        if (badge.GetGroupSetting(settings) is not { } group)
            return Refuse(M2C_HeroUseBadge.Result.BadgeGroupSettingError);
        if (!heros.TryGet(request.HeroId, out var hero))
            return Refuse(M2C_HeroUseBadge.Result.HeroError);
        if (hero.GetSetting(settings) is not { } heroSetting)
            return Refuse(M2C_HeroUseBadge.Result.HeroSettingError);
        if (request.Slot is < 1 or > BadgeDefine.MAX_EQUIP_SLOT)
            return Refuse(M2C_HeroUseBadge.Result.SlotError);
        // Asking for the slot that the badge already fills takes it off, so the same request works
        // as a toggle.
        var isWornHere = badge.HeroId == hero.Id && badge.Slot == request.Slot;
        // Taking off skips the damage type check, so a badge that does not match its hero can
        // still be removed. A group with DamageType.None fits any hero.
        if (!isWornHere && group.DmgType != DamageType.None && group.DmgType != heroSetting.DmgType)
            return Refuse(M2C_HeroUseBadge.Result.DmgTypeError);

        // With A worn in slot 1 and B requested for it, the list is [A, B]: both are cleared, then
        // B gets slot 1. If B was in another slot or on another hero, the clearing frees that
        // place too. The list has to be built before the loop, since FindBadgeByHeroId filters on
        // the HeroId that the loop resets.
        BadgeData[] changed = [.. badges.FindBadgeByHeroId(hero.Id).Where(worn => worn.Slot == request.Slot && worn != badge), badge];
        foreach (var takenOff in changed)
            (takenOff.HeroId, takenOff.Slot) = (Guid.Empty, 0);
        if (!isWornHere)
            (badge.HeroId, badge.Slot) = (hero.Id, request.Slot);
        return new M2C_HeroUseBadge { result = M2C_HeroUseBadge.Result.SUCCESS, UpdateBadges = changed };

        static M2C_HeroUseBadge Refuse(M2C_HeroUseBadge.Result result) => new() { result = result };
    }

    /// <summary>The price of a badge's next level, or why there is none.</summary>
    /// <param name="costBonus">The day's factor for the gold; 0 on days without one.</param>
    public static M2C_StrengthenBadge.Result Quote(BadgeData badge, GameSettingContext settings, double costBonus, out Price price)
    {
        price = default;
        if (badge.GetSetting(settings) is not { } setting)
            return M2C_StrengthenBadge.Result.NoBadgeData;
        if (!settings.GetBadgeMaxLv(setting.Rare, out var maxLevel))
            return M2C_StrengthenBadge.Result.BadgeMaxLvDataError;
        if (badge.Level >= maxLevel)
            return M2C_StrengthenBadge.Result.BadgeLvMax;
        // The price is in the row of the level to be reached: going from 3 to 4 reads row 4.
        if (settings.Exps.Find((uint)(badge.Level + 1)) is not { } exp)
            return M2C_StrengthenBadge.Result.NoExpData;
        // At least an item id and a count are needed; further elements are ignored.
        if (exp.StrengthenBadgeCostMaterial is not [var itemId, var count, ..])
            return M2C_StrengthenBadge.Result.ExpDataError;
        // A factor of 0 counts as 1, or the gold would be free on ordinary days. The cast drops
        // the fraction: 333 at a factor of 0.5 is 166.5 and costs 166.
        price = new Price((long)(exp.StrengthenBadgeCostMoney * (costBonus == 0 ? 1 : costBonus)), itemId, count);
        return M2C_StrengthenBadge.Result.SUCCESS;
    }

    public static M2C_StrengthenBadge Strengthen(
        C2M_StrengthenBadge request, BadgeManagerBase badges, GameSettingContext settings, double costBonus, RandomSource random, Purse purse)
    {
        if (!badges.TryGet(request.BadgeId, out var badge))
            return Refuse(M2C_StrengthenBadge.Result.NoBadge);
        // "not" binds tighter than "and", so refusal is set for any result except SUCCESS.
        if (Quote(badge, settings, costBonus, out var price) is not M2C_StrengthenBadge.Result.SUCCESS and var refusal)
            return Refuse(refusal);
        if (!purse.HasMaterial(price))
            return Refuse(M2C_StrengthenBadge.Result.CostItemFalt);
        if (!purse.HasMoney(price.Money))
            return Refuse(M2C_StrengthenBadge.Result.MoneyNotEnough);

        // No refusal follows from here on. The level goes up before Grow, which therefore sees the
        // new level.
        purse.Pay(price);
        badge.Level++;
        // The setting cannot be null here, because Quote has already found it.
        BadgeAttachment.Grow(badge, badge.GetSetting(settings)!.Rare, settings, random, purse.Now);
        return new M2C_StrengthenBadge { result = M2C_StrengthenBadge.Result.SUCCESS, UpdateBadge = badge };

        static M2C_StrengthenBadge Refuse(M2C_StrengthenBadge.Result result) => new() { result = result };
    }

    public static M2C_SellBadge Sell(C2M_SellBadge request, BadgeManagerBase badges, CoinData coins, GameSettingContext settings)
    {
        // A locked badge gets the same answer as a missing one.
        if (!badges.TryGet(request.BadgeId, out var badge) || badge.State == (byte)BadgeData.BadgeState.Locked)
            return new M2C_SellBadge { result = M2C_SellBadge.Result.NoBadge };
        if (badge.GetSetting(settings) == null)
            return new M2C_SellBadge { result = M2C_SellBadge.Result.BadgeSettingError };
        if (badge.GetItemSetting(settings) is not { IsSellable: true } item)
            return new M2C_SellBadge { result = M2C_SellBadge.Result.ItemSettingError };

        badges.DeleteBadge(badge);
        coins.TryCredit((uint)ItemDefine.ItemID.Money, item.Price);
        return new M2C_SellBadge { result = M2C_SellBadge.Result.SUCCESS, CoinData = coins, DelateBadge = badge };
    }

    /// <summary>
    /// Flips between Locked and Normal. Only the id of the badge in the request is used; the state
    /// comes from the manager's badge.
    /// </summary>
    public static M2C_BadgeLock ToggleLock(C2M_BadgeLock request, BadgeManagerBase badges)
    {
        if (request.badgeData == null || !badges.TryGet(request.badgeData.Id, out var badge))
            return new M2C_BadgeLock { result = M2C_BadgeLock.Result.NoBadge };
        var isLocked = badge.State == (byte)BadgeData.BadgeState.Locked;
        badge.State = (byte)(isLocked ? BadgeData.BadgeState.Normal : BadgeData.BadgeState.Locked);
        return new M2C_BadgeLock { result = M2C_BadgeLock.Result.SUCCESS, badgeData = badge };
    }
}

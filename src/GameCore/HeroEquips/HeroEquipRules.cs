/*
 * Answers three requests about equipment: strengthening what a hero wears, changing the worn piece
 * and unlocking a new one. Each method looks up the hero and what else it needs, returns a result
 * code at the first check that fails, and pays or changes records only after the last one.
 * Strengthen and Unlock charge a Purse, whose Now also stamps the records, while Equip costs
 * nothing and is handed its time. HeroEquipManagerBase holds the records, and Create builds the
 * new ones, which count as owned only once UpdateEquip has stored them.
 */
using GameCore.HerosGameCore;

namespace GameCore.HeroEquipsGameCore;

/// <summary>What the server does to a player's equipment on request. A refusal changes nothing.</summary>
public static class HeroEquipRules
{
    /// <summary>The piece that a hero wears in a slot before it owns one.</summary>
    public static HeroEquipSetting? GetDefaultEquip(this HeroEquipCombineSetting combine, GameSettingContext settings) =>
        settings.HeroEquips.FirstOrDefault(equip => equip.EquipType == combine.EquipType);

    /// <summary>The kind of equipment that a hero wears in a slot.</summary>
    public static HeroEquipCombineSetting? GetCombine(this HeroSetting hero, EquipClass equipClass, GameSettingContext settings) =>
        settings.HeroCombineGroupLists.GetValueOrDefault(hero.EquipCombineGroupId)?.Find(combine => combine.EquipClass == equipClass);

    /// <summary>The price of the step after the given one; the first is priced by level 2.</summary>
    public static Price? Quote(HeroEquipSetting piece, int step, GameSettingContext settings) =>
        settings.Exps.Find((uint)(step + 2)) is { } exp ? new Price(exp.StrengthenEquipCost, piece.material.SettingId, piece.material.Count) : null;

    /// <summary>Strengthens what the hero wears. The default piece becomes the player's own with its first step.</summary>
    public static M2C_StrengthenHeroEquip Strengthen(
        C2M_StrengthenHeroEquip request, HeroEquipManagerBase equips, HeroManagerBase heros, GameSettingContext settings, Purse purse)
    {
        if (!heros.TryGet(request.HeroId, out var hero))
            return Refuse(M2C_StrengthenHeroEquip.Result.HeroError);
        if (hero.GetSetting(settings) is not { } heroSetting)
            return Refuse(M2C_StrengthenHeroEquip.Result.HeroSettingError);
        // The cast accepts any byte; a value with no row in the hero's group is refused here.
        if (heroSetting.GetCombine((EquipClass)request.equipClass, settings) is not { } combine)
            return Refuse(M2C_StrengthenHeroEquip.Result.EquipCombineSettingError);
        // Null means that the hero wears nothing in this slot, and the default piece is used
        // instead.
        var equip = equips.FindEquipByHeroId(hero.Id, combine.EquipClass);
        // A worn piece finds its setting by its own EquipId; the default is the first setting of
        // the row's EquipType.
        if ((equip == null ? combine.GetDefaultEquip(settings) : settings.HeroEquips.Find(equip.EquipId)) is not { } setting)
            return Refuse(M2C_StrengthenHeroEquip.Result.NowEquipSettingError);
        // The new record is not in the manager yet, so a refusal further down simply drops it.
        equip ??= Create(hero, setting, purse.Now, isEquiped: true);
        // With an UpLimit of 5, a piece at step 4 can still rise to 5, and one at step 5 is
        // refused.
        if (equip.Step >= setting.UpLimit)
            return Refuse(M2C_StrengthenHeroEquip.Result.RankMax);
        // A piece at step 3 is priced by row 5 of Exps; no such row means no price.
        if (Quote(setting, equip.Step, settings) is not { } price)
            return Refuse(M2C_StrengthenHeroEquip.Result.ExpSettingError);
        // An item id that the settings don't know gets the same answer as too little material.
        // Material comes before money, so a player short of both hears of the material.
        if (settings.Items.Find(price.ItemId) == null || !purse.HasMaterial(price))
            return Refuse(M2C_StrengthenHeroEquip.Result.MaterialNotEnough);
        if (!purse.HasMoney(price.Money))
            return Refuse(M2C_StrengthenHeroEquip.Result.MoneyNotEnough);

        // Nothing below can refuse, so the price is paid only for a step that is really made.
        purse.Pay(price);
        equip.Step++;
        equip.UpdateTime = purse.Now;
        // A default piece enters the manager here, under the new Id that Create gave it.
        equips.UpdateEquip(equip);
        return new M2C_StrengthenHeroEquip { result = M2C_StrengthenHeroEquip.Result.SUCCESS, UpdateHero = hero, UpdateEquipData = equip };

        static M2C_StrengthenHeroEquip Refuse(M2C_StrengthenHeroEquip.Result result) => new() { result = result };
    }

    /// <param name="takenOff">The piece that made room, which the reply has no room for.</param>
    public static M2C_EquipHeroEquip Equip(
        C2M_EquipHeroEquip request, HeroEquipManagerBase equips, HeroManagerBase heros, DateTime now, out HeroEquipData? takenOff)
    {
        // Stays null on a refusal, when the slot was empty and when the requested piece is already
        // worn.
        takenOff = null;
        if (!heros.TryGet(request.HeroId, out var hero))
            return new M2C_EquipHeroEquip { result = M2C_EquipHeroEquip.Result.HeroError };
        // Of the piece in the request only the Id is used. The owner is read from the stored
        // record, so a piece of another hero is refused.
        if (request.equipData == null || !equips.TryGet(request.equipData.Id, out var equip) || equip.HeroId != hero.Id)
            return new M2C_EquipHeroEquip { result = M2C_EquipHeroEquip.Result.NotFindedTargetEquipCombine };

        // This search must run before the new piece is marked as worn, or it could find that piece
        // instead of the old one.
        var worn = equips.FindEquipByHeroId(hero.Id, (EquipClass)equip.EquipClass);
        if (worn != null && worn != equip)
        {
            takenOff = worn;
            Wear(worn, false);
        }
        // Putting on a piece that is already worn succeeds and only renews its UpdateTime.
        Wear(equip, true);
        return new M2C_EquipHeroEquip { result = M2C_EquipHeroEquip.Result.SUCCESS, UpdateHero = hero, UpdateEquipData = equip };

        void Wear(HeroEquipData piece, bool isEquiped)
        {
            piece.IsEquiped = isEquiped;
            piece.UpdateTime = now;
        }
    }

    /// <summary>
    /// Gives the hero a new, unworn piece. The checks run from the settings over ownership and the
    /// preceding piece to the unlock condition; stageIsPass is asked about the stage in CondParam1.
    /// </summary>
    public static M2C_UnlockHeroEquip Unlock(
        C2M_UnlockHeroEquip request, HeroEquipManagerBase equips, HeroManagerBase heros, Func<uint, bool> stageIsPass, GameSettingContext settings, Purse purse)
    {
        if (!heros.TryGet(request.HeroId, out var hero))
            return Refuse(M2C_UnlockHeroEquip.Result.HeroError);
        if (hero.GetSetting(settings) is not { } heroSetting)
            return Refuse(M2C_UnlockHeroEquip.Result.HeroSettingError);
        if (settings.HeroEquips.Find(request.equipId) is not { } setting)
            return Refuse(M2C_UnlockHeroEquip.Result.EquipSettingError);
        // A hero without a row for this slot yields null, which equals no EquipType and so is
        // refused too.
        if (heroSetting.GetCombine(setting.EquipClass, settings)?.EquipType != setting.EquipType)
            return Refuse(M2C_UnlockHeroEquip.Result.EquipCombineSettingError);
        var owned = equips.FindAllEquipByHeroId(hero.Id, setting.EquipClass) ?? [];
        // A piece already owned, worn or not, and a piece whose predecessor is below its limit get
        // the same result code.
        if (owned.Any(equip => equip.EquipId == setting.Id) || !IsOffered(setting, owned, settings))
            return Refuse(M2C_UnlockHeroEquip.Result.NotFindedTargetEquipCombine);
        // A case matches when its condition is not met, so a met condition leaves the switch
        // untouched. With HeroLV and a CondParam1 of 10, a hero of level 9 is refused and one of
        // level 10 passes.
        switch (setting.UnlockCondition)
        {
            case UnlockCondition.CostItem when !purse.HasItem((uint)setting.CondParam1, setting.CondParam2):
                return Refuse(M2C_UnlockHeroEquip.Result.ConditionNotAccess_costitem);
            case UnlockCondition.HeroLV when hero.Level < setting.CondParam1:
                return Refuse(M2C_UnlockHeroEquip.Result.ConditionNotAccess_herolv);
            case UnlockCondition.Stage_Clear when !stageIsPass((uint)setting.CondParam1):
                return Refuse(M2C_UnlockHeroEquip.Result.ConditionNotAccess_stage);
            case UnlockCondition.Use_Skill:
                return Refuse(M2C_UnlockHeroEquip.Result.ConditionNotAccess_useskill);
        }

        // The switch only looked at the items; they are taken here, once nothing can refuse any
        // more. The other conditions use nothing up.
        if (setting.UnlockCondition == UnlockCondition.CostItem)
            purse.TakeItem((uint)setting.CondParam1, (uint)setting.CondParam2);
        // The piece is left unworn, so what the hero wears in the slot stays on until an Equip
        // request.
        var unlocked = Create(hero, setting, purse.Now, isEquiped: false);
        equips.UpdateEquip(unlocked);
        return new M2C_UnlockHeroEquip { result = M2C_UnlockHeroEquip.Result.SUCCESS, UpdateHero = hero, UpdateEquipData = unlocked };

        static M2C_UnlockHeroEquip Refuse(M2C_UnlockHeroEquip.Result result) => new() { result = result };
    }

    /// <summary>A piece that follows another is offered once that one is strengthened to its limit.</summary>
    private static bool IsOffered(HeroEquipSetting setting, HeroEquipData[] owned, GameSettingContext settings) =>
        setting.PreEquip == 0
        || (settings.HeroEquips.Find((uint)setting.PreEquip) is { } before
            && owned.Any(equip => equip.EquipId == before.Id && equip.Step >= before.UpLimit));

    /// <summary>
    /// Owner data comes from the hero, slot and EquipId from the setting. Step is not set and
    /// therefore starts at 0.
    /// </summary>
    private static HeroEquipData Create(HeroData hero, HeroEquipSetting setting, DateTime now, bool isEquiped) => new()
    {
        Id = Guid.NewGuid(),
        CharacterId = hero.CharacterId,
        HeroId = hero.Id,
        EquipClass = (byte)setting.EquipClass,
        EquipId = setting.Id,
        IsEquiped = isEquiped,
        CreateTime = now,
        UpdateTime = now,
    };
}

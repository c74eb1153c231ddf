/*
 * Reports missing values in items, shop goods, products for real money, draws and system effects,
 * then adds the findings on activities and prizes. Rules for all rows of a kind mostly go through
 * Written, which also holds rows that a load leaves out for want of an id, group or kind; rules
 * that hang on a value filter the loaded tables. HasEffect and IsListed decide which items and
 * goods must say what they give. The aliases keep apart the two enums named LimitTimeType.
 */
using GameCore.DrawCardGameCore;
using GameCore.IAPGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using GameCore.SystemEffectGameCore;
using IapLimit = GameCore.IAPGameCore.LimitTimeType;
using IapType = GameCore.IAPGameCore.ProductType;
using ShopLimit = GameCore.ShopGameCore.LimitTimeType;

namespace GameCore;

/// <remarks>Items, shops and draws.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// A rule asks for a name and not for a sensible value, and a written value can bring in
    /// another rule: price="0" satisfies the first rule for goods, but then num_limit is needed.
    /// Some rules work in pairs, so that neither half stands alone, as with pop_pic and
    /// before_stage or limit_amount and limit_time_type. A row that meets two rules gets a message
    /// from each, so an EventShop row that draws a hero can be told twice that event_id is missing.
    /// For hero experience and money, an integer_parameter of 0 counts as none, even if written,
    /// and percent_parameter is asked for.
    /// </summary>
    private IEnumerable<string> FindLostOfGoods(GameSettingContext tables) =>
    [
        .. Lacking(Written<ItemSetting>(), "pic_folder", "pic_name", "item_type", "rarity", "effect_type"),
        .. Lacking(tables.Items.Where(item => item.ItemFunction != ItemFunction.Equip), "item_desc"),
        .. Lacking(tables.Items.Where(HasEffect), "effect_value1"),
        .. Lacking(tables.Shops, "price", "effect_type"),
        .. Lacking(tables.Shops.Where(IsListed), "name"),
        .. Lacking(tables.Shops.Where(goods => IsListed(goods) && goods.CloseTime == ""), "normal_sale"),
        .. Lacking(tables.Shops.Where(goods => IsListed(goods) && (goods.EventId != 0 || goods.CoinType > CurrencyType.ChargePoint)), "shop_type"),
        .. Lacking(tables.Shops.Where(goods => goods.ShopType is ShopType.MoneyShop or ShopType.EventShop), "currency_type"),
        .. Lacking(tables.Shops.Where(goods => goods.ShopType == ShopType.EventShop), "event_id"),
        .. Lacking(tables.Shops.Where(goods => goods.CoinType == CurrencyType.EventCoin), "event_item_id"),
        .. Lacking(tables.Shops.Where(goods => IsListed(goods) || goods.EffectType is Effect.APRecover or Effect.MonsterPvpTicket), "value1"),
        .. Lacking(tables.Shops.Where(goods => goods.EffectType == Effect.DrawHero), "value2"),
        .. Lacking(tables.Shops.Where(goods => goods.EffectType == Effect.DrawHero && goods.LimitNum > 0 && goods.LimitTime == ShopLimit.None), "event_id"),
        .. Lacking(tables.Shops.Where(goods => goods.EffectType == Effect.Package), "pic_name"),
        .. Lacking(tables.Shops.Where(goods => goods.LimitTime != ShopLimit.None || goods.EffectType == Effect.APRecover || goods.Price == 0), "num_limit"),
        .. Lacking(Written<IAPSetting>(), "group_id", "sale", "pic", "name", "type", "parameter1", "price", "description"),
        .. Lacking(tables.IAPs.Where(product => product.Type == IapType.PeriodCard), "parameter2", "parameter3", "parameter4"),
        .. Lacking(tables.IAPs.Where(product => product.BeforeStage != 0), "pop_pic"),
        .. Lacking(tables.IAPs.Where(product => product.PopPic != ""), "before_stage"),
        .. Lacking(tables.IAPs.Where(product => product.LimitTime != IapLimit.None), "limit_amount"),
        .. Lacking(tables.IAPs.Where(product => product.LimitAmount != 0), "limit_time_type"),
        .. Lacking(Written<DrawCardSetting>(), "hero_xid", "group", "probability"),
        .. Lacking(Written<SystemEffectSetting>(), "group_id", "effect"),
        // Mostly one item is found, of which a share comes to nothing.
        .. Lacking(tables.SystemEffects.Where(bonus => bonus.Effect == SystemEffectType.DailyStageItemDropAdd && bonus.PercentParameter < 1), "integer_parameter"),
        .. Lacking(tables.SystemEffects.Where(bonus => bonus.Effect is SystemEffectType.StageGetHeroExpAdd or SystemEffectType.StageGetMoneyAdd
            && bonus.IntegerParameter == 0), "percent_parameter"),
        .. FindLostOfActivities(tables),
        .. FindLostOfPrizes(tables),
    ];

    /// <summary>What it gives, or how much, stands in its row.</summary>
    private static bool HasEffect(ItemSetting item) => item.ItemFunction is (>= ItemFunction.APRecover and <= ItemFunction.FreePoint)
        or ItemFunction.TreasureBox or ItemFunction.SelectBox or ItemFunction.BadgeProficiency or ItemFunction.SkillFrag or ItemFunction.SoulCoin;

    /// <summary>Draws and services are bought from windows of their own.</summary>
    private static bool IsListed(ShopSetting goods) => goods.EffectType is Effect.GiveItem or Effect.GiveMonster or Effect.Package;
}

using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using GameCore.ServerValuesGameCore;

namespace HeroSpace;

/// <summary>What a badge's next level costs, and what stands in its way.</summary>
/// <param name="Material">Nothing for a badge that can't be strengthened any more.</param>
/// <param name="Problem">The string that says what is missing; 0 for nothing.</param>
public readonly record struct BadgeCost(ItemSetting? Material, long Have, long Need, long Money, uint Problem)
{
    private const uint NoLevelsString = 1590;
    private const uint TopLevelString = 1556;
    private const uint NoMaterialString = 1523;
    private const uint NoMoneyString = 1524;

    public static BadgeCost Of(BadgeData badge, GameSettingContext settings)
    {
        if (badge.GetSetting(settings) is not { } row || !settings.GetBadgeMaxLv(row.Rare, out var top))
            return new() { Problem = NoLevelsString };
        if (badge.Level >= top)
            return new() { Problem = TopLevelString };
        if (settings.Exps.Find((uint)badge.Level + 1) is not { StrengthenBadgeCostMaterial: [var item, var need, ..] } price
            || settings.Items.Find(item) is not { } material)
            return new() { Problem = NoLevelsString };
        var have = GData.Instance.GetRequiredService<ItemManager>().GetItemCount(item);
        // On some days badges are cheaper.
        var bonus = GData.Instance.GetRequiredService<ServerValueManager>()
            .GetServerSet(ServerSetData.Type.BadgeStrengthCostBonus, GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime);
        var money = (long)(price.StrengthenBadgeCostMoney * (bonus == 0 ? 1 : bonus));
        var hasMoney = GData.Instance.GetRequiredService<CoinManager>().Money >= money;
        return new(material, have, need, money, !hasMoney ? NoMoneyString : have < need ? NoMaterialString : 0);
    }
}

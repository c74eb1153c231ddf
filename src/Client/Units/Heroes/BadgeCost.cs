using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Economy;

namespace HeroSpace;

/// <summary>What a badge's next level costs today, and what stands in its way.</summary>
/// <param name="Price">Nothing for a badge that can't be strengthened any more.</param>
/// <param name="Problem">The string that says what is missing; 0 for nothing.</param>
public readonly record struct BadgeCost(Price? Price, uint Problem, bool IsReduced = false)
{
    private const uint NoLevelsString = 1590;
    private const uint TopLevelString = 1556;
    private const uint NoMoneyString = 1524;

    /// <summary>The string that says why there is no point in trying; 0 for nothing. The gold is left to the server.</summary>
    public uint Obstacle => Price is { } price ? Holdings.FindLack(price with { Money = 0 }) : Problem;

    public static BadgeCost Of(BadgeData badge, GameSettingContext settings)
    {
        var bonus = GData.Instance.GetRequiredService<ServerValueManager>()
            .GetServerSet(ServerSetData.Type.BadgeStrengthCostBonus, GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime);
        return BadgeRules.Quote(badge, settings, bonus, out var price) switch
        {
            M2C_StrengthenBadge.Result.SUCCESS when settings.Items.Find(price.ItemId) != null =>
                new(price, Holdings.Purse.HasMoney(price.Money) ? Holdings.FindLack(price) : NoMoneyString, bonus is > 0 and < 1),
            M2C_StrengthenBadge.Result.BadgeLvMax => new(null, TopLevelString),
            _ => new(null, NoLevelsString),
        };
    }
}

using Assets.Modules.Coins;
using Assets.Modules.HeroFrags;
using Assets.Modules.Items;
using Assets.Modules.SkillFrags;
using GameCore;

namespace Vyr.Economy;

/// <summary>What the player holds, to be asked as the server asks it. Only the server takes from it.</summary>
public static class Holdings
{
    private const uint NoMaterialString = 1523;
    private const uint NoMoneyString = 1524;

    public static Purse Purse => new(
        Get<CoinManager>().CoinData ?? new(), Get<ItemManager>(), Get<HeroFragManager>(), Get<SkillFragManager>(), Get<ServerTimeManager>().ServerTime);

    /// <summary>The string that says what is missing for a price; 0 for nothing.</summary>
    public static uint FindLack(Price price) => !Purse.HasMaterial(price) ? NoMaterialString : !Purse.HasMoney(price.Money) ? NoMoneyString : 0;

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}

using Assets.Modules.Coins;
using Assets.Modules.HeroFrags;
using Assets.Modules.Items;
using Assets.Modules.SkillFrags;
using GameCore;
using GameCore.ItemsGameCore;
using static GameCore.ItemsGameCore.ItemDefine;

namespace Vyr.Economy;

/// <summary>What the player holds, to be asked as the server asks it. Only the server takes from it.</summary>
public static class Holdings
{
    private const uint NoMaterialString = 1523;
    private const uint NoMoneyString = 1524;

    public static Purse Purse => new(
        Get<CoinManager>().CoinData ?? new(), Get<ItemManager>(), Get<HeroFragManager>(), Get<SkillFragManager>(), Get<ServerTimeManager>().ServerTime);

    /// <summary>How many of an item the player has. Fragments and coins have rows as items, but lie in no stack.</summary>
    public static long Count(ItemSetting item) => (item.ItemFunction, (ItemID)item.Id) switch
    {
        (ItemFunction.CharacterFrag, _) => Purse.CountMaterial(new(0) { FragsOf = (uint)item.FuncValue1 }),
        (ItemFunction.SkillFrag, _) => Purse.CountMaterial(new(0) { SkillFragsOf = (uint)item.FuncValue1 }),
        (_, ItemID.Money) => Get<CoinManager>().Money,
        (_, ItemID.Point) => Get<CoinManager>().TotalHavePoint,
        (_, ItemID.GuildCoin) => Get<CoinManager>().GuildCoin,
        (_, ItemID.PvpCoin) => Get<CoinManager>().PvpCoin,
        (_, ItemID.SoulCoin) => Purse.Coins.SoulCoin,
        _ => Get<ItemManager>().GetItemCount(item.Id),
    };

    /// <summary>The string that says what is missing for a price; 0 for nothing.</summary>
    public static uint FindLack(Price price) => !Purse.HasMaterial(price) ? NoMaterialString : !Purse.HasMoney(price.Money) ? NoMoneyString : 0;

    private static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();
}

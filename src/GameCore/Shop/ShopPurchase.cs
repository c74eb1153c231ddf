using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using Result = GameCore.ShopGameCore.M2C_BuyShopProduct.Result;

namespace GameCore.ShopGameCore;

/// <summary>What the server decides about a purchase: whether it is allowed, what it costs and what it gives.</summary>
public static class ShopPurchase
{
    /// <summary>Everything but the payment.</summary>
    public static Result Check(ShopManagerBase shops, ShopSetting? product, int num, DateTime now, bool haveSystemEffectLimitNum, Func<uint, bool> stageIsPass)
    {
        // Draws are paid by the draw itself, which alone knows what they give.
        if (product == null || num < 1 || product.EffectType == Effect.DrawHero || !(product.IsOpen(now) || IsService(product)))
            return Result.DataError;
        if (product.BeforeStage != 0 && !stageIsPass(product.BeforeStage))
            return Result.BeforeStageNoPass;
        return shops.GetRemainNum(product.Id, now, haveSystemEffectLimitNum) < num ? Result.NoBuyTimes : Result.Success;
    }

    /// <summary>Takes the price from the player; a refusal takes nothing.</summary>
    /// <param name="changedItems">The stacks that an event coin was taken from.</param>
    public static Result Pay(ShopSetting product, int num, CoinData coins, ItemManagerBase items, DateTime now, out ItemData[] changedItems)
    {
        changedItems = [];
        var price = (long)product.Price * num;
        if (product.CoinType == CurrencyType.EventCoin)
        {
            if (price is < 0 or > uint.MaxValue || items.Take(product.EventItemId, (uint)price, now) is not { } taken)
                return Result.NoEnoughBuyItems;
            changedItems = taken;
            return Result.Success;
        }
        if (coins.TryPay(product.CoinType, price))
            return Result.Success;
        return product.CoinType switch
        {
            CurrencyType.Point => Result.NoEnoughPoint,
            CurrencyType.ChargePoint => Result.NoEnoughChargePoint,
            CurrencyType.Money => Result.NoEnoughMoney,
            CurrencyType.PvPCoin => Result.NoEnoughPvpCoin,
            CurrencyType.GuildCoin => Result.NoEnoughGuildCoin,
            _ => Result.DataError,
        };
    }

    /// <summary>What the product gives; services of other modules give nothing here.</summary>
    public static GetItemBoxData[] GetRewards(ShopSetting product, int num, GameSettingContext settings)
    {
        GetItemBoxData[] unit = product.EffectType switch
        {
            Effect.GiveItem => [Rewards.Item(product.Value1, product.Value2)],
            Effect.GiveMonster => [new GetItemBoxData { Type = GetItemBoxData.GetItemDataType.Monster, SettingId = product.Value1, Amount = 1 }],
            Effect.APRecover => [Rewards.Item(Rewards.StaminaItemId, product.Value1)],
            Effect.Package => Rewards.All(settings.SpecialValues.Find(product.Value1)),
            _ => [],
        };
        foreach (var reward in unit)
            reward.Amount = (uint)Math.Min((long)reward.Amount * num, uint.MaxValue);
        return unit;
    }

    /// <summary>Services are bought from their own windows and stand in no shop's list.</summary>
    private static bool IsService(ShopSetting product) =>
        product.EffectType is Effect.EditGuildName or Effect.MonsterPvpTicket or Effect.APRecover;
}

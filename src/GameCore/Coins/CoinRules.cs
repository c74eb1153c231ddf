/*
 * Changes a CoinData in place: TryPay subtracts a price from one currency, and TryCredit adds the
 * amount of an item that stands for one. TryPay settles the balance before it touches anything, so
 * a refusal leaves the record as it was. TryCredit sends each sum through Add, which applies the
 * limits. Paying leaves the running totals alone, and that is what lets CoinManagerBase derive the
 * spending from them.
 */
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;

namespace GameCore.CoinsGameCore;

/// <summary>Pays from and into a player's currencies, as the server does it.</summary>
public static class CoinRules
{
    /// <summary>Takes all or nothing. Points take the free ones first.</summary>
    public static bool TryPay(this CoinData coins, CurrencyType currency, long price)
    {
        // The sum is made in long because two int balances together can exceed an int. A currency
        // without a case gets -1, which is below even a price of 0, so it is always refused.
        var balance = currency switch
        {
            CurrencyType.Point => (long)coins.Point + coins.FreePoint,
            CurrencyType.ChargePoint => coins.Point,
            CurrencyType.Money => coins.Money,
            CurrencyType.PvPCoin => coins.PvpCoin,
            CurrencyType.GuildCoin => coins.GuildCoin,
            _ => -1,
        };
        if (price < 0 || balance < price)
            return false;
        var cost = (int)price;
        switch (currency)
        {
            case CurrencyType.Point:
                // With 30 free points, 100 in Point and a cost of 50, free becomes 30 and the
                // other 20 come from Point.
                var free = Math.Min(coins.FreePoint, cost);
                coins.FreePoint -= free;
                coins.Point -= cost - free;
                break;
            case CurrencyType.ChargePoint:
                coins.Point -= cost;
                break;
            case CurrencyType.Money:
                coins.Money -= cost;
                break;
            case CurrencyType.PvPCoin:
                coins.PvpCoin -= cost;
                break;
            case CurrencyType.GuildCoin:
                coins.GuildCoin -= cost;
                break;
        }
        return true;
    }

    /// <summary>Credits an item that stands for a currency; false for every other item. What exceeds a limit is lost.</summary>
    public static bool TryCredit(this CoinData coins, uint itemId, long amount)
    {
        switch ((ItemDefine.ItemID)itemId)
        {
            case ItemDefine.ItemID.Money:
                coins.Money = Add(coins.Money, amount, CoinData.nMaxMoney);
                return true;
            case ItemDefine.ItemID.Point:
                // The balance and its total rise by the same amount, so FreePointSpend in
                // CoinManagerBase stays unchanged unless one of them reaches the limit.
                coins.FreePoint = Add(coins.FreePoint, amount);
                coins.TotalFreePoint = Add(coins.TotalFreePoint, amount);
                return true;
            case ItemDefine.ItemID.GuildCoin:
                coins.GuildCoin = Add(coins.GuildCoin, amount);
                return true;
            case ItemDefine.ItemID.PvpCoin:
                coins.PvpCoin = Add(coins.PvpCoin, amount);
                return true;
            case ItemDefine.ItemID.SoulCoin:
                coins.SoulCoin = Add(coins.SoulCoin, amount);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// A negative amount counts as 0, and the outer Max keeps a balance that is already above the
    /// limit from being cut. With a limit of 1600000000, a balance of 1599999990 and an amount of
    /// 50 give 1600000000.
    /// </summary>
    private static int Add(int balance, long amount, int limit = int.MaxValue) =>
        (int)Math.Max(balance, Math.Min(balance + Math.Max(amount, 0), limit));
}

/*
 * Checks how prices are taken from a purse of currencies and from stacks of an event item, and how
 * both are filled. Each case starts from the same purse and 100 pieces of item 20, because xUnit
 * builds a new instance for each. The payment cases compare the sum of all holdings before and
 * after, so a price taken in part shows.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using Result = GameCore.ShopGameCore.M2C_BuyShopProduct.Result;

namespace GameCore.Tests.Economy;

public class PaymentTests
{
    private static readonly DateTime Now = new(2024, 3, 6);

    /// <summary>
    /// Points are 80 in all, so 40 times 2 can be paid; 51 charge points can't, as the 30 free ones
    /// don't count there.
    /// </summary>
    private readonly CoinData coins = new() { Money = 100, Point = 50, FreePoint = 30, GuildCoin = 100, PvpCoin = 100 };
    private readonly ItemManagerBase items = new(TestGameData.Load(("item.xml",
        "<item id='20' item_name='coin' effect_type='物品' stack_num='60'/><item id='21' item_name='ticket' effect_type='物品'/>")));

    public PaymentTests() => items.Put(Guid.Empty, 20, 100, Now);

    [Theory]
    [InlineData(CurrencyType.Money, 50, 2, Result.Success)]
    [InlineData(CurrencyType.Money, 51, 2, Result.NoEnoughMoney)]
    // A price times a count beyond 32 bits must not turn into a small or negative one.
    [InlineData(CurrencyType.Money, 65536, 65536, Result.NoEnoughMoney)]
    [InlineData(CurrencyType.Point, 40, 2, Result.Success)]
    [InlineData(CurrencyType.Point, 41, 2, Result.NoEnoughPoint)]
    [InlineData(CurrencyType.ChargePoint, 51, 1, Result.NoEnoughChargePoint)]
    [InlineData(CurrencyType.PvPCoin, 101, 1, Result.NoEnoughPvpCoin)]
    [InlineData(CurrencyType.GuildCoin, 101, 1, Result.NoEnoughGuildCoin)]
    [InlineData(CurrencyType.EventCoin, 50, 2, Result.Success)]
    [InlineData(CurrencyType.EventCoin, 101, 1, Result.NoEnoughBuyItems)]
    public void APriceIsPaidWholeOrNotAtAll(CurrencyType currency, int price, int num, Result result)
    {
        var product = new ShopSetting { CoinType = currency, Price = price, EventItemId = 20 };
        var before = Wealth();
        Assert.Equal(result, ShopPurchase.Pay(product, num, coins, items, Now, out _));
        // The product is worked out only on success, so 65536 times 65536 is not multiplied in int
        // here.
        Assert.Equal(result == Result.Success ? before - price * num : before, Wealth());
    }

    [Fact]
    public void FreePointsAreSpentFirst()
    {
        // Of the 40, the 30 free points go first and the other 10 come from the 50.
        Assert.True(coins.TryPay(CurrencyType.Point, 40));
        Assert.Equal((0, 40), (coins.FreePoint, coins.Point));
    }

    [Fact]
    public void CreditsStopAtTheLimit()
    {
        Assert.True(coins.TryCredit((uint)ItemDefine.ItemID.Money, long.MaxValue / 2));
        Assert.Equal(CoinData.nMaxMoney, coins.Money);
        // Item 20 is no currency, so the purse refuses it.
        Assert.False(coins.TryCredit(20, 1));
    }

    [Fact]
    public void StacksFillUpAndEmptyOnesLeave()
    {
        Assert.Equal([60u, 40u], items.GetItem(20).Select(item => item.Count));
        // The 70 first bring the stack of 40 to 60, and the other 50 open a new stack; the
        // untouched stack is not returned.
        Assert.Equal([60u, 50u], items.Put(Guid.Empty, 20, 70, Now).Select(item => item.Count));
        Assert.Null(items.Take(20, 171, Now));
        Assert.Equal(170, items.GetItemCount(20));
        // From stacks of 60, 60 and 50, the first is emptied and the second gives 50 and keeps 10.
        Assert.Equal([0u, 10u], items.Take(20, 110, Now)!.Select(item => item.Count));
        Assert.Equal(60, items.GetItemCount(20));
    }

    private long Wealth() => (long)coins.Money + coins.Point + coins.FreePoint + coins.GuildCoin + coins.PvpCoin + items.GetItemCount(20);
}

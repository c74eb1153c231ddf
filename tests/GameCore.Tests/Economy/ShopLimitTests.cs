/*
 * Checks how many of a product can still be bought within its time window, and which purchases are
 * refused. The product rows are shared, while xUnit gives each case its own ShopManagerBase, so
 * purchases counted in one do not reach another.
 */
using GameCore.ShopGameCore;

namespace GameCore.Tests.Economy;

public class ShopLimitTests
{
    private static readonly GameSettingContext Settings = TestGameData.Load(("shop.xml",
        "<shop id='1' num_limit='3' time_limit='單日' normal_sale='是' price='10'/>" +
        "<shop id='2' num_limit='3' time_limit='單週' normal_sale='是'/>" +
        "<shop id='3' num_limit='3' time_limit='雙週' normal_sale='是'/>" +
        "<shop id='4' num_limit='3' time_limit='單月' normal_sale='是'/>" +
        "<shop id='5' num_limit='3' normal_sale='是' system_effect_num_limit='5'/>" +
        "<shop id='6' normal_sale='是'/>" +
        "<shop id='7' effect_type='AP回復' num_limit='1' time_limit='單日'/>" +
        "<shop id='8' effect_type='招募' normal_sale='是'/>" +
        "<shop id='9' normal_sale='是' before_stage='101'/>" +
        "<shop id='10' open_time='2024-03-01' close_time='2024-03-06 12:00'/>"));

    private readonly ShopManagerBase shops = new(Settings);

    // Wednesday, 6 March 2024.
    private readonly DateTime now = new(2024, 3, 6, 10, 0, 0);

    /// <summary>
    /// Three pieces are bought, which uses up the limit of 3, so 0 remain within the window and 3
    /// after it. Seen from Wednesday, the week starts on Sunday the 3rd, and 28 February still lies
    /// in the two-week window while the 20th does not. Without time_limit the purchase of 2020
    /// still counts, without num_limit int.MaxValue remains, and an unknown product gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, "2024-03-06 00:00", 0)]
    [InlineData(1, "2024-03-05 23:59", 3)]
    [InlineData(1, "2024-02-06 10:00", 3)]
    [InlineData(2, "2024-03-03 08:00", 0)]
    [InlineData(2, "2024-03-02 08:00", 3)]
    [InlineData(3, "2024-02-28 08:00", 0)]
    [InlineData(3, "2024-02-20 08:00", 3)]
    [InlineData(4, "2024-03-01 00:00", 0)]
    [InlineData(4, "2024-02-29 23:59", 3)]
    [InlineData(5, "2020-01-01", 0)]
    [InlineData(6, "2024-03-06", int.MaxValue)]
    [InlineData(99, "2024-03-06", 0)]
    public void ALimitStartsAnewWithItsWindow(uint product, string boughtAt, int remain)
    {
        shops.UpdateShop(new ShopData(Guid.Empty, product, 3, DateTime.Parse(boughtAt)));
        Assert.Equal(remain, shops.GetRemainNum(product, now, false));
        Assert.Equal(remain > 0, shops.ShopCanBuy(product, now, false));
    }

    [Fact]
    public void ALimitRaisingEffectReplacesTheLimitOnlyWhereTheProductHasOne()
    {
        // Product 5 has 5 as its raised limit; product 1 has none and keeps its 3.
        Assert.Equal(5, shops.GetRemainNum(5, now, true));
        Assert.Equal(3, shops.GetRemainNum(1, now, true));
    }

    [Fact]
    public void PurchasesAddUpWithinAWindow()
    {
        var product = Settings.Shops.Find(1)!;
        shops.CountPurchase(Guid.Empty, product, 2, now.AddDays(-1));
        // Yesterday's 2 are outside the daily window, so the total starts again at 2 and does not
        // reach 4.
        Assert.Equal(2, shops.CountPurchase(Guid.Empty, product, 2, now).TotalNum);
        Assert.Equal(3, shops.CountPurchase(Guid.Empty, product, 1, now).TotalNum);
        Assert.False(shops.ShopCanBuy(1, now, false));
    }

    /// <summary>
    /// Product 7 passes though its row has no normal_sale, and product 8 is refused though it has.
    /// The callback says that no stage is passed, which refuses product 9.
    /// </summary>
    [Theory]
    [InlineData(1, 3, M2C_BuyShopProduct.Result.Success)]
    [InlineData(1, 4, M2C_BuyShopProduct.Result.NoBuyTimes)]
    [InlineData(1, 0, M2C_BuyShopProduct.Result.DataError)]
    [InlineData(1, -1, M2C_BuyShopProduct.Result.DataError)]
    [InlineData(7, 1, M2C_BuyShopProduct.Result.Success)]
    [InlineData(8, 1, M2C_BuyShopProduct.Result.DataError)]
    [InlineData(9, 1, M2C_BuyShopProduct.Result.BeforeStageNoPass)]
    [InlineData(10, 1, M2C_BuyShopProduct.Result.Success)]
    [InlineData(99, 1, M2C_BuyShopProduct.Result.DataError)]
    public void APurchaseIsChecked(uint product, int num, M2C_BuyShopProduct.Result result) =>
        Assert.Equal(result, ShopPurchase.Check(shops, Settings.Shops.Find(product), num, now, false, _ => false));

    /// <summary>
    /// Two hours later is 12:00, the very close_time, so that moment already counts as closed.
    /// </summary>
    [Fact]
    public void AClosedProductIsRefused() =>
        Assert.Equal(M2C_BuyShopProduct.Result.DataError, ShopPurchase.Check(shops, Settings.Shops.Find(10), 1, now.AddHours(2), false, _ => true));
}

/*
 * Checks the limits of the shop: how long a purchase counts, how much may still be bought, when a
 * period card can be renewed and when a row is on sale. Settings holds the refresh time of 05:00
 * and two rows of one group, 3 a day for Test and 1 for good for Google_Play.
 */
using GameCore.IAPGameCore;

namespace GameCore.Tests.Economy;

public class CatalogueLimitTests
{
    private static readonly GameSettingContext Settings = TestGameData.Load(
        ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='12' sp_val='05:00:00'/>"),
        ("iap.xml",
            "<iap group_id='1' platform='Test' limit_time_type='每日' limit_amount='3'/>" +
            "<iap group_id='1' platform='Google_Play' limit_time_type='永久' limit_amount='1'/>"));

    /// <summary>
    /// xUnit makes a new instance for each case, so purchases recorded in one test do not reach
    /// another.
    /// </summary>
    private readonly IAPShopManagerBase shops = new(Settings);

    /// <summary>
    /// The 2 bought count until the first refresh after the purchase. Bought at 04:00, they still
    /// count at 04:59 and are gone at 05:00; bought at 06:00, they last until the next day. The
    /// weekly refresh is on Monday, 11 March. Forever has no refresh.
    /// </summary>
    [Theory]
    [InlineData(LimitTimeType.Daily, "2024-03-05 04:00", "2024-03-05 04:59", 2)]
    [InlineData(LimitTimeType.Daily, "2024-03-05 04:00", "2024-03-05 05:00", 0)]
    [InlineData(LimitTimeType.Daily, "2024-03-05 06:00", "2024-03-06 04:59", 2)]
    [InlineData(LimitTimeType.Weekly, "2024-03-05 06:00", "2024-03-11 04:59", 2)]
    [InlineData(LimitTimeType.Weekly, "2024-03-05 06:00", "2024-03-11 05:00", 0)]
    [InlineData(LimitTimeType.Monthly, "2024-03-05 06:00", "2024-04-01 04:59", 2)]
    [InlineData(LimitTimeType.Monthly, "2024-03-05 06:00", "2024-04-01 05:00", 0)]
    [InlineData(LimitTimeType.Daily, "0001-01-01", "2024-04-01", 0)]
    [InlineData(LimitTimeType.Forever, "2020-01-01", "2024-04-01", 2)]
    public void TheAmountCountsUntilTheRefresh(LimitTimeType limit, string lastBuy, string now, uint counted) =>
        Assert.Equal(counted, Settings.GetBuyAmount(2, DateTime.Parse(lastBuy), limit, DateTime.Parse(now)));

    [Fact]
    public void WhatMayStillBeTakenDependsOnThePlatformsRow()
    {
        var now = new DateTime(2024, 3, 5, 12, 0, 0);
        Assert.Equal(5u, shops.GetCanBuyAmount(1, Platform.Test, now, 5));
        shops.UpdateData(new IAPShopData { IAPId = 1, Amount = 2, LastBuyTime = now });
        // Of the daily 3, 2 are used and 1 is left. A day later the refresh has passed and all 3
        // are back.
        Assert.Equal(1u, shops.GetCanBuyAmount(1, Platform.Test, now, 5));
        Assert.Equal(3u, shops.GetCanBuyAmount(1, Platform.Test, now.AddDays(1), 5));
        // The purchase counts for the group on this platform too. Its limit of 1 is already
        // exceeded by the 2, and the result stops at 0 instead of wrapping around as an unsigned
        // number.
        Assert.Equal(0u, shops.GetCanBuyAmount(1, Platform.Google_Play, now.AddDays(1), 5));
        // A platform without a row, like a group without one, allows nothing.
        Assert.Equal(0u, shops.GetCanBuyAmount(1, Platform.Apple_Store, now, 5));
        Assert.Equal(0u, shops.GetCanBuyAmount(2, Platform.Test, now, 5));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(1, false)]
    [InlineData(0, false)]
    public void APeriodCardMayBeTakenAgainBeforeItsEnd(uint beforeDays, bool again)
    {
        var now = new DateTime(2024, 3, 5);
        // The card ends in two days, so it can be renewed if that is allowed 3 days ahead, but not
        // 1 or 0. A card that was never bought has no end to wait for.
        Assert.Equal(again, new IAPShopData { ExpireTime = now.AddDays(2) }.AgainBuy(now, beforeDays));
        Assert.True(new IAPShopData().AgainBuy(now, beforeDays));
    }

    /// <summary>
    /// The opening time is included and the closing time is not. An empty or unreadable time sets
    /// no bound, and the row still loads.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("2024-03-05", "2024-03-06", true)]
    [InlineData("2024-03-05 00:01", "", false)]
    [InlineData("", "2024-03-05", false)]
    [InlineData("soon", "later", true)]
    public void SaleTimesAreBounds(string open, string close, bool sale)
    {
        var row = new IAPSetting { GroupId = 1, Sale = Solution.YES, OpenTime = open, CloseTime = close };
        Assert.True(row.OnLoadFinished());
        Assert.Equal(sale, row.IsSale(new DateTime(2024, 3, 5)));
    }
}

/*
 * Checks which shop row DrawCardWnd.GetDrawShop offers and how many purchases are left on it. Each
 * case sets the time, 150 free points, a number of festival coins and at most one earlier purchase
 * in its own ClientModules.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using Assets.Modules.Shops;
using DrawCardSpace;
using GameCore;
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using Vyr.Runtime;

namespace Client.Tests.Economy.Gacha;

public sealed class DrawOfferTests : IDisposable
{
    private static readonly DateTime Now = new(2026, 12, 26, 12, 0, 0);

    private readonly ClientModules game = new(
        ("item.xml", "<item id='50' name='Festival coin'/>"),
        ("shop.xml", """
            <shop id='1' price='150'/>
            <shop id='2' price='1' currency_type='EventCoin' event_item_id='50'/>
            <shop id='3' price='50' num_limit='1' time_limit='OneDay'/>
            <shop id='4' price='40' num_limit='2' time_limit='OneWeek'/>
            <shop id='5' price='10' num_limit='3'/>
            """));

    /// <summary>
    /// Row 3 allows one a day: bought today it gives way to row 1, bought yesterday it is offered
    /// again. Row 5 has no period, so two purchases 300 days ago still count and leave 3 - 2 = 1;
    /// after three, with 99 not in the table, nothing is offered. Price alone does not decide: in
    /// "3 4 1" row 1 wins at 150.
    /// </summary>
    [Theory]
    [InlineData("1 3", "", 0, 3, 1)]
    [InlineData("1 3", "3:1:0", 0, 1, DrawOffer.NoLimit)]
    [InlineData("1 3", "3:1:1", 0, 3, 1)]
    [InlineData("3 4 1", "", 0, 1, DrawOffer.NoLimit)]
    [InlineData("4 3", "4:1:0", 0, 4, 1)]
    [InlineData("1 2", "", 0, 1, DrawOffer.NoLimit)]
    [InlineData("1 2", "", 1, 2, DrawOffer.NoLimit)]
    [InlineData("1 5 4", "5:2:300", 0, 5, 1)]
    [InlineData("5 99", "5:3:300", 0, null, DrawOffer.NoLimit)]
    public void TheBestRowThatCanStillBeBoughtIsOffered(string rows, string bought, uint coins, int? offered, int left)
    {
        game.Get<ServerTimeManager>().ServerTime = Now;
        game.Get<CoinManager>().LoadCoinData(new CoinData { FreePoint = 150 });
        game.Get<ItemManager>().LoadData([new ItemData(Guid.NewGuid(), 50, coins)]);
        // Reads row, times and days ago, so "4:1:0" is one purchase of row 4 today. An empty text
        // splits into a single part, does not match, and no purchase is loaded.
        if (bought.Split(':') is [var id, var times, var days])
            game.Get<ShopManager>().LoadData([new ShopData(Guid.Empty, uint.Parse(id), int.Parse(times), Now.AddDays(-int.Parse(days)))]);

        var shop = DrawCardWnd.GetDrawShop(
            game.Get<GameSettingContext>(), game.Get<ShopManager>(), [.. rows.Split(' ').Select(uint.Parse)], out var count);

        Assert.Equal((offered, left), ((int?)shop?.Id, count));
    }

    public void Dispose() => game.Dispose();
}

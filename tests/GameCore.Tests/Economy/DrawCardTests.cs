/*
 * Checks drawing heroes from weighted pools, paying for a draw and the time in which an event is
 * open. Settings is shared by the tests, while the random numbers start from the same seed in
 * each, so the counts repeat from run to run.
 */
using GameCore.CoinsGameCore;
using GameCore.DrawCardGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using Norv.Utilities;

namespace GameCore.Tests.Economy;

public class DrawCardTests
{
    /// <summary>
    /// Pool 1 has weights of 90 and 10, a hero of weight 0 and one, 999, that is not in the hero
    /// table despite its weight of 1000. Pool 2 holds just hero 103.
    /// </summary>
    private static readonly GameSettingContext Settings = TestGameData.Load(
        ("hero.xml", "<hero id='101'/><hero id='102'/><hero id='103'/>"),
        ("draw_card.xml",
            "<draw_card hero_xid='101' group='1' probability='90'/><draw_card hero_xid='102' group='1' probability='10'/>" +
            "<draw_card hero_xid='103' group='1' probability='0'/><draw_card hero_xid='999' group='1' probability='1000'/>" +
            "<draw_card hero_xid='103' group='2' probability='1'/>"));

    private readonly MersenneTwister random = new(1);

    [Fact]
    public void HeroesAreDrawnByTheWeightsOfTheirPool()
    {
        // Each multi draw takes one hero from pool 2 and nine from pool 1, so 200 draws give 200
        // times 103 and 1800 others. A tenth of these, about 180, should be 102, which the range
        // allows to stray by 50.
        var gacha = new DrawCardData { GroupId = 1, AddGroupId = 2, AddTimes = 1 };
        var heroes = Enumerable.Range(0, 200).SelectMany(_ => DrawCardRules.Draw(gacha, DrawCardType.MULTI_DRAW, Settings, random)).ToLookup(hero => hero);
        Assert.Equal(200, heroes[103].Count());
        Assert.Equal(1800, heroes[101].Count() + heroes[102].Count());
        Assert.InRange(heroes[102].Count(), 130, 230);
        Assert.Single(DrawCardRules.Draw(gacha, DrawCardType.ONE_DRAW, Settings, random));
    }

    /// <summary>
    /// Pool 3 has no rows. The whole draw is then empty, although pool 1 alone could have given its
    /// nine heroes.
    /// </summary>
    [Fact]
    public void AMissingPoolGivesNobodyRatherThanTooFew() =>
        Assert.Empty(DrawCardRules.Draw(new DrawCardData { GroupId = 1, AddGroupId = 3, AddTimes = 1 }, DrawCardType.MULTI_DRAW, Settings, random));

    [Fact]
    public void ATicketPaysBeforeTheCurrency()
    {
        var coins = new CoinData { FreePoint = 300 };
        var items = new ItemManagerBase(Settings);
        items.Put(Guid.Empty, 30, 1, default);
        // Value1 names item 30 as the ticket, of which there is one.
        var shop = new ShopSetting { CoinType = CurrencyType.Point, Price = 300, Value1 = 30 };

        // The ticket goes first and the 300 points stay. The second payment takes the points, and
        // the third finds neither and must fail without taking the balance below 0.
        Assert.True(DrawCardRules.TryPay(shop, coins, items, default, out var changed));
        Assert.Equal((300, 0u), (coins.FreePoint, changed.Single().Count));
        Assert.True(DrawCardRules.TryPay(shop, coins, items, default, out _));
        Assert.False(DrawCardRules.TryPay(shop, coins, items, default, out _));
        Assert.Equal(0, coins.FreePoint);
    }

    /// <summary>
    /// The start is included and the end is not. A default date sets no bound on its side.
    /// </summary>
    [Theory]
    [InlineData("0001-01-01", "0001-01-01", true)]
    [InlineData("2024-03-06", "2024-03-07", true)]
    [InlineData("2024-03-05", "2024-03-06", false)]
    [InlineData("2024-03-07", "0001-01-01", false)]
    public void AnEventRunsFromItsStartUntilBeforeItsEnd(string start, string end, bool open) =>
        Assert.Equal(open, new DrawCardData { StartTime = DateTime.Parse(start), EndTime = DateTime.Parse(end) }.IsOpen(new DateTime(2024, 3, 6)));
}

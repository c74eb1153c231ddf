/*
 * Plays one exchange of hero keepsakes for soul coins through the signed-in client, from the hero
 * window to the prompt and back. The steps of its single test build on one another: a seeded
 * record, a selection that is then narrowed, the exchange, and last the coins, the frags and the
 * page behind the prompt.
 */
using Assets.Modules.Coins;
using Assets.Modules.HeroFrags;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using HeroSpace;
using ItemSpace;

namespace Client.Tests.Units;

public sealed class SoulCoinTests : SignedInScreenTest
{
    private const uint Rowan = 10001;
    private const uint Cassian = 10006;

    [Fact]
    public void KeepsakesOfHeroesWithAllStarsAreExchanged()
    {
        (uint Hero, int Stars, uint Keepsakes)[] owned = [(Rowan, 5, 10), (Cassian, 5, 3), (10002, 4, 7), (10003, 5, 0)];
        // Only Rowan and Cassian qualify: 10002 has 4 stars and 10003 has no keepsakes, so the
        // prompt lists 2 of these 4 rows. SoulCoin starts at 0, which makes the later balance
        // equal to the gain.
        ComeBackWith(record =>
        {
            var player = record.Character.Id;
            record.Coins.SoulCoin = 0;
            record.Heros = [.. owned.Select(row => new HeroData(Guid.NewGuid(), player, row.Hero, row.Stars) { Level = 1 })];
            record.HeroFrags = [.. owned.Select(row => new HeroFragData { CharacterId = player, HeroId = row.Hero, Count = row.Keepsakes })];
        });
        HeroWnd.Open(HeroFunctionPage.PageType.Exceed, Rowan);
        Player.Press<HeroWnd>("ExchangeBtn");
        var prompt = Player.Await<AlertGetSoulCoin>().Object;
        Assert.Equal(2, prompt.GetAllBelow<ItemObj>().Count);
        Assert.False(Player.CanPress<AlertGetSoulCoin>("ChangeToSoulBtn"));

        Player.Press(prompt, "SelectAllBtn");
        Assert.Equal("13", Player.Read(prompt, "GetSoulTatalNum"));
        Player.Press(prompt.GetAllBelow<ItemObj>().Single(cell => Player.Read(cell, "ItemNumber") == "3"));
        Assert.Equal("10", Player.Read(prompt, "GetSoulTatalNum"));
        var sent = Network.SentCount;
        // The two presses may send one request between them; a second would put SentCount at sent
        // + 2.
        Player.PressTwice<AlertGetSoulCoin>("ChangeToSoulBtn");

        Assert.Equal("You received 10 Soul Crystals.", Player.ReadMessage());
        Assert.Equal((sent + 1, 10), (Network.SentCount, Get<CoinManager>().SoulCoin));
        // Cassian's deselected 3 and the 7 of the four-star hero stay, while Rowan's 10 are spent.
        Assert.Equal([3u, 7u], Get<HeroFragManager>().GetAll().Select(frag => frag.Count).Where(count => count > 0).Order());
        Assert.False(Assert.Single(prompt.GetAllBelow<ItemObj>()).IsOnSelect);
        Assert.Equal("0", Player.Read(prompt, "GetSoulTatalNum"));
        Player.Press(prompt, "ReturnBtn");
        Assert.Equal("0", Player.Read<ExceedPage>("FragCount"));
    }
}

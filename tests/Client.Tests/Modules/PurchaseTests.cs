/*
 * Checks when replies to card draws and shop purchases take effect. Each test passes a reply to a
 * ClientModules fixture, then compares the stores and the raised events with what the result code
 * permits.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.DrawCards;
using Assets.Modules.Shops;
using GameCore.CoinsGameCore;
using GameCore.DrawCardGameCore;
using GameCore.ShopGameCore;
using ResultType = GameCore.DrawCardGameCore.M2C_DrawCard.DrawCardResultType;

namespace Client.Tests.Modules;

public sealed class PurchaseTests : IDisposable
{
    private readonly ClientModules client = new();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Every row receives the same 5 money and step 4, so the expected values show which parts a
    /// result lets through. A preview raises its event but charges nothing, a plain success pays
    /// without touching the step, and only the accepted preview applies both.
    /// </summary>
    [Theory]
    [InlineData(ResultType.SUCCESS, 5, 0, "drawn")]
    [InlineData(ResultType.PREVIEW, 0, 0, "preview")]
    [InlineData(ResultType.PREVIEW_ACCEPTED, 5, 4, "accepted")]
    [InlineData(ResultType.COIN_NOT_ENOUGH, 0, 0, "")]
    public void ADrawIsPaidOnceItIsKept(ResultType result, int money, byte step, string raised)
    {
        var events = "";
        var draws = client.Get<DrawCardManager>();
        draws.AfterDrawCardSucceed.Add(_ => events += "drawn");
        draws.AfterDrawCardPreview.Add(_ => events += "preview");
        draws.AfterDrawCardAcceptReroll.Add(_ => events += "accepted");
        client.Get<CoinManager>().LoadCoinData(new CoinData());
        client.Receive(new M2C_DrawCard { Result = result, UpdateCoin = new CoinData { Money = 5 }, UpdateTStep = 4 });
        Assert.Equal((money, step, raised), (client.Get<CoinManager>().Money, client.Get<Character>().TStep, events));
    }

    [Fact]
    public void ARefusedPurchaseChangesNothing()
    {
        var bought = 0;
        client.Get<ShopManager>().BuyShopItemSucceed.Add(() => bought++);
        // The same reply is received twice with only its result changed, so the result alone
        // decides whether the shop is stored and the event raised.
        var reply = new M2C_BuyShopProduct { BuyResult = M2C_BuyShopProduct.Result.NoBuyTimes, UpdateShops = [new ShopData { ShopXid = 3 }] };
        client.Receive(reply);
        Assert.Equal((0, 0), (bought, client.Get<ShopManager>().AllShops.Count()));
        reply.BuyResult = M2C_BuyShopProduct.Result.Success;
        client.Receive(reply);
        Assert.Equal((1, 1), (bought, client.Get<ShopManager>().AllShops.Count()));
    }
}

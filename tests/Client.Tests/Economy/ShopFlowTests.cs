/*
 * Plays purchases through the shop windows of a signed-in player and compares purse, goods and
 * limits before and after. A press on a product's picture opens AlertBuyShop, where the amount is
 * set and OK sends the purchase. Tests of the prompt's own sums skip the window and create it
 * straight from a shop setting.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using ItemSpace;
using ShopSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Economy;

public sealed class ShopFlowTests : SignedInScreenTest
{
    [Fact]
    public void GoodsAreChosenCountedAndPaid()
    {
        var shop = WindowHost.Open<ShopWnd>()!;
        Step(2);
        // Taken after the window has opened, as the base for the differences checked at the end.
        var (money, notes) = (Get<CoinManager>().Money, Get<ItemManager>().GetItemCount(101));

        // Field notes, five for 400; their picture is a button of its own.
        Player.Press(shop.Object.GetBelow<ShopObj>()!.Object.GetBelow<ItemObj>()!);
        var prompt = Player.Await<AlertBuyShop>();
        Player.Press(prompt, "PlusBtn");
        // One Plus makes the amount 2, so 2 x 400 = 800 is paid for 2 x 5 = 10 notes. A second
        // press that bought again would double both.
        Player.PressTwice(Spot.In(prompt, "OKBtn"));

        Assert.StartsWith("A pleasure", Player.ReadMessage());
        Assert.Contains("2/10", Player.Read(shop, "BuyTimes"));
        Assert.Equal((money - 800, notes + 10), (Get<CoinManager>().Money, Get<ItemManager>().GetItemCount(101)));
    }

    [Fact]
    public void AClosedProductIsNotSoldByItsPicture()
    {
        WindowHost.Open<ShopWnd>();
        var product = Player.Await<ShopObj>();
        // Only the outer button is shut; the press below goes to the picture, which must respect
        // it.
        product.Get<Button>()!.IsInteractable = false;
        Player.Press(product.Object.GetBelow<ItemObj>()!);
        // Gives a prompt time to appear, since its absence proves nothing straight after the
        // press.
        Player.Pass(1);
        Assert.Empty(Player.All<AlertBuyShop>());
    }

    [Fact]
    public void ARefusedPurchaseNamesTheCoinThatIsMissing()
    {
        // This fills the purse on the client only, without a purchase or a message to the server.
        Get<CoinManager>().UpdateCoinData(new() { PvpCoin = 5000 });
        ActivityShopWnd.Open(ActivityShopWnd.PvpSet);
        Player.Press(Player.Await<ShopObj>().Object.GetBelow<ItemObj>()!);
        Player.Press<AlertBuyShop>("OKBtn");

        Assert.StartsWith("Not enough: ", Player.ReadMessage());
    }

    [Fact]
    public void ThePromptOffersNoMoreThanPurseAndLimitAllow()
    {
        Get<CoinManager>().UpdateCoinData(new() { FreePoint = 150, Point = 100 });
        var parent = MainScreen.Instance!.StatusAreaWnd;
        // A chest for 120, three a week.
        Routine.StartFree(AlertBuyShop.CreateBuyShop(parent, "", Settings.Shops.Find(103)!, null));
        var prompt = Player.Await<AlertBuyShop>();
        Player.Press(prompt, "MaxBtn");

        Assert.Equal("2", Player.Read(prompt, "SelectNum"));
        // The purse holds 150 + 100 = 250, enough for two chests at 240, so it binds before the
        // limit of three. Free points go first: 150 falls to 0, and the other 90 leave 10 of the
        // paid 100.
        Assert.Equal(("0", "10"), (Player.Read(prompt, "Res/After"), Player.Read(prompt, "PaidRes/After")));
    }

    [Fact]
    public void ThePromptCountsKeepsakesThoughTheyAreNoItems()
    {
        ComeBackWith(record => record.HeroFrags = [new() { CharacterId = record.Character.Id, HeroId = 10009, Count = 7 }]);
        Routine.StartFree(AlertBuyShop.CreateBuyShop(MainScreen.Instance!.StatusAreaWnd, "", Settings.Shops.Find(404)!, null));

        // The 7 fragments come from HeroFrags, not from the item list, and still have to be
        // counted.
        Assert.Equal(("7", "Guild Coin"), (Player.Read<AlertBuyShop>("ItemNum/Before"), Player.Read<AlertBuyShop>("Res/Txt")));
    }

    [Fact]
    public void WhatIsTooDearIsNotCalledSoldOut()
    {
        Get<CoinManager>().UpdateCoinData(new() { FreePoint = 1 });
        Routine.StartFree(AlertBuyShop.CreateBuyShop(MainScreen.Instance!.StatusAreaWnd, "", Settings.Shops.Find(103)!, null));

        Assert.Equal("You do not have enough star glass.", Player.Read<AlertBuyShop>("AlertLabel"));
        Assert.False(Player.CanPress<AlertBuyShop>("OKBtn"));
    }
}

using Assets.Modules.Coins;
using Assets.Modules.Items;
using Client.Tests.SignIn;
using ShopSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Economy;

public sealed class ShopFlowTests : FlowTest
{
    [Fact]
    public void GoodsAreChosenCountedAndPaid()
    {
        Assert.True(LogIn("ann"));
        Layouts.LoadScene("Scenes/VyrMain");
        Player.WaitFor(() => TopStatusBar.Instance != null);
        var shop = Layouts.Open<ShopWnd>(ShopWnd.Layout, MainScreen.Instance!.MapAreaWnd);
        Step(2);
        var (money, notes) = (Get<CoinManager>().Money, Get<ItemManager>().GetItemCount(101));

        // Field notes, five for 400.
        shop.Object.GetBelow<ShopObj>()!.Get<Button>()!.Click();
        Player.WaitFor(() => Scenes.FindComponent<AlertBuyShop>() != null);
        var prompt = Scenes.FindComponent<AlertBuyShop>()!;
        prompt.Object.Find("PlusBtn")!.Get<Button>()!.Click();
        prompt.Object.Find("OKBtn")!.Get<Button>()!.Click();

        Player.WaitFor(() => shop.Object.Find("BuyTimes")!.Get<Text>()!.Content.Contains("2/10"));
        Assert.Equal((money - 800, notes + 10), (Get<CoinManager>().Money, Get<ItemManager>().GetItemCount(101)));
    }

    [Fact]
    public void ThePromptOffersNoMoreThanPurseAndLimitAllow()
    {
        Assert.True(LogIn("ann"));
        Get<CoinManager>().UpdateCoinData(new() { FreePoint = 150, Point = 100 });
        var parent = new SceneObject("Parent");
        // A chest for 120, three a week.
        Routine.StartFree(AlertBuyShop.CreateBuyShop(parent, "", Settings.Shops.Find(103)!, null));
        Player.WaitFor(() => parent.Children.Count > 0);
        parent.Find("MaxBtn")!.Get<Button>()!.Click();

        Assert.Equal("2", TextOf("SelectNum"));
        Assert.Equal(("0", "10"), (parent.Find("Res")!.Find("After")!.Get<Text>()!.Content, parent.Find("PaidRes")!.Find("After")!.Get<Text>()!.Content));

        string TextOf(string name) => parent.Find(name)!.Get<Text>()!.Content;
    }
}

using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using Client.Tests.SignIn;
using GameCore.MapGameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Economy;

public sealed class DiamondShopTests : FlowTest
{
    [Fact]
    public void ProductsThatCanBeBoughtComeFirst()
    {
        GData.Instance.ConfigureSceneServices(services => services.AddSoundManagerToScene());
        Assert.True(LogIn("ann"));
        Character.TStep = 10;
        Layouts.LoadScene("Scenes/VyrMain");
        Step(60);
        // One pack was bought for this month, the other waits for a stage.
        Get<MapManager>().UpdateStage(new StageData { StageId = 100204, Rate = 1 });
        Get<IAPShopManager>().UpdateData(new GameCore.IAPGameCore.IAPShopData { IAPId = 22, Amount = 1, LastBuyTime = Get<ServerTimeManager>().ServerTime });

        TopStatusBar.Instance!.Object.Find("ResAddBtn")!.Get<Button>()!.Click();
        Player.WaitFor(() => Scenes.FindComponent<DiamondShopWnd>() != null);
        Step();
        var window = Scenes.FindComponent<DiamondShopWnd>()!.Object;
        Assert.Equal("3,000", window.Find("FreeRes")!.Find("Amount")!.Get<Text>()!.Content);
        var list = window.Find("Scroller")!.Get<ListView>()!;
        Assert.Equal((7, "Lamplighter's Card"), (list.Count, Name(list.Cells[0].Cell)));
        list.ScrollTo(6);
        var last = list.Cells[^1].Cell;
        Assert.Equal(("Collector's Pack", true), (Name(last), last.Find("WarningArea")!.Active));
    }

    private static string Name(SceneObject cell) => cell.Find("ShopName")!.Get<Text>()!.Content;
}

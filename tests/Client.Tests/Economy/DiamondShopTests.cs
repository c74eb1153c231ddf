/*
 * Opens the diamond shop from the status bar and checks the order of its list. Two cleared stages
 * bring two packs into it, and one of them is recorded as bought, so the one should lead the list
 * and the other close it.
 */
using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using GameCore.MapGameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Economy;

public sealed class DiamondShopTests : SignedInScreenTest
{
    [Fact]
    public void ProductsThatCanBeBoughtComeFirst()
    {
        // Of the two packs one was bought already, and that is all one gets.
        foreach (var stage in (uint[])[100104, 100204])
            Get<MapManager>().UpdateStage(new StageData { StageId = stage, Rate = 1 });
        // The purchase is recorded before the window opens, so the list is built with it.
        Get<IAPShopManager>().UpdateData(new GameCore.IAPGameCore.IAPShopData { IAPId = 22, Amount = 1, LastBuyTime = Get<ServerTimeManager>().ServerTime });

        Player.Press<TopStatusBar>("ResAddBtn");
        var window = Player.Await<DiamondShopWnd>().Object;
        Assert.Equal("3,000", window.Find("FreeRes")!.Find("Amount")!.Get<Text>()!.Content);
        var list = window.Find("Scroller")!.Get<ListView>()!;
        Assert.Equal((8, "Traveller's Pack"), (list.Count, Name(list.Cells[0].Cell)));
        // Index 7 is the last of the eight. After scrolling there, the last cell belongs to the
        // pack that is used up and must show its warning.
        list.ScrollTo(7);
        var last = list.Cells[^1].Cell;
        Assert.Equal(("Collector's Pack", true), (Name(last), last.Find("WarningArea")!.Active));
    }

    private static string Name(SceneObject cell) => cell.Find("ShopName")!.Get<Text>()!.Content;
}

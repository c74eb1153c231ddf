using Assets.Modules.IAPShop;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class IAPShopPopWndSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        window.Destroy();
        Routine.StartFree(IAPShopPopWnd.Create([GData.Instance.GetRequiredService<GameSettingContext>().IAPs.Find(21)!.First()]));
    }
}

internal sealed class AlertBuyIAPSample : ISample
{
    public void Prepare() => SampleGame.Start();

    public void Fill(SceneObject window)
    {
        window.Destroy();
        var product = GData.Instance.GetRequiredService<GameSettingContext>().IAPs.Find(22)!.First();
        Routine.StartFree(AlertBuyIAP.CreateBuyIAP(Scenes.Current.FindRoot("Canvas")!, "Buy this?", "OK", "Cancel", product));
    }
}

internal sealed class DiamondShopWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        foreach (var stage in (uint[])[100104, 100204])
            GData.Instance.GetRequiredService<MapManager>().UpdateStage(new StageData { StageId = stage, Rate = 1 });
        var now = SamplePlayer.Now;
        GData.Instance.GetRequiredService<IAPShopManager>().UpdateData(
        [
            new() { IAPId = 11, Amount = 1, LastBuyTime = now, ExpireTime = now.AddDays(12) },
            new() { IAPId = 22, Amount = 1, LastBuyTime = now },
        ]);
        screen.StartRoutine(DiamondShopWnd.Create(screen.StatusAreaWnd));
    }
}

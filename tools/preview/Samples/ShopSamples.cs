/*
 * Shows offers, purchase prompts and shops. The first two samples destroy the window they are
 * handed and start a routine that creates its own. The others work from the main screen in Go.
 */
using GameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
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
        // Nothing is read from the window after this; the prompt gets its parent by looking up the
        // canvas by name.
        window.Destroy();
        // IAPs.Find gives several offers for one number, and First picks one, whereas Shops.Find
        // gives a single row.
        var product = GData.Instance.GetRequiredService<GameSettingContext>().IAPs.Find(22)!.First();
        Routine.StartFree(AlertBuyIAP.CreateBuyIAP(Scenes.Current.FindRoot("Canvas")!, "Buy this?", "OK", "Cancel", product));
    }
}

internal sealed class ShopWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => Vyr.Ui.WindowHost.Open<ShopSpace.ShopWnd>();
}

internal sealed class ChargePageSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => TopStatusBar.Instance!.OpenDiamondShop();
}

internal sealed class BuyPromptSample : VyrMainSample
{
    /// <summary>
    /// The routine runs on the main screen, and the prompt hangs in its status area.
    /// </summary>
    protected override void Go(MainScreen screen) => screen.StartRoutine(AlertBuyShop.CreateBuyShop(
        screen.StatusAreaWnd, "Buy this?", GData.Instance.GetRequiredService<GameSettingContext>().Shops.Find(103)!, null));
}

/*
 * Opens the AP recovery prompt from the main screen, once fatigue and items are set.
 */
using Assets.Modules.Fatigue;
using Assets.Modules.Items;
using GameCore.FatigueGameCore;
using Norv.Services;
using Vyr.Economy;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class AlertAPRecoverSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // Lies 200 minutes after Now, whereas SamplePlayer.SignIn sets a time 100 minutes before
        // it. Both loads must come before the prompt is created.
        GData.Instance.GetRequiredService<FatigueManager>().UpdateData(new FatigueData { APTime = SamplePlayer.Now.AddMinutes(200) });
        GData.Instance.GetRequiredService<ItemManager>().LoadData(
            [new() { Id = Guid.NewGuid(), SettingId = 121, Count = 4 }, new() { Id = Guid.NewGuid(), SettingId = 122, Count = 1 }]);
        screen.StartRoutine(AlertAPRecover.Create(screen.StatusAreaWnd));
    }
}

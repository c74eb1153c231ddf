/*
 * Opens the event window over the main screen with two server bonuses, which are loaded before it
 * is created.
 */
using Assets.Modules.ServerValues;
using GameCore.ServerValuesGameCore;
using Norv.Services;
using Vyr.Activities;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class EventWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        var now = SamplePlayer.Now;
        // The first bonus ends 45 seconds after the sample's present; the second is given no end.
        GData.Instance.GetRequiredService<ServerValueManager>().AddServerSet(
        [
            new() { Id = 2, SetType = (byte)ServerSetData.Type.StageMoneyBonus, Value = 1.5, EndTime = now.AddSeconds(45) },
            new() { Id = 3, SetType = (byte)ServerSetData.Type.BadgeStrengthCostBonus, Value = 0.5 },
        ]);
        screen.StartRoutine(EventWnd.Create(screen.StatusAreaWnd));
    }
}

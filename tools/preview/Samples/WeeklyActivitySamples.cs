using GameCore;
using Norv.Services;
using Vyr.Activities;
using Vyr.Economy;
using Vyr.Hub;

namespace Vyr.Tools.Preview;

internal class WeeklyActivityWndSample : VyrMainSample
{
    protected static GameCore.MapGameCore.WeeklyActivitySetting Festival => GData.Instance.GetRequiredService<GameSettingContext>().WeeklyActivitys.First();

    protected override void Go(MainScreen screen)
    {
        Festival.LeadingPlotId = 0;
        WeeklyActivityWnd.Open(Festival);
    }
}

internal sealed class WeeklyActivityStageListWndSample : WeeklyActivityWndSample
{
    protected override void Go(MainScreen screen) => WeeklyActivityStageListWnd.Open(Festival);
}

internal sealed class WeeklyActivityQuestListWndSample : WeeklyActivityWndSample
{
    protected override void Go(MainScreen screen) => WeeklyActivityQuestListWnd.Open(Festival);
}

internal sealed class GuildShopSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ActivityShopWnd.Open(ActivityShopWnd.GuildSet);
}

internal sealed class PvpShopSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ActivityShopWnd.Open(ActivityShopWnd.PvpSet);
}

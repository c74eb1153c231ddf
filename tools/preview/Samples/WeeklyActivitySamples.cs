/*
 * Shows the windows of the first weekly activity, and the guild and PvP shops. The activity
 * samples share Festival for the setting row and Collect for the progress. Each Go loads what its
 * window needs and then opens it; the shops need only their set.
 */
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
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
        // Changes the row in the loaded table itself, so it must come before Open, which reads
        // Festival again.
        Festival.LeadingPlotId = 0;
        Collect();
        WeeklyActivityWnd.Open(Festival);
    }

    /// <summary>Some rewards are claimed, and some wait.</summary>
    protected static void Collect()
    {
        // Logs 170 of the festival's own item, so the amount belongs to whichever activity comes
        // first in the table.
        GData.Instance.GetRequiredService<ItemLogManager>().LoadData([new ItemLog(Guid.Empty, Festival.ItemId, 170)]);
        GData.Instance.GetRequiredService<ActivityQuestManager>().LoadData([new ActivityQuestData(Guid.Empty, 1)]);
    }
}

internal sealed class WeeklyActivityStageListWndSample : WeeklyActivityWndSample
{
    /// <summary>
    /// The base isn't called, so neither the collected progress nor the change to LeadingPlotId
    /// applies here.
    /// </summary>
    protected override void Go(MainScreen screen) => WeeklyActivityStageListWnd.Open(Festival);
}

internal sealed class WeeklyActivityQuestListWndSample : WeeklyActivityWndSample
{
    protected override void Go(MainScreen screen)
    {
        // Collect is called directly, since calling the base would also open the main activity
        // window.
        Collect();
        WeeklyActivityQuestListWnd.Open(Festival);
    }
}

internal sealed class GuildShopSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ActivityShopWnd.Open(ActivityShopWnd.GuildSet);
}

internal sealed class PvpShopSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ActivityShopWnd.Open(ActivityShopWnd.PvpSet);
}

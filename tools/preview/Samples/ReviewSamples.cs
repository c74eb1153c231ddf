/*
 * Opens the review window, either as it is for a new player or after one stage has been recorded.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using GameCore.MapGameCore;
using Norv.Services;
using SettingSpace;
using Vyr.Hub;

namespace Vyr.Tools.Preview;

internal sealed class ReviewWndSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => ReviewWnd.Open();
}

internal sealed class ReviewChapterSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // The stage and the review index are set before the window opens, so that it starts from
        // them.
        GData.Instance.GetRequiredService<MapManager>().UpdateStage(new StageData { StageId = 100101, Rate = 1 });
        GData.Instance.GetRequiredService<Character>().m_ReviewNowReviewSettingIndex = 1;
        ReviewWnd.Open();
    }
}

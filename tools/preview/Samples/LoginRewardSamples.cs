/*
 * Shows the clock of login rewards as a window and as a page of the main screen, and the gift
 * window of a login activity. The login data goes into the services first, then the window is set
 * up and told to show itself.
 */
using Assets.Modules.ActivityLoginGifts;
using Assets.Modules.Characters;
using GameCore;
using GameCore.ActivityLoginGiftGameCore;
using Norv.Services;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal sealed class ContinueLoginWndSample : ISample
{
    public void Prepare()
    {
        SampleGame.Start();
        SamplePlayer.SignIn();
        // Set before Fill, where Init and the animation follow.
        GData.Instance.GetRequiredService<Character>().ContinueLoginCount = 4;
    }

    public void Fill(SceneObject window)
    {
        var clock = window.Get<ContinueLoginWnd>()!;
        clock.Init();
        clock.ShowAllAni(null);
    }
}

internal sealed class ActivityLoginGiftManageWndSample : ISample
{
    public void Prepare()
    {
        SampleGame.Start();
        SamplePlayer.SignIn();
        GData.Instance.GetRequiredService<ActivityLoginGiftManager>().LoadData([new ActivityLoginGiftData(Guid.Empty, 1, 3, SamplePlayer.Now, true)]);
    }

    public void Fill(SceneObject window)
    {
        var manager = window.Get<ActivityLoginGiftManageWnd>()!;
        // Uses the first activity in the settings, so there must be one. ShowReward comes after
        // the gift window exists.
        manager.CreatLoginGiftWnd(GData.Instance.GetRequiredService<GameSettingContext>().ActivityLoginGift.First());
        manager.ShowReward();
    }
}

internal sealed class LoginRewardPageSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        // Set here because Prepare of the main scene cannot be overridden.
        GData.Instance.GetRequiredService<Character>().ContinueLoginCount = 4;
        var clock = WindowHost.Open<ContinueLoginWnd>()!;
        clock.Init();
        clock.ShowAsPage(() => { });
    }
}

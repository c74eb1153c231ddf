using Assets.Modules.ActivityLoginGifts;
using Assets.Modules.Characters;
using GameCore;
using GameCore.ActivityLoginGiftGameCore;
using Norv.Services;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

internal class LoginClockSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<Character>().ContinueLoginCount = 4;
        ContinueLoginWnd.Create(screen.StatusAreaWnd, isNeedShowAni: true)!.ShowAllAni();
    }
}

internal sealed class LoginBoardSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<Character>().ContinueLoginCount = 4;
        ContinueLoginWnd.Create(screen.StatusAreaWnd, isNeedShowAni: false);
    }
}

internal sealed class LoginGiftSample : VyrMainSample
{
    protected override void Go(MainScreen screen)
    {
        GData.Instance.GetRequiredService<ActivityLoginGiftManager>().LoadData([new ActivityLoginGiftData(Guid.Empty, 1, 3, SamplePlayer.Now, true)]);
        ActivityLoginGiftWnd.Create(screen.StatusAreaWnd, GData.Instance.GetRequiredService<GameSettingContext>().ActivityLoginGift.Find(1)!);
    }
}

using System.Collections;
using Vyr.Engine;
using Vyr.Hub;

namespace BattleSpace;

// The ways out of the battle's scene that lead to no result screen.
public sealed partial class BattleWnd
{
    private const uint BrokenStageString = 136;

    private bool _isLeaving;

    /// <summary>Leaves at once, with no report.</summary>
    public void OnClickReturnBtn() => StartRoutine(ToMainScene());

    /// <summary>Gives the battle up, since the server can't be reached.</summary>
    public void ConnectAlertBackTitle()
    {
        if (BeginLeaving())
            LoadingCanvas.LeaveForTitle();
    }

    /// <summary>The battle can't be played or ended. The player hears why, and goes home.</summary>
    private void GiveUp(string why)
    {
        // The overlay would hide the message.
        LoadingCanvas.SetLoad(100, 100);
        if (AlertMessage.Create(why, okFunc: OnClickReturnBtn) == null)
            OnClickReturnBtn();
    }

    private IEnumerator ToMainScene()
    {
        if (!BeginLeaving())
            yield break;
        LoadingCanvas.ShowLoading();
        LoadingCanvas.SetLoad(0, 100);
        BattleCanvasTweenAlpha(BattleCanvasTwnA.value, 0, FadeTime);
        yield return Wait.Seconds(FadeTime);
        yield return LoadingCanvas.LoadScene(MainScreen.SceneName);
    }

    /// <summary>False if the window is on its way out already.</summary>
    private bool BeginLeaving()
    {
        if (_isLeaving)
            return false;
        _isLeaving = true;
        TimeScale = 1;
        BattleManager.Abandon();
        return true;
    }
}

using Vyr.Engine;

namespace Vyr.Ui;

// The end of a day and of a connection.
public sealed partial class MainScreen
{
    private const uint NewDayString = 410;

    /// <summary>True if a new day has begun since the login. The player is told, and goes back to the title.</summary>
    public bool CheckrefershTime()
    {
        if (ServerTimeManager.ServerTime <= GameCore.Settings.GetNextDailyRefreshTime(Character.LoginTime, Settings.DefaultRefreshTime))
            return false;
        AlertMessage.Create(NewDayString, okFunc: LoadTitleScene);
        return true;
    }

    // The overlay outlives this screen, which the change of scene ends.
    private void LoadTitleScene() => LoadingCanvas.StartRoutine(LoadingCanvas.BackToTitle());

    private void OnSendWithDisconnected(Network network) => LoadTitleScene();
}

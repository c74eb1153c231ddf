using System.Collections;

namespace Vyr.Hub;

// The end of a day, or of a session that the server has forgotten.
public sealed partial class MainScreen
{
    private const uint NewDayString = 410;

    /// <summary>True if a new day has begun since the login. The player is told, and goes back to the title.</summary>
    public bool CheckrefershTime()
    {
        if (ServerTimeManager.ServerTime <= GameCore.Settings.GetNextDailyRefreshTime(Character.LoginTime, Settings.DefaultRefreshTime))
            return false;
        AlertMessage.Create(NewDayString, okFunc: LoadingCanvas.LeaveForTitle);
        return true;
    }

    /// <summary>Draws the screen as after a login, so that nobody decides by what an open window still shows.</summary>
    private IEnumerator BeginAnew()
    {
        yield return LoadingCanvas.Cover();
        yield return LoadingCanvas.LoadScene(SceneName);
    }
}

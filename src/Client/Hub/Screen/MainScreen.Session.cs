namespace Vyr.Hub;

// The end of a day.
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
}

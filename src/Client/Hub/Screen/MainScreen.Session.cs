using Vyr.Engine;
using Vyr.SignIn;

namespace Vyr.Hub;

// The end of a day, and of a connection.
public sealed partial class MainScreen
{
    private const uint NewDayString = 410;

    private Routine? ReconnectToSendCo;

    /// <summary>True if a new day has begun since the login. The player is told, and goes back to the title.</summary>
    public bool CheckrefershTime()
    {
        if (ServerTimeManager.ServerTime <= GameCore.Settings.GetNextDailyRefreshTime(Character.LoginTime, Settings.DefaultRefreshTime))
            return false;
        AlertMessage.Create(NewDayString, okFunc: LoadingCanvas.LeaveForTitle);
        return true;
    }

    /// <summary>Something waits to be sent: restores the connection, or leaves if that can't be done.</summary>
    private void OnSendWithDisconnected(Network network)
    {
        if (ReconnectToSendCo is not { IsRunning: true })
            ReconnectToSendCo = StartRoutine(LoginExtend.ReconnectToSend(network, Settings, isBack =>
            {
                if (!isBack)
                    LoadingCanvas.LeaveForTitle();
            }));
    }
}

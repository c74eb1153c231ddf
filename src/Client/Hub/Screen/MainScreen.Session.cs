using System.Collections;
using ChatSpace;
using DrawCardSpace;
using GameCore.CoinsGameCore;
using Vyr.Engine;
using Vyr.Story;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Vyr.Hub;

// The end of a day, or of a session that the server has forgotten.
public sealed partial class MainScreen
{
    private const uint NewDayString = 410;

    private AlertMessage? _newDay;

    /// <summary>The end of the last day on which the server has heard from the player.</summary>
    private DateTime _dayEnd;

    /// <summary>True if a new day has begun since the login. The player is told, and led to the title. What isn't saved is asked about first.</summary>
    public bool CheckrefershTime()
    {
        if (ServerTimeManager.ServerTime <= GetEndOfDay(Character.LoginTime))
            return false;
        // A drag asks again after its press.
        if (!_newDay.Alive())
            _newDay = AlertMessage.Create(NewDayString, okFunc: () => MapWindow.LeaveAll(LoadingCanvas.LeaveForTitle));
        return true;
    }

    /// <summary>
    /// The day counts whatever the player does, but open windows still show yesterday. So the first press leads to a login,
    /// whatever it was meant for. Talks, lessons, summons and what somebody is writing come to their end first.
    /// </summary>
    private void TellOfNewDay()
    {
        if (!Pointer.WasPressed)
            return;
        CountDay();
        if (IsLoaded && DrawCardWnd.Instance is not { IsShowing: true } && TutorialWnd.Instance == null && WindowHost.Find<DialogWnd>() == null
            && WindowHost.Find<ChatWnd>() is not { Object.Active: true } && !MapWindow.IsAnyUnsaved)
            CheckrefershTime();
    }

    /// <summary>
    /// A day counts with any request, and not every press makes one. Whoever closes the game after the first has been here all the same,
    /// and so has who came here from a battle of yesterday.
    /// </summary>
    private void CountDay()
    {
        if (_dayEnd == default)
            _dayEnd = GetEndOfDay(Character.LoginTime);
        if (ServerTimeManager.ServerTime <= _dayEnd)
            return;
        _dayEnd = GetEndOfDay(ServerTimeManager.ServerTime);
        Service<Network>().SendProtocol(new C2M_RefreshCoin());
    }

    private DateTime GetEndOfDay(DateTime time) => GameCore.Settings.GetNextDailyRefreshTime(time, Settings.DefaultRefreshTime);

    /// <summary>Draws the screen as after a login, so that nobody decides by what an open window still shows.</summary>
    private IEnumerator BeginAnew()
    {
        yield return LoadingCanvas.Cover();
        yield return LoadingCanvas.LoadScene(SceneName);
    }
}

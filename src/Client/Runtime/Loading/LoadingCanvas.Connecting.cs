using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Vyr.Engine;

namespace Vyr.Runtime;

// The connecting mark is shown while anybody holds it.
public sealed partial class LoadingCanvas
{
    /// <summary>Seconds after which a request counts as lost.</summary>
    internal const float TimeoutWaitSecond = 60;

    private const uint TimeoutString = 122;

    private readonly HashSet<Hold> _holds = [];
    private IDisposable? _switch;
    private Routine? _timeout;
    private Routine? _leaving;
    private AlertMessage? _alert;

    /// <summary>The player leaves the game for the title; the connection is about to be closed.</summary>
    public Signal LeavingForTitle { get; } = new();

    /// <summary>
    /// The player has read that an answer is lost. The managers have received everything anew, but what windows show may still be
    /// from before the request.
    /// </summary>
    public Signal LossRead { get; } = new();

    /// <summary>The player sees that the game is loading or waits for the server.</summary>
    public static bool IsWaiting => Instance is { } overlay && (overlay.m_ConnectingObj.Active || overlay.m_LoadingShowObj.Active);

    /// <summary>Shows the mark until the result is disposed: for waits that are no <c>Ask</c>, usually in a <c>using</c>.</summary>
    public static IDisposable Connecting() => new Hold(Instance);

    /// <summary>
    /// A hold on the mark that belongs to nobody: one for all, so that whoever lets go of it does so for others too. With a time-out
    /// the player is offered the way back to the title.
    /// </summary>
    public static void SetConnecting(bool show, bool timeoutProcess = false) => Instance?.SetConnectingObj(show, timeoutProcess);

    /// <summary>Goes back to the title. The overlay does it, since it outlives the scene and its windows.</summary>
    public static void LeaveForTitle()
    {
        var overlay = Service<LoadingCanvas>();
        if (overlay._leaving is not { IsRunning: true })
            overlay._leaving = overlay.StartRoutine(overlay.BackToTitle());
    }

    /// <inheritdoc cref="SetConnecting"/>
    public void SetConnectingObj(bool show, bool timeoutProcess)
    {
        var before = _switch;
        _switch = show ? new Hold(this) : null;
        before?.Dispose();
        _timeout?.Stop();
        _timeout = show && timeoutProcess ? StartRoutine(TimeoutWait()) : null;
    }

    /// <summary>Leaves the game for the title, wherever the player is.</summary>
    public IEnumerator BackToTitle()
    {
        ShowLoading();
        SetLoad(0, 100);
        yield return Wait.Until(() => IsShowLoadEnd);
        LeavingForTitle.Raise();
        Service<BattleManager>().ForgetReturn();
        Service<Character>().SendDisconnectClient();
        yield return Wait.Seconds(0.5f);
        var network = Service<Network>();
        network.Close();
        network.ForgetOfflineProtocols();
        SetConnectingObj(false, false);
        yield return Wait.EndOfFrame;
        // The title looks for new game data itself, and two at once would fill the same tables.
        m_CheckSettingLoad?.Stop();
        StartRoutine(LoadScene("Scene/VyrTitle"));
    }

    /// <summary>After a silence nobody knows what the server has done; a new login finds out.</summary>
    internal void TellTimeout()
    {
        if (!_alert.Alive())
            _alert = AlertMessage.Create(TimeoutString, okFunc: LeaveForTitle);
    }

    /// <summary>The line is back, but an answer is gone for good.</summary>
    internal void TellLoss()
    {
        if (!_alert.Alive())
            _alert = AlertMessage.Create(SharedStrings.AnswerLost, okFunc: LossRead.Raise);
    }

    private IEnumerator TimeoutWait()
    {
        yield return Wait.UnscaledSeconds(TimeoutWaitSecond);
        TellTimeout();
        SetConnectingObj(false, false);
    }

    private void ShowMark()
    {
        var isShown = _holds.Count > 0;
        if (this.Alive() && m_ConnectingObj.Active != isShown)
            m_ConnectingObj.Active = isShown;
    }

    private sealed class Hold : IDisposable
    {
        private readonly LoadingCanvas? _overlay;

        public Hold(LoadingCanvas? overlay)
        {
            _overlay = overlay;
            overlay?._holds.Add(this);
            overlay?.ShowMark();
        }

        public void Dispose()
        {
            _overlay?._holds.Remove(this);
            _overlay?.ShowMark();
        }
    }
}

using System.Collections;
using Assets.Modules.Characters;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>
/// Restores the connection whenever a message waits for it or an answer may have gone down with it, in whatever scene, from the
/// login until the player leaves for the title. If that takes long or fails, the player decides what follows.
/// </summary>
public sealed class Reconnector : GameComponent
{
    /// <summary>Seconds after which the player, who sees nothing but a mark, is asked. All attempts at a server that refuses take as long.</summary>
    private const float Patience = 15;

    private const uint UnansweredString = 120;
    private const uint TryAgainString = 134;
    private const uint LeaveString = 135;

    private Routine? _reconnecting;
    private Routine? _waiting;
    private AlertYesNo? _prompt;
    private bool _isWatching;

    /// <summary>The line could not be restored, or not yet: a slow server may still answer. Whoever listens, such as a battle that offers another try, decides what follows.</summary>
    public Signal Failed { get; } = new();

    /// <summary>The line is back, and what waited has been sent.</summary>
    public Signal Restored { get; } = new();

    public bool IsReconnecting => _reconnecting is { IsRunning: true };

    private static bool IsRefused => Service<Character>().LoginResult.IsRefusal();

    /// <summary>Begins to look after the line of the player who has just signed in.</summary>
    public void Watch()
    {
        StopListening();
        _isWatching = true;
        Listen(Service<Network>().SendWithDisconnected, _ => Reconnect());
        Listen(Service<Network>().Disconnected, network =>
        {
            if (network.IsAwaited)
                Reconnect();
        });
        if (LoadingCanvas.Instance is { } overlay)
            Listen(overlay.LeavingForTitle, Rest);
    }

    /// <summary>Tries to restore the line, unless it is at it already or the player has left.</summary>
    public void Reconnect()
    {
        if (!_isWatching || IsReconnecting)
            return;
        _reconnecting = StartRoutine(LoginExtend.ReconnectToSend(Service<Network>(), Settings, End));
        _waiting = StartRoutine(AskInTime());
    }

    /// <summary>
    /// The player decides whether to go on trying, which keeps every window that waits for an answer. After a refusal there
    /// is no choice, and the player has heard why.
    /// </summary>
    /// <param name="leave">Instead of the usual way to the title.</param>
    /// <returns>The question, if there is one.</returns>
    public AlertYesNo? OfferAnotherTry(uint text = UnansweredString, Action? leave = null)
    {
        leave ??= LoadingCanvas.LeaveForTitle;
        if (_prompt.Alive())
            return _prompt;
        if (!IsRefused)
            _prompt = AlertYesNo.Create(Object, LoginExtend.Explain(text), TryAgainString, LeaveString, BeginAnew, leave);
        if (!_prompt.Alive())
            leave();
        return _prompt.OrNone();
    }

    // The line can drop in any scene, behind whatever stands there.
    protected override void OnCreated() => Object.Add<Canvas>().Order = LoginExtend.AlertOrder;

    private void BeginAnew()
    {
        Stop();
        Reconnect();
    }

    private IEnumerator AskInTime()
    {
        var end = Clock.RealTime + Patience;
        yield return Wait.Until(() => Clock.RealTime >= end || IsRefused);
        if (!IsRefused)
            Ask();
        yield return Wait.Until(() => IsRefused);
        // The player is told why there is no choice any more.
        _prompt.OrNone()?.Close();
    }

    private void End(bool isBack)
    {
        _waiting?.Stop();
        if (!isBack)
        {
            Ask();
            return;
        }

        _prompt.OrNone()?.Close();
        Restored.Raise();
    }

    private void Ask()
    {
        if (Failed.HasListeners)
            Failed.Raise();
        else
            OfferAnotherTry();
    }

    private void Rest()
    {
        StopListening();
        _isWatching = false;
        Stop();
    }

    private void Stop()
    {
        _reconnecting?.Stop();
        _waiting?.Stop();
    }
}

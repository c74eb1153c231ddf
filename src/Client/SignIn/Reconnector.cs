using Assets.Modules.Characters;
using Vyr.Engine;

namespace Vyr.SignIn;

/// <summary>
/// Restores the connection whenever a message waits for it or an answer may have gone down with it, in whatever scene, from the
/// login until the player leaves for the title. If that fails, the player goes back to the title.
/// </summary>
public sealed class Reconnector : GameComponent
{
    private Routine? _reconnecting;
    private bool _isWatching;

    /// <summary>The line could not be restored. Whoever listens, such as a battle that offers another try, decides what follows.</summary>
    public Signal Failed { get; } = new();

    /// <summary>The line is back, and what waited has been sent.</summary>
    public Signal Restored { get; } = new();

    public bool IsReconnecting => _reconnecting is { IsRunning: true };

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
        if (_isWatching && !IsReconnecting)
            _reconnecting = StartRoutine(LoginExtend.ReconnectToSend(Service<Network>(), Settings, End));
    }

    /// <summary>The player hears why, unless a refusal has said so already.</summary>
    public static void LeaveForTitle()
    {
        if (Service<Character>().LoginResult.IsRefusal())
        {
            LoadingCanvas.LeaveForTitle();
            return;
        }

        var reason = Service<Network>().IsAwaited ? SharedStrings.AnswerLost : LoginExtend.ConnectionLostString;
        if (AlertMessage.Create(reason, okFunc: LoadingCanvas.LeaveForTitle) is { } alert)
            alert.SetCanvasOrder(LoginExtend.AlertOrder);
        else
            LoadingCanvas.LeaveForTitle();
    }

    private void End(bool isBack)
    {
        if (isBack)
            Restored.Raise();
        else if (Failed.HasListeners)
            Failed.Raise();
        else
            LeaveForTitle();
    }

    private void Rest()
    {
        StopListening();
        _isWatching = false;
        _reconnecting?.Stop();
    }
}

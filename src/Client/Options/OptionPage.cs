using System.Collections;
using GameCore;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>Base of the windows behind the option menu, to which the way back leads.</summary>
public abstract class OptionPage : MapWindow
{
    /// <summary>Seconds after which a request counts as lost.</summary>
    private const float Patience = 30;

    private Routine? _request;

    /// <summary>The string that names the window.</summary>
    protected abstract uint TitleString { get; }

    protected override string BarTitle => Settings.GetString(TitleString);

    public override void Close()
    {
        OptionWnd.Open();
        base.Close();
    }

    /// <summary>Sends a request unless the answer to another is on its way.</summary>
    protected void Ask(ProtocolBase request)
    {
        if (_request is not { IsRunning: true })
            _request = StartRoutine(WaitForAnswer(request));
    }

    /// <summary>The answer has come: the player may ask again.</summary>
    protected void EndAsking() => _request?.Stop();

    private static IEnumerator WaitForAnswer(ProtocolBase request)
    {
        var network = Service<Network>();
        LoadingCanvas.SetConnecting(true);
        try
        {
            network.SendProtocol(request);
            var end = Clock.RealTime + Patience;
            // Without a connection there is no answer, or it comes after a new one was made.
            yield return Wait.Until(() => !network.Connected || Clock.RealTime >= end);
        }
        finally
        {
            LoadingCanvas.SetConnecting(false);
        }
    }
}

using System.Collections;
using Assets.Modules.Characters;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.Runtime;

public sealed partial class LoadingCanvas
{
    private const uint TimeoutString = 122;

    /// <summary>Seconds after which a request counts as lost.</summary>
    private const float TimeoutWaitSecond = 60;

    private Routine? _timeout;

    /// <summary>Shows or hides the connecting mark; with a time-out the player is offered the way back to the title.</summary>
    public static void SetConnecting(bool show, bool timeoutProcess = false) =>
        GData.Instance.GetService<LoadingCanvas>()?.SetConnectingObj(show, timeoutProcess);

    /// <summary>Goes back to the title. The overlay does it, since it outlives the scene and its windows.</summary>
    public static void LeaveForTitle()
    {
        var overlay = GData.Instance.GetRequiredService<LoadingCanvas>();
        overlay.StartRoutine(overlay.BackToTitle());
    }

    public void SetConnectingObj(bool show, bool timeoutProcess)
    {
        m_ConnectingObj.Active = show;
        _timeout?.Stop();
        _timeout = show && timeoutProcess ? StartRoutine(TimeoutWait()) : null;
    }

    /// <summary>Leaves the game for the title, wherever the player is.</summary>
    public IEnumerator BackToTitle()
    {
        ShowLoading();
        SetLoad(0, 100);
        yield return Wait.Until(() => IsShowLoadEnd);
        MainScreen.Instance.OrNone()?.RemoveEventCallback();
        GData.Instance.GetRequiredService<Character>().SendDisconnectClient();
        yield return Wait.Seconds(0.5f);
        var network = GData.Instance.GetRequiredService<Network>();
        network.Close();
        network.ForgetOfflineProtocols();
        yield return Wait.EndOfFrame;
        StartRoutine(LoadScene("Scene/VyrTitle"));
    }

    private IEnumerator TimeoutWait()
    {
        yield return Wait.UnscaledSeconds(TimeoutWaitSecond);
        AlertMessage.Create(TimeoutString, okFunc: () => StartRoutine(BackToTitle()));
        m_ConnectingObj.Active = false;
    }
}

using System.Collections;
using Assets.Modules.Characters;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;

namespace Vyr.SignIn;

public static partial class LoginExtend
{
    private const int MostAttempts = 5;
    private const float SecondsBetweenAttempts = 3;
    private const uint ConnectionLostString = 114;
    private const uint OtherLoginString = 116;

    /// <summary>
    /// Restores a lost connection and sends what waited for it. Calls back once: with false the player was refused, or the server
    /// can't be reached.
    /// </summary>
    public static IEnumerator ReconnectToSend(Network network, GameSettingContext settings, Action<bool>? callback)
    {
        CountConnect();
        var character = GData.Instance.GetRequiredService<Character>();
        network.IsRestoring = true;
        try
        {
            using (LoadingCanvas.Connecting())
                yield return RestoreLogin(network, character);
        }
        finally
        {
            network.IsRestoring = false;
        }

        if (network.Connected)
        {
            network.ResendOfflineProtocols();
            callback?.Invoke(true);
            network.SendProtocol(new C2M_Echo { Content = $"ConnectCount-{ConnectCount}" });
            yield break;
        }

        if (character.LoginResult.IsRefusal())
            yield return TellRefusal(character.LoginResult, settings);
        callback?.Invoke(false);
    }

    /// <summary>Ends when the player is back on the server, was refused, or has no connection after all attempts.</summary>
    private static IEnumerator RestoreLogin(Network network, Character character)
    {
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            character.MakeLoginNotReady();
            EngineLog.Warning("Reconnect.");
            yield return network.Connect(SelectServerIndex);
            if (network.Connected)
            {
                EngineLog.Warning("Send Relogin.");
                character.SendLogin(character.AccountName, character.ReconnectKey, true);
                yield return WaitForAnswer(network, () => character.LoginResult != ClientLoginResult.None);
                if (character.LoginResult.IsRefusal())
                    yield break;
                yield return WaitForAnswer(network, () => character.LoginDataReady);
            }

            if (network.Connected)
                yield break;
            EngineLog.Warning("Network not connected.");
            // A battle may have slowed down or stopped the game's own time.
            yield return Wait.UnscaledSeconds(SecondsBetweenAttempts);
        }
    }

    private static IEnumerator TellRefusal(ClientLoginResult result, GameSettingContext settings)
    {
        var isRead = false;
        var text = settings.GetString(result == ClientLoginResult.RejectIsOtherLogin ? OtherLoginString : ConnectionLostString);
        if (AlertMessage.Create(text, okFunc: () => isRead = true) is not { } alert)
            yield break;
        alert.SetCanvasOrder(AlertOrder);
        yield return Wait.Until(() => isRead);
    }
}

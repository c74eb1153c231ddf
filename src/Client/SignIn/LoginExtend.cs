using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Chats;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.Startup;

namespace Vyr.SignIn;

/// <summary>Puts the player on a game server, and back there when the connection was lost.</summary>
public static partial class LoginExtend
{
    /// <summary>Above every other layer.</summary>
    internal const int AlertOrder = 32750;

    internal const uint CannotSaveString = 139;

    /// <summary>Seconds for each answer, after which a silent server counts as gone.</summary>
    private const float Patience = 30;

    private const uint TryAgainString = 105;
    private const uint RefusedString = 106;
    private const uint NotConnectedString = 112;
    private const uint NotConnectedOkString = 1569;

    /// <summary>Logins and reconnects of this run; the server hears of it after a reconnect.</summary>
    public static int ConnectCount { get; private set; }

    /// <summary>The server of the last login, to which reconnects go.</summary>
    public static int SelectServerIndex { get; private set; }

    private static void CountConnect() => ConnectCount++;

    /// <summary>Connects and signs in. Calls back once, when all data have arrived or the player was told why not.</summary>
    public static IEnumerator LoginRoutine(
        string account, int serverIndex, Network network, Character character, GameSettingContext settings, Action<bool, string>? callback)
    {
        SelectServerIndex = serverIndex;
        yield return network.Connect(serverIndex);
        if (network.Connected)
        {
            // The data of an earlier login of this run are not this player's.
            character.MakeLoginNotReady();
            character.SendLogin(account, Guid.Empty, false);
            yield return WaitForAnswer(network, () => character.LoginResult != ClientLoginResult.None);
            if (character.LoginResult.IsRefusal())
            {
                AlertMessage.Create(settings.Strings.Format(RefusedString, character.LoginResult))?.SetCanvasOrder(AlertOrder);
                callback?.Invoke(false, settings.GetString(TryAgainString));
                yield break;
            }

            yield return WaitForAnswer(network, () => character.LoginDataReady);
        }

        if (!network.Connected)
        {
            TellNotConnected();
            callback?.Invoke(false, settings.GetString(TryAgainString));
            yield break;
        }

        GData.Instance.GetRequiredService<ChatManager>().ChannealStartTime = GData.Instance.GetRequiredService<ServerTimeManager>().ServerTime;
        ConnectCount++;
        GData.Instance.GetService<Reconnector>()?.Watch();
        callback?.Invoke(true, "");
    }

    internal static void TellNotConnected() =>
        AlertMessage.Create(Explain(NotConnectedString), NotConnectedOkString)?.SetCanvasOrder(AlertOrder);

    /// <summary>What to say of a line that can't be had: a disk that refuses the player's game is named, whatever else would be said.</summary>
    internal static uint Explain(uint text) => OwnServer.CannotSave ? CannotSaveString : text;

    /// <summary>
    /// Ends with the answer, or when none can come any more. A server that refuses closes the line at once, while its answer may
    /// still wait to be handled.
    /// </summary>
    internal static IEnumerator WaitForAnswer(Network network, Func<bool> hasCome)
    {
        var end = Clock.RealTime + Patience;
        yield return Wait.Until(() => hasCome() || !network.MayReceive || Clock.RealTime >= end);
        if (hasCome() || !network.MayReceive)
            yield break;
        EngineLog.Warning($"The server has not answered for {Patience} seconds.");
        network.Close();
    }

    internal static bool IsRefusal(this ClientLoginResult result) =>
        result is >= ClientLoginResult.RejectProtocolMismatch and <= ClientLoginResult.RejectIsOtherLogin;
}

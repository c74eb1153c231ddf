using System.Diagnostics;
using GameCore.CharactersGameCore;
using Vyr.Engine;

namespace Assets.Modules.Characters;

public partial class Character
{
    private Stopwatch? EchoStopwatch;

    /// <summary>A new account has signed in; its character has no name yet.</summary>
    public Signal SuccessNewAction { get; } = new();

    public bool SelfLoginDataReady { get; private set; }

    /// <summary>The answer to the last login; none while it is awaited.</summary>
    public ClientLoginResult LoginResult { get; set; }

    /// <summary>The last login only restored a lost line: the same player goes on, and what waits to be shown still does.</summary>
    public bool HasReconnected => LoginResult == ClientLoginResult.SuccessReconnect;

    // Both are sent again when a lost connection is restored.
    public Guid ReconnectKey { get; set; }

    public string AccountName { get; set; } = "";

    public uint UseWorldChannelId { get; set; } = 1;

    // The main screen reads and clears both.
    public bool FirstLoginToday { get; set; }

    public bool FirstShowMainScreen { get; set; }

    /// <summary>The character and everything that belongs to it have arrived.</summary>
    public bool LoginDataReady => SelfLoginDataReady && Waitables.All(waitable => waitable.LoginDataReady);

    private void NoteArrival() => SelfLoginDataReady = true;

    /// <summary>Everything has to arrive again with the next login.</summary>
    public void MakeLoginNotReady()
    {
        SelfLoginDataReady = false;
        foreach (var waitable in Waitables)
            waitable.SetLoginDataReady(false);
    }

    public void SendLogin(string account, Guid reconnectKey, bool reconnect)
    {
        LoginResult = ClientLoginResult.None;
        if (reconnect)
            network.SendNote();
        else
            network.ForgetOfflineProtocols();
        network.SendProtocol(new C2M_ClientLogin
        {
            ProtocolHash = serializer.ProtocolHash,
            AccountName = account,
            Reconnect = reconnect,
            ReconnectKey = reconnectKey,
            BeforeWorldChatChannelId = UseWorldChannelId,
        });
    }

    public void Receive(M2C_ClientLogin protocol)
    {
        LoginResult = protocol.Result;
        if (protocol.Result is not (ClientLoginResult.Success or ClientLoginResult.SuccessNew
            or ClientLoginResult.SuccessTaking or ClientLoginResult.SuccessReconnect))
        {
            EngineLog.Warning($"Login refused: {protocol.Result}");
            network.Close();
            return;
        }

        ArgumentNullException.ThrowIfNull(protocol.CharacterData);
        if (protocol.Result == ClientLoginResult.SuccessNew)
            SuccessNewAction.Raise();
        playerSetting.SetPref(protocol.CharacterData);
        AccountName = protocol.AccountName;
        ReconnectKey = protocol.ReconnectKey;
        Load(protocol.CharacterData);
        FirstLoginToday = protocol.FirstLoginToday;
        if (protocol.Result != ClientLoginResult.SuccessReconnect)
            FirstShowMainScreen = true;
        UseWorldChannelId = protocol.UseWorldChatChannelId;
    }

    public void SendDisconnectClient() => network.SendProtocol(new C2M_DisconnectClient { CharacterId = Id });

    public void SendEcho()
    {
#pragma warning disable RS0030 // Only words to be echoed.
        network.SendProtocol(new C2M_Echo { Content = DateTime.UtcNow.ToString() });
#pragma warning restore RS0030
        EchoStopwatch = Stopwatch.StartNew();
    }

    public void ReceiveEcho(M2C_Echo protocol)
    {
        if (EchoStopwatch == null)
            EngineLog.Info("recv echo");
        else
            EngineLog.Info($"{new { EchoDelay = EchoStopwatch.Elapsed }}");
    }
}

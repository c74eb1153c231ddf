/*
 * Puts together the client's real services around a scene object that holds the network, and
 * drives them by hand in place of a window's frame loop. Connect and SignIn start something and
 * then call StepUntil, which runs frames until it is done. The services hang on the static
 * GData.Instance, so the client made last is the one whose services are found.
 */
using System.Diagnostics;
using Assets.Modules.Characters;
using GameCore;
using GameCore.CharactersGameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Services;
using Vyr.Engine;
using Vyr.Net;
using Vyr.Runtime;

namespace Client.Tests.Practice;

/// <summary>The client's own connection, managers and handlers, without a window.</summary>
internal sealed class PracticeClient
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    public PracticeClient(GameSettingContext settings)
    {
        // Made before the services, which register this very object.
        Network = new SceneObject("Network").Add<Network>();
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services
            .AddAutoInjectService(typeof(Network).Assembly)
            .AddSingleton(Network)
            .AddSingleton<IProtocolSerializer>(new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())))
            .AddTransient<ProtocolClientConnector, WebSocketProtocolClientConnector>()
            .AddSingleton(settings)
            .AddSingleton<PlayerSetting>()
            .AddSingleton(PlatformNative.Create()));
    }

    public Network Network { get; }

    public Character Character => Get<Character>();

    public T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    public void Connect(Uri server)
    {
        var connecting = Network.StartRoutine(Network.ConnectServer(server.Host, server.Port, false));
        StepUntil(() => connecting.IsDone);
        Assert.True(Network.Connected);
    }

    /// <summary>
    /// Connects first; the overload without an address needs an open connection.
    /// </summary>
    public ClientLoginResult SignIn(Uri server, string account)
    {
        Connect(server);
        return SignIn(account, Guid.Empty, false);
    }

    public ClientLoginResult SignIn(string account, Guid key, bool reconnect)
    {
        Character.MakeLoginNotReady();
        Character.SendLogin(account, key, reconnect);
        StepUntil(() => Character.LoginResult != ClientLoginResult.None);
        // Relies on the order of the enum: results below RejectProtocolMismatch are followed by
        // the player's data, and a rejection would leave this waiting until it fails.
        if (Character.LoginResult < ClientLoginResult.RejectProtocolMismatch)
            StepUntil(() => Character.LoginDataReady);
        return Character.LoginResult;
    }

    /// <summary>Runs frames until the condition holds.</summary>
    public static void StepUntil(Func<bool> condition)
    {
        // A condition that already holds runs no frame.
        var waited = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(waited.Elapsed < Patience, "It did not happen in time.");
            Loop.Step();
            Thread.Sleep(1);
        }
    }
}

using System.Diagnostics;
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Norv.Serialization;

namespace Client.Tests.Practice;

/// <summary>A signed-in connection without the game behind it: asks, and keeps what comes before each answer.</summary>
internal sealed class PlainClient : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    public static readonly ProtocolSerializer Serializer = new(new ProtocolSerializerOptions(new ObjectSerializerOptions()));

    private readonly WebSocketProtocolClient _client = new(Serializer);

    public PlainClient(Uri server, string account)
    {
        _client.Connect(server.Host, server.Port, false);
        Login = Ask<M2C_ClientLogin>(new C2M_ClientLogin { AccountName = account, ProtocolHash = Serializer.ProtocolHash });
        // The login's other messages come before the answer to this.
        Send(new C2M_Echo());
        Wait<M2C_Echo>();
    }

    public M2C_ClientLogin Login { get; }

    public Guid Id => Login.CharacterData!.Id;

    public List<ProtocolBase> Pushed { get; } = [];

    public void Send(ProtocolBase request) => _client.SendProtocol(request);

    /// <summary>Sends what is never answered, and waits until the server has heard it.</summary>
    public void Tell(ProtocolBase news)
    {
        Send(news);
        Ask<M2C_Echo>(new C2M_Echo());
    }

    public T Ask<T>(ProtocolBase request)
        where T : ProtocolBase
    {
        while (_client.TryGetEvent(out _))
        {
        }
        Pushed.Clear();
        _client.SendProtocol(request);
        return Wait<T>();
    }

    /// <summary>Gives a guild command. Two echoes first let all news of the guild pass, also those that the first one sets off.</summary>
    public GuildAction Command(GuildCmd command)
    {
        Ask<M2C_Echo>(new C2M_Echo());
        Ask<M2C_Echo>(new C2M_Echo());
        return Ask<M2C_GuildAction>(new C2M_GuildCmd { GuildCmdS = [command] }).GuildActionS.Single();
    }

    /// <summary>The next message of the type; what comes before it is kept.</summary>
    public T Wait<T>()
        where T : ProtocolBase
    {
        var waited = Stopwatch.StartNew();
        while (waited.Elapsed < Patience)
        {
            if (!_client.TryGetEvent(out var happened))
                Thread.Sleep(1);
            else if (happened is ProtocolClientReceiveEvent { Protocol: T reply })
                return reply;
            else if (happened is ProtocolClientReceiveEvent received)
                Pushed.Add(received.Protocol);
            else if (happened is ProtocolClientDisconnectEvent)
                throw new IOException("The server has closed the connection.");
        }
        throw new TimeoutException($"No {typeof(T).Name} came.");
    }

    public void Dispose() => _client.Dispose();
}

using GameCore.CharactersGameCore;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace Vyr.Net;

/// <summary>
/// The game's single connection to its server. Messages that can't be sent wait until the connection is restored;
/// received ones are handled one a frame, in the order of their arrival.
/// </summary>
public partial class Network : Component
{
    private static readonly Type HandlerPatternType = typeof(ProtocolHandler<>);

    private readonly Queue<ProtocolBase> WithDisconnectSends = new(16);

    /// <summary>The connection has ended; once for each.</summary>
    public event Action<Network>? Disconnected;

    /// <summary>A message waits because there is no connection: time to restore it.</summary>
    public event Action<Network>? SendWithDisconnected;

    public IProtocolClient? Client { get; private set; }

    public bool Connected => Client is { Connected: true };

    public bool LogSend { get; set; }

    public bool LogReceive { get; set; }

    public virtual void SendProtocol(ProtocolBase protocol)
    {
        if (Connected)
        {
            if (LogSend)
                EngineLog.Info($"{new { SendProtocol = protocol }}");
            Client!.SendProtocol(protocol);
            return;
        }

        // These speak of the connection that is gone; on the next one they would do harm.
        if (protocol is C2M_ClientLogin or C2M_Echo or C2M_DisconnectClient)
            return;
        WithDisconnectSends.Enqueue(protocol);
        SendWithDisconnected?.Invoke(this);
    }

    /// <summary>Sends what waited for the connection, oldest first.</summary>
    public virtual void ResendOfflineProtocols()
    {
        if (!Connected)
        {
            EngineLog.Error("Call Resend Offline Protocols with offline");
            return;
        }

        while (Connected && WithDisconnectSends.TryPeek(out var protocol))
        {
            try
            {
                Client!.SendProtocol(protocol);
            }
            catch (Exception error) when (!Connected)
            {
                EngineLog.Warning($"Resend stopped: {error.Message}");
                return;
            }
            catch (Exception error)
            {
                // It can never be sent, and must not hold back those behind it.
                EngineLog.Error($"Resend dropped {protocol.GetType().Name}: {error.Message}");
            }

            WithDisconnectSends.Dequeue();
        }
    }

    /// <summary>Forgets what waits: it belonged to a player who has left.</summary>
    public void ForgetOfflineProtocols() => WithDisconnectSends.Clear();

    public virtual void Close()
    {
        if (Client == null)
            return;
        Client.Dispose();
        EngineLog.Info($"Close EndPoint: {Client}");
    }

    protected override void OnUpdate()
    {
        if (Client == null || !Client.TryGetEvent(out var happened))
            return;
        switch (happened)
        {
            case ProtocolClientReceiveEvent received:
                Dispatch(received.Protocol);
                break;
            case ProtocolClientConnectEvent:
                EngineLog.Info("Client Connected");
                break;
            case ProtocolClientDisconnectEvent:
                EngineLog.Warning($"HandleEndPointClose {Client}");
                Close();
                Disconnected?.Invoke(this);
                break;
        }
    }

    protected override void OnDestroyed() => Close();

    private void Dispatch(ProtocolBase protocol)
    {
        if (GData.Instance.GetService(HandlerPatternType.MakeGenericType(protocol.GetType())) is not ProtocolHandler handler)
        {
            EngineLog.Warning($"{new { UnhandleProtocol = protocol }}");
            return;
        }

        if (LogReceive)
            EngineLog.Info($"{new { ReceiveProtocol = protocol }}");
        handler.Handle(protocol);
    }
}

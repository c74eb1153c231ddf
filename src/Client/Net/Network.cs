using GameCore.CharactersGameCore;
using Norv.Loggers;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Vyr.Engine;

namespace Vyr.Net;

/// <summary>
/// The game's single connection to its server: one event of the connection for each frame, each message to the handler
/// of its type. What is sent while there is no connection waits for <see cref="ResendOfflineProtocols"/>.
/// </summary>
public partial class Network : Component
{
    private static readonly Type HandlerPatternType = typeof(ProtocolHandler<>);

    private readonly Queue<ProtocolBase> WithDisconnectSends = new(16);

    /// <summary>A connection has ended.</summary>
    public event Action<Network>? Disconnected;

    /// <summary>A message had to wait, because there is no connection.</summary>
    public event Action<Network>? SendWithDisconnected;

    public bool LogSend { get; set; }

    public bool LogReceive { get; set; }

    public bool Connected => Client?.Connected ?? false;

    private IProtocolClient? Client { get; set; }

    /// <summary>Fails only for a message that no connection could carry.</summary>
    public virtual void SendProtocol(ProtocolBase protocol)
    {
        if (Connected)
        {
            if (LogSend)
                Logger.Instance.Notice(new { SendProtocol = protocol });
            Client!.SendProtocol(protocol);
        }
        else if (!IsBoundToConnection(protocol))
        {
            WithDisconnectSends.Enqueue(protocol);
            SendWithDisconnected?.Invoke(this);
        }
    }

    public void ResendOfflineProtocols()
    {
        if (!Connected)
        {
            Logger.Instance.Error("Call Resend Offline Protocols with offline");
            return;
        }
        while (WithDisconnectSends.TryPeek(out var protocol) && Connected)
        {
            try
            {
                Client!.SendProtocol(protocol);
            }
            catch (Exception error) when (Connected)
            {
                // It would fail for ever and hold up everything behind it.
                Logger.Instance.Error("A message can't be sent and is dropped: {0}", error.Message);
            }
            catch (InvalidOperationException)
            {
                // The line dropped meanwhile; the rest waits for the next connection.
                return;
            }
            WithDisconnectSends.Dequeue();
        }
    }

    /// <summary>What was meant for one login must not be sent in another.</summary>
    public void ForgetOfflineProtocols() => WithDisconnectSends.Clear();

    public virtual void Close()
    {
        if (Client == null)
            return;
        Client.Dispose();
        Logger.Instance.Notice("Close EndPoint: {0}", Client);
    }

    protected override void OnUpdate()
    {
        if (Client == null || !Client.TryGetEvent(out var clientEvent))
            return;
        switch (clientEvent)
        {
            case ProtocolClientReceiveEvent receive:
                Dispatch(receive.Protocol);
                break;
            case ProtocolClientConnectEvent:
                Logger.Instance.Notice("Client Connected");
                break;
            case ProtocolClientDisconnectEvent:
                Logger.Instance.Warning("HandleEndPointClose {0}", Client);
                Close();
                Disconnected?.Invoke(this);
                break;
        }
    }

    protected override void OnDestroyed() => Close();

    private void Dispatch(ProtocolBase protocol)
    {
        if (GData.Instance.GetService(HandlerPatternType.MakeGenericType(protocol.GetType())) is ProtocolHandler handler)
        {
            if (LogReceive)
                Logger.Instance.Notice(new { ReceiveProtocol = protocol });
            handler.Handle(protocol);
        }
        else
        {
            Logger.Instance.Warning(new { UnhandleProtocol = protocol });
        }
    }

    /// <summary>Sent over a later connection, these would log a player in or out who did not ask for it.</summary>
    private static bool IsBoundToConnection(ProtocolBase protocol) => protocol is C2M_ClientLogin or C2M_DisconnectClient or C2M_Echo;
}

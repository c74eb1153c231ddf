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
    /// <summary>Seconds.</summary>
    private const float AnswerTime = 15;

    private static readonly Type HandlerPatternType = typeof(ProtocolHandler<>);

    private readonly Queue<Session.Request> WithDisconnectSends = new(16);
    private readonly Session _session = new();
    private double _awaitedUntil = double.NegativeInfinity;
    private bool _isDrained = true;
    private bool _hasToConfirm;

    /// <summary>The connection has ended; once for each.</summary>
    public Signal<Network> Disconnected { get; } = new();

    /// <summary>A message waits because there is no connection: time to restore it.</summary>
    public Signal<Network> SendWithDisconnected { get; } = new();

    /// <summary>A message has come that may answer a request; its handler is next.</summary>
    public Signal<ProtocolBase> Arrived { get; } = new();

    /// <summary>The handler is done with a message.</summary>
    public Signal<ProtocolBase> Handled { get; } = new();

    /// <summary>How many messages were handed in to be sent.</summary>
    public int SentCount { get; protected set; }

    /// <summary>Whether messages wait for the connection.</summary>
    public bool HasOfflineProtocols => WithDisconnectSends.Count > 0;

    /// <summary>While somebody restores the connection, all but the login waits until the player is back.</summary>
    public bool IsRestoring { get; set; }

    /// <summary>
    /// Something may go down with the connection: a message that waits for it, or an answer, for which somebody waits or which
    /// has not come, or only just begun to.
    /// </summary>
    public bool IsAwaited => !_session.IsOver && (HasOfflineProtocols || Arrived.HasListeners || Clock.UnscaledTime < _awaitedUntil);

    /// <summary>False once the connection has ended and all that came before is handled.</summary>
    public virtual bool MayReceive => Connected || !_isDrained;

    public bool Connected => Client is { Connected: true };

    public bool LogSend { get; set; }

    public bool LogReceive { get; set; }

    public virtual void SendProtocol(ProtocolBase protocol)
    {
        var request = new Session.Request(++SentCount, protocol);
        // These speak of the connection itself; on the next one they would do harm.
        var isAboutConnection = protocol is C2M_ClientLogin or C2M_Echo or C2M_DisconnectClient;
        if (Connected && (isAboutConnection || !IsRestoring))
        {
            if (LogSend)
                EngineLog.Info($"{new { SendProtocol = protocol }}");
            Client!.SendProtocol(protocol);
            if (!isAboutConnection)
                CountSent(request);
        }
        else if (!isAboutConnection)
        {
            WithDisconnectSends.Enqueue(request);
            SendWithDisconnected.Raise(this);
        }
    }

    /// <summary>
    /// Whether a message, by the <see cref="SentCount"/> that it made, went down with an earlier connection, and its answer too.
    /// Not before the player is back and all data have come: they show what the message has done.
    /// </summary>
    public bool IsLost(int sentCount) => !IsRestoring && sentCount <= _session.LastSettled;

    /// <summary>Tells the server what has arrived, so that it sends the rest again. Comes before the login that restores a connection.</summary>
    public void SendNote()
    {
        _session.BeginLine();
        TellReceived();
    }

    /// <summary>Tells the server that the player has seen what the last answer brought, and need not be told of it at the next login.</summary>
    public void ConfirmSeen()
    {
        // Before the player is back, the server takes the note for one on the line alone.
        _hasToConfirm = !Connected || IsRestoring;
        if (!_hasToConfirm)
            TellReceived();
    }

    /// <summary>
    /// Lets go of a connection that holds but brings nothing; the next one brings what was missed. Only if the server keeps
    /// account of it, for otherwise the answer would be lost with the connection.
    /// </summary>
    public void Renew()
    {
        if (Connected && _session.IsKeptByServer)
            Close();
    }

    /// <summary>Sends what waited for the connection, oldest first.</summary>
    public virtual void ResendOfflineProtocols()
    {
        if (!Connected)
        {
            EngineLog.Error("Call Resend Offline Protocols with offline");
            return;
        }

        _session.Settle();
        if (_hasToConfirm)
            ConfirmSeen();
        while (Connected && WithDisconnectSends.TryPeek(out var request))
        {
            try
            {
                Client!.SendProtocol(request.Message);
                CountSent(request);
            }
            catch (Exception error) when (!Connected)
            {
                EngineLog.Warning($"Resend stopped: {error.Message}");
                return;
            }
            catch (Exception error)
            {
                // It can never be sent, and must not hold back those behind it.
                EngineLog.Error($"Resend dropped {request.Message.GetType().Name}: {error.Message}");
            }

            WithDisconnectSends.Dequeue();
        }
    }

    /// <summary>Forgets what waits: it belonged to a player who has left.</summary>
    public void ForgetOfflineProtocols()
    {
        WithDisconnectSends.Clear();
        _hasToConfirm = false;
        _session.Begin();
    }

    public virtual void Close()
    {
        if (Client == null)
            return;
        // Whoever ends a connection that holds expects nothing more from it.
        if (Connected)
            _awaitedUntil = double.NegativeInfinity;
        Client.Dispose();
        EngineLog.Info($"Close EndPoint: {Client}");
    }

    private void AwaitMessages() => _isDrained = false;

    protected override void OnUpdate()
    {
        // Asked first, for the last messages and the end may come between the two looks.
        var mayBringMore = Connected;
        if (Client == null || !Client.TryGetEvent(out var happened))
        {
            _isDrained = !mayBringMore;
            return;
        }

        _isDrained = false;
        switch (happened)
        {
            case ProtocolClientReceiveEvent { Protocol: M2C_Echo echo } when SessionNote.Read(echo.Content) is { } note:
                GoOn(note);
                break;
            case ProtocolClientReceiveEvent received:
                _session.CountReceived(received.Protocol);
                _awaitedUntil = Math.Min(_awaitedUntil, Clock.UnscaledTime + AnswerTime);
                Dispatch(received.Protocol);
                break;
            case ProtocolClientConnectEvent:
                EngineLog.Info("Client Connected");
                break;
            case ProtocolClientDisconnectEvent:
                EngineLog.Warning($"HandleEndPointClose {Client}");
                Close();
                Disconnected.Raise(this);
                break;
        }
    }

    protected override void OnDestroyed() => Close();

    private void TellReceived()
    {
        if (_session.Note is { } note)
            SendProtocol(new C2M_Echo { Content = $"{note}" });
    }

    private void CountSent(Session.Request request)
    {
        _session.CountSent(request);
        _awaitedUntil = double.PositiveInfinity;
    }

    /// <summary>What did not reach the server goes out first when the player is back.</summary>
    private void GoOn(SessionNote note)
    {
        _session.Hear(note);
        if (!IsRestoring)
            return;
        Session.Request[] waiting = [.. _session.GoOn(note), .. WithDisconnectSends];
        WithDisconnectSends.Clear();
        foreach (var request in waiting)
            WithDisconnectSends.Enqueue(request);
    }

    protected void Dispatch(ProtocolBase protocol)
    {
        if (GData.Instance.GetService(HandlerPatternType.MakeGenericType(protocol.GetType())) is not ProtocolHandler handler)
        {
            EngineLog.Warning($"{new { UnhandleProtocol = protocol }}");
            return;
        }

        if (LogReceive)
            EngineLog.Info($"{new { ReceiveProtocol = protocol }}");
        if (!_session.IsReadingLogin)
            Arrived.Raise(protocol);
        Guard.Run(handler, () => handler.Handle(protocol));
        Handled.Raise(protocol);
    }
}

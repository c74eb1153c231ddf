/*
 * Tests how the client's Network handles, keeps, resends and counts messages, without a real
 * server. The constructor registers a FakeConnector, so Connect ends with a FakeClient whose
 * Events queue stands for what the server sends and whose Sent list shows what went out. To get
 * another line, a test replaces the connector field and calls Connect again. Network works in
 * frames, so nothing happens until Step runs.
 */
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.CoinsGameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Norv.Services;
using Vyr.Engine;
using Vyr.Net;
using Network = Vyr.Net.Network;

namespace Client.Tests.Net;

public sealed class NetworkTests : EngineTest
{
    private readonly Network network;
    private readonly FakeClient first = new();
    private readonly List<string> received = [];
    /// <summary>
    /// Not readonly, because the next call of Connect uses whichever connector stands here.
    /// </summary>
    private FakeConnector connector;

    public NetworkTests()
    {
        network = new SceneObject("Network").Add<Network>();
        connector = new FakeConnector(first);
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services
            .AddTransient<ProtocolClientConnector>(_ => connector)
            .AddSingleton<ProtocolHandler<M2C_Echo>>(new EchoHandler(received)));
    }

    [Fact]
    public void HandlesOneMessageAFrameInOrder()
    {
        Connect();
        foreach (var text in "abc")
            first.Events.Enqueue(new ProtocolClientReceiveEvent(new M2C_Echo { Content = text.ToString() }));
        Step();
        Assert.Equal(["a"], received);
        Step(2);
        Assert.Equal(["a", "b", "c"], received);
    }

    [Fact]
    public void KeepsMessagesUntilTheConnectionIsBack()
    {
        var asked = 0;
        network.SendWithDisconnected.Add(_ => asked++);
        network.SendProtocol(new C2M_RefreshCoin());
        network.SendProtocol(new C2M_ChangeCharacterData());
        // These would do harm on another connection.
        network.SendProtocol(new C2M_DisconnectClient());
        network.SendProtocol(new C2M_ClientLogin());
        // Only the first two are kept and ask for a connection; the logout and the login are
        // dropped without a word.
        Assert.Equal(2, asked);

        Connect();
        // Being connected sends nothing yet. The kept messages wait for the explicit call and then
        // go out in their old order.
        Assert.Empty(first.Sent);
        network.ResendOfflineProtocols();
        Assert.Equal([typeof(C2M_RefreshCoin), typeof(C2M_ChangeCharacterData)], first.Sent.Select(message => message.GetType()));
    }

    [Fact]
    public void LosesNoMessageWhenTheLineDropsWhileResending()
    {
        network.SendProtocol(new C2M_RefreshCoin());
        Connect();
        // The line breaks in the middle of the send, after the message was taken up, so it must go
        // back among the kept ones.
        first.OnSend = _ =>
        {
            first.Connected = false;
            throw new IOException("gone");
        };
        network.ResendOfflineProtocols();

        var second = new FakeClient();
        connector = new FakeConnector(second);
        Connect();
        network.ResendOfflineProtocols();
        // Exactly one: the message is neither lost nor doubled by the failed attempt.
        Assert.Single(second.Sent);
    }

    [Fact]
    public void CountsWhatItMissedWhenALoginBrokeOff()
    {
        Connect();
        // Another message of the login was to come.
        Receive(new M2C_Echo { Content = $"{new SessionNote(0, 2)}" }, new M2C_ClientLogin());
        // The login never became complete, so neither of its messages may count as received.
        Assert.Equal(0, GoOn().Received);
        // Comes on the line that GoOn has just opened and counts as the first one received.
        Receive(new M2C_UpdateCharacter());
        Assert.Equal(1, GoOn().Received);

        SessionNote GoOn()
        {
            // Opens a new line with an empty client, so the note is the only message in Sent, and
            // reads back what Network reports.
            connector = new FakeConnector(new FakeClient());
            Connect();
            network.SendNote();
            return SessionNote.Read(Assert.IsType<C2M_Echo>(Assert.Single(((FakeClient)network.Client!).Sent)).Content)!.Value;
        }

        void Receive(params ProtocolBase[] messages)
        {
            foreach (var message in messages)
                ((FakeClient)network.Client!).Events.Enqueue(new ProtocolClientReceiveEvent(message));
            // One message is handled in each frame, so it takes as many steps as there are
            // messages.
            Step(messages.Length);
        }
    }

    [Fact]
    public void TellsOnceThatTheConnectionEnded()
    {
        var ended = 0;
        network.Disconnected.Add(_ => ended++);
        Connect();
        first.Dispose();
        // Several frames pass after the end, and the event may still come only once.
        Step(5);
        Assert.Equal(1, ended);
        Assert.False(network.Connected);
    }

    [Fact]
    public void StaysUnconnectedWhenTheServerCantBeReached()
    {
        connector = new FakeConnector(null, "refused");
        Connect();
        Assert.False(network.Connected);
        Assert.Contains(Errors, error => error.Contains("refused"));
        // The error is expected, so it is taken out once it has been checked.
        Errors.Clear();
    }

    private void Connect()
    {
        network.StartRoutine(network.ConnectServer("127.0.0.1", 1, false));
        // The routine needs two frames to finish. The address is of no importance, as the fake
        // connector opens no socket.
        Step(2);
    }

    /// <summary>
    /// Writes down the contents in the order of handling, which is what the order test compares.
    /// </summary>
    private sealed class EchoHandler(List<string> received) : ProtocolHandler<M2C_Echo>
    {
        public override void Handle(M2C_Echo protocol) => received.Add(protocol.Content);
    }
}

/*
 * Drives the WebSocket and TCP protocol clients against real loopback peers and checks the events
 * they queue. A test starts a peer, connects, then polls with NextEventAsync, so the order of its
 * asserts is the required order of events. Peers that echo let AssertEchoAsync send numbered
 * letters and expect the same numbers back. Faults are judged by the disconnect event together
 * with the lines that ErrorLines has collected.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Norv.Net.Sockets;
using Norv.Tests.Network;

namespace Norv.Tests.Net;

public class ProtocolClientTests
{
    private const int LetterCount = 200;
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// A row holds a name for the failure text, the raw message and the start of the expected error
    /// line. Frames open with a two-byte length, low byte first: 4, 0 announces the four bytes
    /// behind it, so that header passes and the container fails, while 0xFE, 0xFF announces 65534
    /// and is refused as too long. The last row is a sound uint with the value 1, whose type code
    /// is 0x22F20A7C, and so no message.
    /// </summary>
    public static TheoryData<string, byte[], string> BadMessages => new()
    {
        { "one byte", [5], "Protocol header mismatch" },
        { "cut", [.. Frames.Serializer.SerializePrefixLength(new Letter()).SkipLast(1)], "Protocol header mismatch" },
        { "one byte more", [.. Frames.Serializer.SerializePrefixLength(new Letter()), 0], "Protocol header mismatch" },
        { "header over the limit", [0xFE, 0xFF, 1, 2, 3], "Protocol header overflow" },
        { "endless", new byte[300_000], "Protocol header mismatch" },
        { "damaged container", [4, 0, 1, 2, 3, 4], "Protocol unreadable" },
        { "unknown type", Frames.Around([1, 2, 3, 4, 5]), "Protocol unreadable: Not supported serialize type code: 0x04030201." },
        { "no message", Frames.Around([0x7C, 0x0A, 0xF2, 0x22, 1, 0, 0, 0]), "Protocol unreadable: The frame holds no message." },
    };

    [Fact]
    public async Task MessagesGoBothWaysInOrder()
    {
        await using var host = new LoopbackHost(EchoAsync);
        using var client = await ConnectAsync(host.Port);

        Assert.IsType<ProtocolClientConnectEvent>(await NextEventAsync(client));
        Assert.Throws<InvalidOperationException>(() => client.Connect("127.0.0.1", host.Port));
        await AssertEchoAsync(client);

        client.Dispose();
        // The second call must add nothing: one disconnect event is expected, and then an empty
        // queue.
        client.Dispose();
        Assert.IsType<ProtocolClientDisconnectEvent>(await NextEventAsync(client));
        Assert.False(client.TryGetEvent(out _));
        Assert.Throws<InvalidOperationException>(() => client.SendProtocol(new Letter()));
    }

    [Fact]
    public async Task WhatWasSentBeforeClosingStillArrives()
    {
        var received = new TaskCompletionSource<int>();
        await using var host = new LoopbackHost(async socket =>
        {
            var count = 0;
            // The frame of an empty letter is far shorter than 1000 bytes, so the buffer splits
            // none and the receives can stand for the letters.
            while ((await socket.ReceiveAsync(new byte[1000], default)).MessageType != WebSocketMessageType.Close)
                count++;
            received.SetResult(count);
        });
        // Leaving this block disposes the client right after the last send, so letters still
        // waiting must go out before the close.
        using (var client = await ConnectAsync(host.Port))
        {
            for (var i = 0; i < LetterCount; i++)
                client.SendProtocol(new Letter());
        }

        Assert.Equal(LetterCount, await received.Task.WaitAsync(Patience));
    }

    [Theory]
    [MemberData(nameof(BadMessages))]
    public async Task ABadMessageClosesTheConnectionWithOneErrorLine(string fault, byte[] message, string errorLine)
    {
        using var errors = new ErrorLines();
        await using var host = new LoopbackHost(async socket =>
        {
            // A good letter goes first, so that its receive event proves the connection worked
            // until the bad message came.
            await socket.SendAsync(Frames.Serializer.SerializePrefixLength(new Letter { Number = 1 }), WebSocketMessageType.Binary, true, default);
            await socket.SendAsync(message, WebSocketMessageType.Binary, true, default);
            // Echoing keeps the peer reading until the client closes, and then answers that close.
            await EchoAsync(socket);
        });
        using var client = await ConnectAsync(host.Port);

        Assert.IsType<ProtocolClientConnectEvent>(await NextEventAsync(client));
        Assert.IsType<ProtocolClientReceiveEvent>(await NextEventAsync(client));
        Assert.IsType<ProtocolClientDisconnectEvent>(await NextEventAsync(client));
        Assert.True(errors.Lines.Count == 1 && errors.Lines.First().StartsWith(errorLine), $"{fault}: {string.Join('\n', errors.Lines)}");
    }

    [Fact]
    public async Task AFailedConnectLeavesADisconnectedClient()
    {
        using var errors = new ErrorLines();
        // Binding to port 0 and stopping again gives a port number on which this test no longer
        // listens, so the connect should be refused.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var freePort = ((IPEndPoint)listener.LocalEndpoint).Port;
        listener.Stop();

        using var client = await ConnectAsync(freePort);

        // ConnectAsync has already asserted that the connector holds no error and did hand over a
        // client; the failure shows only here, as a disconnect event and one error line.
        Assert.False(client.Connected);
        Assert.IsType<ProtocolClientDisconnectEvent>(await NextEventAsync(client));
        Assert.Single(errors.Lines);
    }

    [Fact]
    public async Task TheTcpClientSpeaksTheSameFrames()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = Task.Run(async () =>
        {
            using var peer = await listener.AcceptTcpClientAsync();
            // Copying the stream onto itself echoes the bytes and ends when the client hangs up,
            // which is what the wait on serving at the end relies on.
            await peer.GetStream().CopyToAsync(peer.GetStream());
        });
        using var client = new TcpProtocolClient(Frames.Serializer);
        await client.ConnectAsync("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);

        Assert.IsType<ProtocolClientConnectEvent>(await NextEventAsync(client));
        await AssertEchoAsync(client);

        using var errors = new ErrorLines();
        // The prefix 1, 0 announces one byte and 9 is that byte, so the frame is complete and its
        // content is what ends the connection.
        client.Send([1, 0, 9]);
        Assert.IsType<ProtocolClientDisconnectEvent>(await NextEventAsync(client));
        Assert.Single(errors.Lines);
        await serving.WaitAsync(Patience);
    }

    /// <summary>Connects as the game does: a step per frame until the connector is done.</summary>
    private static async Task<WebSocketProtocolClient> ConnectAsync(int port)
    {
        var connector = new WebSocketProtocolClientConnector(Frames.Serializer);
        // The routine is stepped by hand and what it yields is ignored; the delay between steps
        // gives the connection time to progress.
        for (var routine = connector.Connect("127.0.0.1", port, false); routine.MoveNext();)
            await Task.Delay(5);
        Assert.Null(connector.Error);
        return Assert.IsType<WebSocketProtocolClient>(connector.Client);
    }

    private static async Task AssertEchoAsync(IProtocolClient client)
    {
        for (var i = 0u; i < LetterCount; i++)
            client.SendProtocol(new Letter { Number = i });
        // Reading starts only after the last send, so the queues must hold many letters and keep
        // their order.
        for (var i = 0u; i < LetterCount; i++)
            Assert.Equal(i, Assert.IsType<Letter>(Assert.IsType<ProtocolClientReceiveEvent>(await NextEventAsync(client)).Protocol).Number);
    }

    private static async Task<ProtocolClientEvent> NextEventAsync(IProtocolClient client)
    {
        // TryGetEvent does not wait, so this polls. An event already queued returns without delay,
        // and silence for the length of Patience fails the test instead of hanging it.
        for (var deadline = DateTime.UtcNow + Patience; DateTime.UtcNow < deadline; await Task.Delay(1))
        {
            if (client.TryGetEvent(out var happened))
                return happened;
        }
        throw new TimeoutException("No event came.");
    }

    private static async Task EchoAsync(WebSocket socket)
    {
        var buffer = new byte[ushort.MaxValue];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, default);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
                return;
            }
            // Passing EndOfMessage on lets a message larger than the buffer go back in pieces and
            // still end as one message.
            await socket.SendAsync(buffer.AsMemory(0, part.Count), part.MessageType, part.EndOfMessage, default);
        }
    }
}

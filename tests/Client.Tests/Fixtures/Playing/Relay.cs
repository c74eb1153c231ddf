using System.Net.WebSockets;
using GameCore.CharactersGameCore;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Norv.Network.Protocols;
using Norv.Services;
using Vyr.Net;

namespace Client.Tests;

/// <summary>What becomes of a message of the client.</summary>
internal enum Fate
{
    Arrives,

    /// <summary>The line stays, and says nothing.</summary>
    Vanishes,
    BreaksTheLine,

    /// <summary>The server carries it out, and the client doesn't hear of it.</summary>
    LosesItsAnswer,

    /// <summary>The client receives all messages of the answer but the last.</summary>
    LosesTheEndOfItsAnswer,
}

/// <summary>Stands between the game and its server, whose link leads here from now on, and breaks lines where a test wants it.</summary>
internal sealed class Relay : IDisposable
{
    private readonly WebApplication _app;
    private readonly Uri _server;
    private readonly Func<ProtocolBase, Fate> _decide;

    public Relay(Func<ProtocolBase, Fate> decide)
    {
        var link = GData.Instance.GetRequiredService<ServerOption>().PathSettingData!.ServerLinks[0];
        (_server, _decide) = (new UriBuilder("ws", link.Host, link.Port).Uri, decide);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(Join);
        _app.StartAsync().GetAwaiter().GetResult();
        link.Port = (ushort)new Uri(_app.Urls.First()).Port;
    }

    public void Dispose() => ((IDisposable)_app).Dispose();

    private async Task Join(HttpContext context)
    {
        using var client = await context.WebSockets.AcceptWebSocketAsync();
        using var server = new ClientWebSocket();
        server.Options.Proxy = null;
        await server.ConnectAsync(_server, context.RequestAborted);
        var line = new Line(client, server, context.RequestAborted);
        await Task.WhenAny(line.CarryRequests(_decide), line.CarryAnswers());
        client.Abort();
        server.Abort();
    }

    private sealed class Line(WebSocket client, WebSocket server, CancellationToken aborted)
    {
        private const string Mark = "Is that all?";

        private readonly IProtocolSerializer _serializer = GData.Instance.GetRequiredService<IProtocolSerializer>();
        private readonly List<byte[]> _heldBack = [];
        private volatile bool _holdsBack;
        private bool _losesAll;

        /// <summary>Ends when the line does, or is to break.</summary>
        public async Task CarryRequests(Func<ProtocolBase, Fate> decide)
        {
            while (await Read(client) is { } frame)
            {
                var fate = decide(_serializer.DeserializePrefixLength(frame)!);
                if (fate == Fate.Vanishes)
                    continue;
                if (fate == Fate.BreaksTheLine)
                    return;
                _losesAll = fate == Fate.LosesItsAnswer;
                _holdsBack = fate != Fate.Arrives;
                await Write(server, frame);
                // The server answers in order, so an echo tells when it has answered everything before it.
                if (_holdsBack)
                    await Write(server, _serializer.SerializePrefixLength(new C2M_Echo { Content = Mark }));
            }
        }

        /// <inheritdoc cref="CarryRequests"/>
        public async Task CarryAnswers()
        {
            while (await Read(server) is { } frame)
            {
                if (!_holdsBack)
                {
                    await Write(client, frame);
                }
                else if (_serializer.DeserializePrefixLength(frame) is not M2C_Echo { Content: Mark })
                {
                    _heldBack.Add(frame);
                }
                else
                {
                    foreach (var arriving in _losesAll ? [] : _heldBack.SkipLast(1))
                        await Write(client, arriving);
                    // What was written before an abort may be lost with it.
                    await Task.Delay(_losesAll ? 0 : 50, aborted);
                    return;
                }
            }
        }

        private async Task<byte[]?> Read(WebSocket from)
        {
            var buffer = new byte[ushort.MaxValue + 1];
            var length = 0;
            try
            {
                while (true)
                {
                    var part = await from.ReceiveAsync(buffer.AsMemory(length), aborted);
                    length += part.Count;
                    if (part.MessageType == WebSocketMessageType.Close)
                        return null;
                    if (part.EndOfMessage)
                        return buffer[..length];
                }
            }
            catch (Exception error) when (error is WebSocketException or OperationCanceledException)
            {
                return null;
            }
        }

        private Task Write(WebSocket to, byte[] frame) => to.SendAsync(frame, WebSocketMessageType.Binary, true, aborted);
    }
}

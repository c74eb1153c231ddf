/*
 * Runs a local web server that takes a WebSocket connection and only reads from it, so a client is
 * connected but waits in vain for an answer. The constructor writes the port into the first server
 * link of the given option, so it has to run before the client connects.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Vyr.Net;

namespace Client.Tests.SignIn;

/// <summary>Accepts connections, and never says a word. The client's option leads to it.</summary>
internal sealed class SilentServer : IDisposable
{
    private readonly WebApplication _app;

    public SilentServer(ServerOption option)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(Listen);
        // Port 0 becomes a real number only when the server has started, so the start is waited
        // for before the address is read.
        _app.StartAsync().GetAwaiter().GetResult();
        option.PathSettingData!.ServerLinks[0].Port = (ushort)new Uri(_app.Urls.First()).Port;
    }

    /// <summary>
    /// Turns true when the first message has arrived; a bare connection is not enough.
    /// </summary>
    public bool HasClient { get; private set; }

    public void Dispose() => ((IDisposable)_app).Dispose();

    private async Task Listen(HttpContext context)
    {
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var first = new byte[4096];
        await socket.ReceiveAsync(first.AsMemory(), context.RequestAborted);
        HasClient = true;
        // Reading goes on so that a close from the client is noticed and ends the loop. The
        // content is overwritten and dropped.
        while (socket.State == System.Net.WebSockets.WebSocketState.Open)
            await socket.ReceiveAsync(first.AsMemory(), context.RequestAborted);
    }
}

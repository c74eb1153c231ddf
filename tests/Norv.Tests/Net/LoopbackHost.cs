/*
 * Runs a web server on a loopback port chosen by the system, accepts a request as a WebSocket and
 * hands it to the test's delegate; the socket is disposed when the delegate's task ends.
 */
using System.Net;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Norv.Tests.Net;

/// <summary>A real web server whose WebSockets do what a test says.</summary>
internal sealed class LoopbackHost : IAsyncDisposable
{
    private readonly WebApplication _app;

    /// <summary>
    /// The server asks for port 0, so the real number is known only once it has started, which the
    /// constructor sees to.
    /// </summary>
    public int Port => new Uri(_app.Urls.First()).Port;

    public LoopbackHost(Func<WebSocket, Task> serve)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(async context =>
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            await serve(socket);
        });
        ((IHost)_app).Start();
    }

    public async ValueTask DisposeAsync() => await _app.DisposeAsync();
}

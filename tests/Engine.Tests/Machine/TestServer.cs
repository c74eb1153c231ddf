/*
 * Runs an HttpListener on localhost and hands every request to a function from the test, which may
 * set status and headers and returns the body. The constructor starts the Serve loop without
 * waiting for it, and Dispose ends it by closing the listener. Passing the Root of a closed server
 * brings one back at the same address.
 */
using System.Net;
using System.Net.Sockets;

namespace Engine.Tests;

/// <summary>A web server on this machine that answers as the test says.</summary>
internal sealed class TestServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Func<HttpListenerContext, Task<byte[]>> _answer;

    /// <param name="root">Where an earlier one was.</param>
    public TestServer(Func<HttpListenerContext, Task<byte[]>> answer, string? root = null)
    {
        _answer = answer;
        Root = root ?? $"http://localhost:{FreePort()}/";
        _listener.Prefixes.Add(Root);
        _listener.Start();
        _ = Serve();
    }

    public string Root { get; }

    public void Dispose() => _listener.Close();

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port; the probe is closed on return so that the
        // listener can take it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private async Task Serve()
    {
        while (_listener.IsListening)
        {
            try
            {
                // The answer is not awaited, so a slow one does not hold up the next request.
                _ = Answer(await _listener.GetContextAsync());
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // Closing the listener makes the pending wait throw, which is the normal way out
                // of the loop.
                return;
            }
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        var body = await _answer(context);
        context.Response.ContentLength64 = body.Length;
        // A HEAD answer tells the length the body would have but must not carry the body.
        if (context.Request.HttpMethod != "HEAD")
            await context.Response.OutputStream.WriteAsync(body);
        context.Response.Close();
    }
}

using System.Diagnostics;
using System.Net;
using System.Text;
using Vyr.Engine;
using WebRequest = Vyr.Engine.WebRequest;

namespace Engine.Tests;

public sealed class WebRequestTests : EngineTest
{
    private readonly TempFolder _folder = new();
    private readonly HttpListener _server = new();
    private readonly string _root = $"http://localhost:{Random.Shared.Next(20000, 60000)}/";
    private readonly List<string> _ranges = [];

    public WebRequestTests()
    {
        _server.Prefixes.Add(_root);
        _server.Start();
        _ = Serve();
    }

    [Fact]
    public void AnswersAndFailuresBothEndARequest()
    {
        Assert.Equal((200, "hello", null), Await(WebRequest.Get(_root + "hello"), request => (request.ResponseCode, request.Text, request.Error)));
        Assert.Equal("5", Await(WebRequest.Head(_root + "hello"), request => request.Header("content-length")));
        Assert.Equal((404, true, false), Await(WebRequest.Get(_root + "no"), request => (request.ResponseCode, request.IsHttpError, request.IsNetworkError)));
        Assert.Equal((0, true), Await(WebRequest.Get("http://localhost:1/"), request => (request.ResponseCode, request.IsNetworkError)));
        Assert.True(Await(WebRequest.Get("nonsense"), request => request.IsNetworkError));
        Assert.Equal("Request timeout", Await(WebRequest.Get(_root + "sleep", timeout: 0.2f), request => request.Error));
    }

    [Fact]
    public void FilesAnswerWhateverFollowsTheirName()
    {
        _folder.Write("a b.txt", "text");
        var address = new Uri(Path.Combine(_folder.Root, "a b.txt")).AbsoluteUri;
        Assert.Equal("text", Await(WebRequest.Get(address + "?v=12"), request => request.Text));
        Assert.Equal("4", Await(WebRequest.Head(address), request => request.Header("Content-Length")));
        Assert.Equal(404, Await(WebRequest.Get(address + "x"), request => request.ResponseCode));
    }

    [Fact]
    public void ABrokenDownloadIsTakenUpAgain()
    {
        _folder.Write("saved.part", "he");
        var file = Path.Combine(_folder.Root, "saved");
        Assert.Equal(5, Await(WebRequest.Save(_root + "hello", file), request => request.ReceivedBytes));
        Assert.Equal("hello", File.ReadAllText(file));
        Assert.Equal(["bytes=2-"], _ranges);
        Assert.False(File.Exists(file + ".part"));
    }

    public override void Dispose()
    {
        _server.Close();
        _folder.Dispose();
        base.Dispose();
    }

    private static T Await<T>(WebRequest request, Func<WebRequest, T> read)
    {
        var watch = Stopwatch.StartNew();
        while (!request.IsDone && watch.Elapsed.TotalSeconds < 20)
        {
            Step();
            Thread.Sleep(1);
        }

        Assert.True(request.IsDone);
        using (request)
            return read(request);
    }

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await _server.GetContextAsync();
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }

            _ = Answer(context);
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        if (request.Url!.AbsolutePath == "/sleep")
            await Task.Delay(1000);
        var body = Encoding.UTF8.GetBytes("hello");
        if (request.Headers["Range"] is { } range)
        {
            _ranges.Add(range);
            body = body[int.Parse(range["bytes=".Length..^1])..];
            response.StatusCode = 206;
        }

        if (request.Url.AbsolutePath == "/no")
            response.StatusCode = 404;
        response.ContentLength64 = body.Length;
        if (request.HttpMethod != "HEAD")
            await response.OutputStream.WriteAsync(body);
        response.Close();
    }
}

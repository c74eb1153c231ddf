/*
 * Sends web requests to a TestServer and to files, and checks what they report when they end.
 * Await steps the engine until a request is done, reads the wanted values and disposes of it.
 * Answer is the server's side: it sends "hello", whole or from the byte asked for, and notes the
 * ranges in _ranges, which shows whether a download was resumed.
 */
using System.Net;
using Vyr.Engine;
using WebRequest = Vyr.Engine.WebRequest;

namespace Engine.Tests;

public sealed class WebRequestTests : EngineTest
{
    private readonly TempFolder _folder = new();
    private readonly List<string> _ranges = [];
    private readonly TestServer _server;

    public WebRequestTests() => _server = new TestServer(Answer);

    [Fact]
    public void AnswersAndFailuresBothEndARequest()
    {
        Assert.Equal((200, "hello", null), Await(WebRequest.Get(_server.Root + "hello"), request => (request.ResponseCode, request.Text, request.Error)));
        Assert.Equal("5", Await(WebRequest.Head(_server.Root + "hello"), request => request.Header("content-length")));
        Assert.Equal((404, true, false), Await(WebRequest.Get(_server.Root + "no"), request => (request.ResponseCode, request.IsHttpError, request.IsNetworkError)));
        // Nobody is expected to listen on port 1, so no answer comes: the code stays 0 and the
        // failure counts as a network error, unlike the 404 above.
        Assert.Equal((0, true), Await(WebRequest.Get("http://localhost:1/"), request => (request.ResponseCode, request.IsNetworkError)));
        Assert.True(Await(WebRequest.Get("nonsense"), request => request.IsNetworkError));
        // The server takes a second to answer /sleep, well beyond the 0.2 seconds allowed.
        Assert.Equal("Request timeout", Await(WebRequest.Get(_server.Root + "sleep", timeout: 0.2f), request => request.Error));
    }

    [Fact]
    public void WhoInsistsReachesAServerThatComesBack()
    {
        _server.Dispose();
        using var request = WebRequest.Get(_server.Root + "hello", timeout: 20, insists: true);
        // Leaves time for attempts to fail while the server is away; a request without insists
        // would have ended with an error by then.
        Thread.Sleep(500);
        Step();
        Assert.False(request.IsDone);
        using var back = new TestServer(Answer, _server.Root);
        Assert.Equal("hello", Await(request, answered => answered.Text));
    }

    [Fact]
    public void FilesAnswerWhateverFollowsTheirName()
    {
        _folder.Write("a b.txt", "text");
        // The address has the space escaped as %20, so the request must unescape it and drop the
        // query to find the file.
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
        // Two bytes already lie in saved.part, so only "llo" is fetched, from byte 2 on.
        // ReceivedBytes counts the old ones too: 2 + 3 = 5.
        Assert.Equal(5, Await(WebRequest.Save(_server.Root + "hello", file), request => request.ReceivedBytes));
        Assert.Equal("hello", File.ReadAllText(file));
        Assert.Equal(["bytes=2-"], _ranges);
        Assert.False(File.Exists(file + ".part"));
    }

    [Fact]
    public void AnAnswerWithoutAnEndDoesNotFillTheDisk()
    {
        var file = Path.Combine(_folder.Root, "endless");
        Assert.NotNull(Await(WebRequest.Save(_server.Root + "hello", file, largest: 4), request => request.Error));
        // The body has 5 bytes and 4 are allowed. Length throws for a missing file, so the .part
        // file must still exist, but emptied.
        Assert.Equal((false, 0), (File.Exists(file), new FileInfo(file + ".part").Length));
    }

    public override void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
        base.Dispose();
    }

    private static T Await<T>(WebRequest request, Func<WebRequest, T> read)
    {
        StepUntilDone(request);
        // The values are read before the request is disposed of, so read should return plain
        // values and not the request.
        using (request)
            return read(request);
    }

    private async Task<byte[]> Answer(HttpListenerContext context)
    {
        if (context.Request.Url!.AbsolutePath == "/sleep")
            await Task.Delay(1000);
        if (context.Request.Url.AbsolutePath == "/no")
            context.Response.StatusCode = 404;
        if (context.Request.Headers["Range"] is not { } range)
            return "hello"u8.ToArray();
        _ranges.Add(range);
        context.Response.StatusCode = 206;
        // For "bytes=2-" the slice between the equals sign and the final dash is "2", and the
        // answer is "llo". Ranges with an end are not understood.
        return "hello"u8[int.Parse(range["bytes=".Length..^1])..].ToArray();
    }
}

/*
 * Runs a practice server for each test and visits it from outside, over HTTP and over a web
 * socket. The constructor writes a resource and then starts the server, and xunit builds a new
 * instance for each case, so no case sees another's files. The first test starts from
 * path_setting.json alone and follows the addresses it finds there; the others check that stray
 * paths and malformed messages are turned away.
 */
using System.Net;
using System.Net.WebSockets;
using Norv.Utilities;
using PracticeServer;
using Vyr.Net;

namespace Client.Tests.Practice;

public sealed class StartDocumentTests : IDisposable
{
    private readonly PracticeFiles _files = new();
    private readonly PracticeServerHost _server;
    private readonly HttpClient _http = new();

    public StartDocumentTests()
    {
        Directory.CreateDirectory(Path.Combine(_files.Resources, "Word"));
        File.WriteAllText(Path.Combine(_files.Resources, "Word", "Agreement.txt"), "Play fair.");
        _server = _files.StartServer();
    }

    [Fact]
    public async Task ThePathSettingLeadsToEverything()
    {
        var text = await _http.GetStringAsync(new Uri(_server.Address, "path_setting.json?v=1"));
        var setting = PlainJson.Read<ServerOption.PathSetting>(text)!;

        Assert.Equal((_server.Address.Host, _server.Address.Port), (setting.ServerLinks[0].Host, setting.ServerLinks[0].Port));
        Assert.Equal("Play fair.", await _http.GetStringAsync(setting.AssetBundleUrl + "/Word/Agreement.txt"));
        Assert.NotEmpty(await _http.GetStringAsync(ServerOption.SettingToVerPatch(setting.SettingUrl)));
        var settings = TestGameData.New();
        settings.LoadFromSerializeStream(new MemoryStream(await _http.GetByteArrayAsync(setting.SettingUrl)));
        Assert.NotEqual(0, settings.SysValS.Count);

        // A HEAD answer has no body, so the size must come from the header alone.
        using var head = await _http.SendAsync(new(HttpMethod.Head, setting.SettingUrl));
        Assert.True(head.Content.Headers.ContentLength > 0);
    }

    [Theory]
    [InlineData("res/missing")]
    [InlineData("res/%2e%2e/players.json")]
    [InlineData("res/..%2fplayers.json")]
    [InlineData("players.json")]
    public async Task NothingElseIsServed(string path)
    {
        // The file exists before the request, so a 404 means refusal and not absence.
        File.WriteAllText(_files.SavedPlayers, "[]");
        using var response = await _http.GetAsync(new Uri($"{_server.Address}{path}"));
        Assert.Equal(HttpStatusCode.NotFound, response.StatusCode);
    }

    [Fact]
    public async Task WhoeverSendsNonsenseIsDisconnected()
    {
        using var socket = new ClientWebSocket();
        // Only the scheme changes: the socket goes to the same host and port as the HTTP requests.
        await socket.ConnectAsync(new UriBuilder(_server.Address) { Scheme = "ws" }.Uri, default);
        await socket.SendAsync(new byte[] { 3, 0, 1, 2, 3 }, WebSocketMessageType.Binary, true, default);
        // A silent server fails the test after 5 seconds. A connection dropped without a close
        // frame would throw here, so the server has to close in order.
        var answer = await socket.ReceiveAsync(new byte[100], new CancellationTokenSource(5000).Token);
        Assert.Equal(WebSocketMessageType.Close, answer.MessageType);
    }

    public void Dispose()
    {
        _http.Dispose();
        _server.Dispose();
        _files.Dispose();
    }
}

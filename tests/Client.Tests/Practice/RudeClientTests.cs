/*
 * Treats the practice server as no game client would: with headers of web pages, requests after a
 * goodbye, overlong names, unread replies, floods of mail and chat, and requests full of nulls.
 * Most tests talk through PlainClient, which signs in and reads replies; SendWithoutListening
 * opens a raw socket for those that must not read. Afterwards a test checks that the server
 * refused, or that an ordinary sign-in still works.
 */
using System.Net;
using System.Net.WebSockets;
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.MailsGameCore;
using GameCore.SecretChatGameCore;
using GameCore.VitemsGameCore;
using Norv.Network.Protocols;
using PracticeServer;

namespace Client.Tests.Practice;

/// <summary>What no game client would send costs nobody anything.</summary>
public sealed class RudeClientTests : EngineTest
{
    /// <summary>
    /// Without a limit_amount the product can be bought again and again, which the mail box test
    /// needs.
    /// </summary>
    private readonly PracticeFiles _files = new(PracticeFiles.RoomToChat, ("iap.xml", "<iap group_id='7' sale='是' name='Coins' type='商城幣' parameter1='60'/>"));
    private readonly PracticeServerHost _server;

    public RudeClientTests() => _server = _files.StartServer();

    /// <summary>
    /// The game's socket has the same host and port as the web address; only the scheme differs.
    /// </summary>
    private Uri SocketAddress => new UriBuilder(_server.Address) { Scheme = "ws" }.Uri;

    [Theory]
    [InlineData("Origin", "https://page.example")]
    [InlineData("Origin", "null")]
    [InlineData("Host", "page.example")]
    public void WebPagesAreKeptOut(string header, string value)
    {
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(_server.Address, "path_setting.json"));
        request.Headers.Add(header, value);
        Assert.Equal(HttpStatusCode.Forbidden, http.Send(request).StatusCode);

        // The same header must also stop the socket, because a refusal of plain HTTP requests says
        // nothing about the handshake. A refused handshake leaves the connecting task faulted.
        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader(header, value);
        var connecting = socket.ConnectAsync(SocketAddress, CancellationToken.None);
        PracticeClient.StepUntil(() => connecting.IsCompleted);
        Assert.True(connecting.IsFaulted);
    }

    [Fact]
    public void NothingIsCarriedOutOnAClosedLine()
    {
        // The goodbye comes first, so the code behind it must not be used up. Ann can then still
        // use it, and any answer but Used proves that.
        SendWithoutListening([new C2M_DisconnectClient(), new C2M_GetVitem { CardNo = "WELCOME" }]);
        using var client = new PlainClient(_server.Address, "ann");
        Assert.NotEqual(M2C_GetVitem.Result.Used, client.Ask<M2C_GetVitem>(new C2M_GetVitem { CardNo = "WELCOME" }).result);
    }

    [Theory]
    [InlineData(128, true)]
    [InlineData(129, false)]
    public void AccountNamesHaveALimit(int length, bool isTaken)
    {
        SendWithoutListening([], new string('x', length));
        // The file may not exist if nobody was let in, so that is checked before reading. The name
        // of 128 letters must be in it, the one of 129 must not.
        Assert.Equal(isTaken, File.Exists(_files.SavedPlayers) && File.ReadAllText(_files.SavedPlayers).Contains(new string('x', length)));
    }

    [Fact]
    public void AClientThatDoesNotReadIsDisconnected()
    {
        // Random bytes hardly compress, and the fixed seed makes them the same in every run. As
        // Base64 they are 53,336 characters, so 2000 requests carry over 100 million. The replies
        // are never read, and the server's cut shows up as an exception in sending.
        var noise = new byte[40_000];
        new Random(1).NextBytes(noise);
        Assert.Throws<WebSocketException>(() => SendWithoutListening(Enumerable.Repeat(new C2M_Echo { Content = Convert.ToBase64String(noise) }, 2000)));
    }

    [Fact]
    public void FullMailBoxesAndChatsDontKeepTheirOwnerOut()
    {
        Guid ann;
        using (var client = new PlainClient(_server.Address, "ann"))
        {
            ann = client.Login.CharacterData!.Id;
            // 210 purchases are ten more than the 200 mails expected at the next login.
            for (var i = 0; i < 210; i++)
                client.Ask<M2C_GetVitem>(new C2M_GetVitem { CardNo = "BUY7" });
        }
        var random = new Random(1);
        var text = "";
        for (var i = 0; i < 14; i++)
        {
            using var stranger = new PlainClient(_server.Address, $"stranger{i}");
            for (var line = 0; line < 30; line++)
            {
                // The test's clock moves on a second for each line, so the 14 × 30 = 420 lines
                // have different times and the last one sent is also the latest.
                _files.Now = _files.Now.AddSeconds(1);
                text = string.Concat(Enumerable.Range(0, 50).Select(_ => (char)random.Next('一', '龥')));
                Assert.Equal(0, stranger.Ask<M2C_AddSecretChat>(new C2M_AddSecretChat { IsCharacterMode = true, TargetCharacterId = ann, Message = text }).result);
            }
        }
        using var back = new PlainClient(_server.Address, "ann");
        Assert.Equal(200, back.Pushed.OfType<M2C_LoadMailList>().Single().Mails.Length);
        var talks = back.Pushed.OfType<M2C_LoadSecretChat>().Single();
        Assert.Equal(text, talks.SecretChats[^1].Content);
        // Each talk opens with its last lines.
        Assert.Equal(talks.SecretRelations.Length, talks.SecretChats.Select(chat => chat.SecretRelationId).Distinct().Count());
    }

    [Fact]
    public void EmptyRequestsAndListsWithHolesDontBreakTheLine()
    {
        // Requests are found by their name, so a new C2M_ type is tested without a change here.
        // The login is left out because PlainClient has already sent it, and the goodbye because
        // it ends the line on purpose.
        var requests = typeof(C2M_Echo).Assembly.GetTypes()
            .Where(type => type.Name.StartsWith("C2M_") && type != typeof(C2M_ClientLogin) && type != typeof(C2M_DisconnectClient));
        List<string> broken = [];
        foreach (var type in requests)
        {
            // A fresh client for each type keeps one broken line from being blamed on the types
            // after it.
            using var client = new PlainClient(_server.Address, "ann");
            var (empty, holed) = ((ProtocolBase)Activator.CreateInstance(type)!, (ProtocolBase)Activator.CreateInstance(type)!);
            foreach (var field in type.GetFields().Where(field => !field.IsStatic && !field.FieldType.IsValueType))
            {
                // Value types can't be null and are skipped. Arrays also get a list of length one
                // in the second request; its element is null for classes and zero for value types.
                field.SetValue(empty, null);
                if (field.FieldType.GetElementType() is { } element)
                    field.SetValue(holed, Array.CreateInstance(element, 1));
            }
            client.Send(empty);
            client.Send(holed);
            // An answer to an ordinary request shows that the line survived. Failures are gathered
            // by name, so one run reports all of them.
            if (Record.Exception(() => client.Ask<M2C_LoadMailList>(new C2M_LoadMailList())) != null)
                broken.Add(type.Name);
        }
        Assert.Empty(broken);
    }

    public override void Dispose()
    {
        base.Dispose();
        _server.Dispose();
        _files.Dispose();
    }

    /// <summary>
    /// Signs in, sends the requests and closes without ever receiving. Task.Run keeps the awaits
    /// away from a synchronization context that the blocked caller would hold up. GetResult throws
    /// the exception itself, not an AggregateException, and the test of the client that doesn't
    /// read relies on that.
    /// </summary>
    private void SendWithoutListening(IEnumerable<ProtocolBase> requests, string account = "ann") => Task.Run(async () =>
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(SocketAddress, CancellationToken.None);
        foreach (var request in requests.Prepend(new C2M_ClientLogin { AccountName = account, ProtocolHash = PlainClient.Serializer.ProtocolHash }))
            await socket.SendAsync(PlainClient.Serializer.SerializePrefixLength(request), WebSocketMessageType.Binary, true, CancellationToken.None);
        await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
    }).GetAwaiter().GetResult();
}

using Engine.Tests;
using GameCore.CharactersGameCore;

namespace Client.Tests.Practice;

public sealed class SignInTests : EngineTest
{
    private readonly PracticeFiles _files = new();

    [Fact]
    public void ANewPlayerArrivesAndIsKnownFromThenOn()
    {
        var client = new PracticeClient(TestGameData.Load());
        using (var server = _files.StartServer())
            Assert.Equal(ClientLoginResult.SuccessNew, client.SignIn(server.Address, "ann"));
        var id = client.Character.Id;
        var key = client.Character.ReconnectKey;

        using var restarted = _files.StartServer();
        client.Connect(restarted.Address);
        Assert.Equal(ClientLoginResult.SuccessReconnect, client.SignIn("ann", key, true));
        Assert.Equal(id, client.Character.Id);
        Assert.Equal(ClientLoginResult.Success, client.SignIn(restarted.Address, "ann"));
        Assert.DoesNotContain(key.ToString(), File.ReadAllText(_files.SavedPlayers));

        client.Connect(restarted.Address);
        Assert.Equal(ClientLoginResult.RejectIsOtherLogin, client.SignIn("ann", key, true));
    }

    [Fact]
    public void SavedPlayersThatCannotBeReadAreKeptAside()
    {
        File.WriteAllText(_files.SavedPlayers, "[{ \"AccountName\": ");
        using var server = _files.StartServer();
        using var client = new PlainClient(server.Address, "ann");
        Assert.Equal(ClientLoginResult.SuccessNew, client.Login.Result);
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(_files.SavedPlayers)!, "*.damaged"));
        Assert.Throws<IOException>(() => _files.StartServer());
    }

    public override void Dispose()
    {
        base.Dispose();
        _files.Dispose();
    }
}

using Assets.Modules.Characters;
using Client.Tests.Startup;
using GameCore.CharactersGameCore;
using GameCore.Tests.Sample;
using Norv.Services;
using PracticeServer;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Startup;

namespace Client.Tests.SignIn;

/// <summary>The way of a new player, from the first frame to the main scene.</summary>
public sealed class FirstLoginTests : PlayedGame
{
    private PracticeServerHost? _secondServer;

    [Fact]
    public void ANewGuestArrivesInTheMainSceneAndStaysThereWhenTheServerFalls()
    {
        Start();
        SignUp("Annabel");

        Player.Await<MainScreen>();
        var character = GData.Instance.GetRequiredService<Character>();
        Assert.Equal("Annabel", character.Name);

        RestartServer();
        character.SendChangeStatus(ChangeDataType.ChangeDescription, "Lamplighter", 0);
        Player.WaitFor(() => character.Description == "Lamplighter");
        // The broken line, and perhaps an attempt that came too early, may be complained about.
        Forgive("HandleSocketError", "Connect fail");
    }

    /// <summary>Ends the server without a word to anyone; another takes its place.</summary>
    private void RestartServer()
    {
        var port = GData.Instance.GetRequiredService<ServerOption>().PathSettingData!.ServerLinks[0].Port;
        OwnServer.Stop();
        _secondServer = PracticeServerHost.Start(new()
        {
            SettingPath = SampleData.Tables,
            DataFolder = Path.Combine(AppFolders.Data, "PracticeServer"),
            Port = port,
        });
    }

    protected override void Release() => _secondServer?.Dispose();
}

/*
 * Plays the first minutes of a new guest through the real screens, with the practice server that
 * the game starts for itself. One test signs up, reaches the main screen and then loses the
 * server; the other keeps the server from saving the new player. Both end with Forgive, which
 * names the complaints that are expected in such a run.
 */
using Assets.Modules.Characters;
using Client.Tests.Startup;
using GameCore.CharactersGameCore;
using GameCore.Tests.Sample;
using Norv.Services;
using PracticeServer;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.SignIn;
using Vyr.Startup;
using Vyr.Ui;

namespace Client.Tests.SignIn;

/// <summary>The way of a new player, from the first frame to the main scene.</summary>
public sealed class FirstLoginTests : PlayedGame
{
    /// <summary>
    /// Stays null in a test that doesn't call RestartServer.
    /// </summary>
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
        // Sent right after the restart, while the client still has its old line, so the change can
        // arrive only once the client has connected again.
        character.SendChangeStatus(ChangeDataType.ChangeDescription, "Lamplighter", 0);
        Player.WaitFor(() => character.Description == "Lamplighter");
        // The broken line, and perhaps an attempt that came too early, may be complained about.
        Forgive("HandleSocketError", "Connect fail");
    }

    [Fact]
    public void ADiskThatRefusesTheNewGameIsNamed()
    {
        Start();
        // The server must have started before its file is replaced. A folder now has the file's
        // name, and the entry inside keeps it from being removed as an empty one, so the players
        // can't be written there.
        var players = Path.Combine(AppFolders.Data, "PracticeServer", "players.json");
        File.Delete(players);
        Directory.CreateDirectory(Path.Combine(players, "In the way"));
        Player.Press<AlertAgreement>("CloseButton");
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.Press<AlertSelectLoginApi>("GuestLoginButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.StartsWith("Your game can't be saved.", Player.ReadMessage());
        Forgive("C2M_ClientLogin failed");
    }

    /// <summary>Ends the server without a word to anyone; another takes its place.</summary>
    private void RestartServer()
    {
        // The client knows the server by this port, so the successor has to listen on the same
        // one. It also gets the same data folder, where it finds the account of the first server.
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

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
    private PracticeServerHost? _secondServer;

    [Fact]
    public void ANewGuestArrivesInTheMainSceneAndStaysThereWhenTheServerFalls()
    {
        var screen = Start();
        Click(() => Scenes.FindComponent<AlertAgreement>()?.Object, "CloseButton");
        Click(() => screen.Object, "ApiLoginButton");
        Click(() => Scenes.FindComponent<AlertSelectLoginApi>()?.Object, "GuestLoginButton");
        StepUntilThere(() => Scenes.FindComponent<AlertYesNo>()).OnClickOK();

        var name = StepUntilThere(() => screen.Object.Find("CharaNameField") is { IsActiveInScene: true } field ? field.Get<InputField>() : null);
        name.Text = "Annabel";
        Click(() => screen.Object, "EditNameBtn");
        StepUntilThere(() => Scenes.FindComponent<AlertYesNo>()).OnClickOK();

        StepUntilThere(() => Scenes.FindComponent<MainScreen>());
        var character = GData.Instance.GetRequiredService<Character>();
        Assert.Equal("Annabel", character.Name);

        RestartServer();
        character.SendChangeStatus(ChangeDataType.ChangeDescription, "Lamplighter", 0);
        StepUntilThere(() => character.Description == "Lamplighter" ? character : null);
        // The broken line, and perhaps an attempt that came too early, may be complained about.
        Errors.RemoveAll(error => error.Contains("HandleSocketError") || error.Contains("Connect fail"));
    }

    /// <summary>Ends the server without a word to anyone; another takes its place.</summary>
    private void RestartServer()
    {
        var port = GData.Instance.GetRequiredService<ServerOption>().PathSettingData!.ServerLinks[0].Port;
        Scenes.FindComponent<OwnServer>()!.Object.Destroy();
        _secondServer = PracticeServerHost.Start(new()
        {
            SettingPath = SampleData.Tables,
            DataFolder = Path.Combine(AppFolders.Data, "PracticeServer"),
            Port = port,
        });
    }

    public override void Dispose()
    {
        base.Dispose();
        _secondServer?.Dispose();
    }

    private static void Click(Func<SceneObject?> window, string button)
    {
        StepUntilThere(() => window()?.Find(button)?.Get<Button>() is { CanReact: true } found ? found : null).Click();
        Step();
    }
}

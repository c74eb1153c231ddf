/*
 * Plays the title screen the way a player would: presses its buttons, types into its fields, and
 * then checks the stored login, the character and the network. A test begins with Open, which also
 * answers the agreement, and then drives the screen and its alerts through Player. Logins run on
 * while the game steps, so results are waited for before they are checked. Where the practice
 * server is stopped, its place among the steps decides which login fails and which one gets
 * through.
 */
using Assets.Modules.Lead;
using GameCore.CharactersGameCore;
using GameCore.LeadGameCore;
using Vyr.Engine;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.SignIn;

public sealed class LogoScreenTests : FlowTest
{
    private readonly SceneObject _canvas;

    public LogoScreenTests() => _canvas = new SceneObject("Canvas").Add<Canvas>().Object;

    [Fact]
    public void AGuestArrivesAndIsAskedForAName()
    {
        var screen = Open();
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.Press<AlertSelectLoginApi>("GuestLoginButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        // The name area and the end of loading are both awaited, because the following lines read
        // and type into that area.
        Player.WaitFor(() => Find("EditNameAreaTwnA").IsActiveInScene && Get<Vyr.Runtime.LoadingCanvas>().IsLoadComplete);
        Assert.Equal("2 to 12 letters, no spaces", Find("CharaNameField").Get<InputField>()!.Placeholder);
        Assert.Equal(ThirdPartySignInPlatform.Guest, LoginInfo.GetFireBaseLoginInfo()!.SignInPlatform);

        // One letter is below the minimum of 2, so the name must be turned down before it reaches
        // the character.
        Player.Type<LogoScreen>("CharaNameField", "A");
        Player.Press(Key.Enter);
        Assert.Equal("That name is too short.", Player.Read<AlertMessage>("Message"));
        // The message is closed by the same key that sent the name. Typing goes on only after the
        // message is gone and the field has the caret back.
        Player.Press(Key.Enter);
        Player.AwaitGone<AlertMessage>();
        Player.WaitFor(() => Find("CharaNameField").Get<InputField>()!.IsWriting);
        Assert.Empty(Character.Name);
        // The spaces at both ends are not part of the name: " Annabel " has to arrive as
        // "Annabel", which keeps the rule of 2 to 12 letters.
        Player.Type<LogoScreen>("CharaNameField", " Annabel ");
        // The connection is lost before the name is confirmed. After the restart nothing is
        // pressed again, so the name must get through by itself once the client has reconnected.
        StopServer();
        Player.WaitFor(() => !Network.Connected);
        Player.Press<LogoScreen>("EditNameBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        RestartServer();
        Player.WaitFor(() => Character.Name == "Annabel");
        Assert.True(screen.Alive());
    }

    [Fact]
    public void AGuestWhoCantBeKeptHearsItBeforeTheFirstLogin()
    {
        // A folder stands where the file should go.
        Preferences.Open(Directory.CreateDirectory(Path.Combine(Home, "taken")).FullName);
        Open();
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.Press<AlertSelectLoginApi>("GuestLoginButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        // Two prompts of the same type follow each other, so the second is recognised by the
        // caption of its button. It has to come before any connection is made, which the next
        // check proves.
        Assert.StartsWith("Nothing can be kept", Player.Read(Player.Await<AlertYesNo>(prompt => Player.Read(prompt, "OKClickBtn") == "Play all the same"), "Message"));
        Assert.False(Network.Connected);
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Character.LoginDataReady);
        Preferences.Close();
        Forgive("The preferences can't be written");
    }

    [Fact]
    public void AFailedLoginLeadsBackToTheFrontPage()
    {
        var screen = Open();
        StopServer();
        Player.Type<LogoScreen>("AccountInputField", "ann");
        Player.Press<LogoScreen>("AccountInputLoginButton");
        // A second login while the one for "ann" is under way is refused with false. The check of
        // the account name at the end shows that "ben" has not taken its place.
        Assert.False(screen.OnClickLoginDo("ben", ThirdPartySignInPlatform.Direct, 0));
        Assert.StartsWith("The server cannot be reached.", Player.ReadMessage());
        Player.WaitFor(() => Find("AccountInputLoginButton").Get<Button>()!.CanReact);
        Assert.True(Find("TitleArea").IsActiveInScene);
        RestartServer();
        // The first button goes on with the name, too.
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.WaitFor(() => Character.LoginDataReady);
        Assert.Equal("ann", Character.AccountName);
    }

    [Fact]
    public void AnAccountMovesToAnotherDevice()
    {
        var screen = Open();
        screen.OnClickLoginDo("ann", ThirdPartySignInPlatform.Direct, 0);
        Player.WaitFor(() => Character.LoginDataReady);
        // The id is kept because it must be the same character at the end, not merely one of the
        // same name.
        var ann = Character.Id;
        Network.SendProtocol(new C2M_SetUpLead { Password = "Lamp1234" });
        Player.WaitFor(() => !Get<LeadManager>().NotSetUpLead);
        var code = Get<LeadManager>().LeadCode;
        // From here the game plays the other device: the session is closed, the screen destroyed
        // and the stored login cleared, so only the code and its password can lead back to "ann".
        Get<Vyr.Runtime.LoadingCanvas>().LeavingForTitle.Raise();
        Network.Close();
        screen.Object.Destroy();
        LoginInfo.ClearFireBaseLoginInfo();

        Open();
        Player.Press<LogoScreen>("LeadBtn");
        // The code is typed in small letters, so its case must not matter.
        Player.Type<LogoScreen>("LeadCodeInput", code.ToLowerInvariant());
        Player.Type<LogoScreen>("LeadPasswordInput", "Lamp1234");
        Player.Press<LogoScreen>("LeadOKBtn");
        Assert.Empty(Find("LeadPasswordInput").Get<InputField>()!.Text);
        // Whoever closes the game now comes back to the account.
        Player.Await<AlertMessage>();
        Assert.Equal("ann", LoginInfo.GetFireBaseLoginInfo()!.AccountName);

        // So does whoever plays on after a login that failed.
        Character.Load(new CharacterData());
        // The server goes while the first message is still open. Reading that one leads on to the
        // login, which then fails with the second message.
        StopServer();
        Player.ReadMessage();
        Assert.StartsWith("The server cannot be reached.", Player.ReadMessage());
        RestartServer();
        Player.Press<LogoScreen>("ApiLoginButton");
        Player.WaitFor(() => Character.Id == ann);
    }

    [Fact]
    public void TheGuestOfThisDeviceIsFoundAgainBesideAnAccountThatCameByACode()
    {
        // Both accounts are guests, so the platform can't tell them apart. "found" is the stored
        // login, and "own" is known only by the GuestId of this device.
        Preferences.Set("GuestId", "own");
        LoginInfo.SetFireBaseLoginInfo(new() { AccountName = "found", SignInPlatform = ThirdPartySignInPlatform.Guest });
        Open();
        Player.Press<LogoScreen>("SwitchAccountButton");
        Player.Press<AlertSelectLoginApi>("GuestLoginButton");
        Assert.StartsWith("Go back to the guest's game of this device?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => LoginInfo.GetFireBaseLoginInfo()!.AccountName == "own" && Character.LoginDataReady);
    }

    [Fact]
    public void WhoeverComesInLastIsKeptThoughAnotherWindowHasStoredSomebodyElse()
    {
        var file = Path.Combine(Home, "preferences.json");
        Preferences.Open(file);
        var info = new LoginInfo { AccountName = "ann" };
        Assert.True(LoginInfo.SetFireBaseLoginInfo(info));
        File.WriteAllText(file, File.ReadAllText(file).Replace("ann", "ben"));
        // The same login is stored again although it hasn't changed for this window. If the write
        // were skipped as needless, "ben" would stay in the file.
        Assert.True(LoginInfo.SetFireBaseLoginInfo(info));
        Assert.Contains("ann", File.ReadAllText(file));
    }

    /// <summary>
    /// The agreement is closed only while nothing is stored under its key, so a test can open the
    /// screen a second time without waiting for a prompt that doesn't come.
    /// </summary>
    private LogoScreen Open()
    {
        var screen = Layouts.Open<LogoScreen>("GUI/Title/LogoScreen", _canvas);
        if (Preferences.GetText(AlertAgreement.PrefsKey).Length == 0)
            Player.Press<AlertAgreement>("CloseButton");
        return screen;
    }

    private SceneObject Find(string name) => _canvas.Find(name)!;
}

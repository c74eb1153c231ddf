using Assets.Modules.Lead;
using GameCore.CharactersGameCore;
using GameCore.LeadGameCore;
using Vyr.Engine;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.SignIn;

public sealed class LogoScreenTests : SignInTest
{
    private readonly SceneObject _canvas;

    public LogoScreenTests() => _canvas = new SceneObject("Canvas").Add<Canvas>().Object;

    [Fact]
    public void AGuestArrivesAndIsAskedForAName()
    {
        var screen = Open();
        Assert.NotNull(_canvas.GetBelow<AlertAgreement>());
        Click("CloseButton");

        Click("ApiLoginButton");
        Click("GuestLoginButton");
        _canvas.GetBelow<AlertYesNo>()!.OnClickOK();
        StepUntil(() => Find("EditNameAreaTwnA").IsActiveInScene && Get<Vyr.Runtime.LoadingCanvas>().IsLoadComplete);
        Assert.Equal("2 to 12 characters", Find("CharaNameField").Get<InputField>()!.Placeholder);
        Assert.Equal(ThirdPartySignInPlatform.Guest, LoginInfo.GetFireBaseLoginInfo()!.SignInPlatform);

        Type("CharaNameField", "A");
        Click("EditNameBtn");
        Assert.Empty(Character.Name);
        Type("CharaNameField", " Annabel ");
        StopServer();
        StepUntil(() => !Network.Connected);
        Click("EditNameBtn");
        _canvas.GetBelow<AlertYesNo>()!.OnClickOK();
        RestartServer();
        StepUntil(() => Character.Name == "Annabel");
        Assert.True(screen.Alive());
    }

    [Fact]
    public void AFailedLoginLeadsBackToTheFrontPage()
    {
        var screen = Open();
        StopServer();
        Type("AccountInputField", "ann");
        Click("AccountInputLoginButton");
        Assert.False(screen.OnClickLoginDo("ben", ThirdPartySignInPlatform.Direct, 0));
        StepUntil(() => Find("AccountInputLoginButton").Get<Button>()!.CanReact);
        Assert.True(Find("TitleArea").IsActiveInScene);
        RestartServer();
        Click("AccountInputLoginButton");
        StepUntil(() => Character.LoginDataReady);
    }

    [Fact]
    public void AnAccountMovesToAnotherDevice()
    {
        var screen = Open();
        screen.OnClickLoginDo("ann", ThirdPartySignInPlatform.Direct, 0);
        StepUntil(() => Character.LoginDataReady);
        var ann = Character.Id;
        Network.SendProtocol(new C2M_SetUpLead { Password = "Lamp1234" });
        StepUntil(() => !Get<LeadManager>().NotSetUpLead);
        var code = Get<LeadManager>().LeadCode;
        Network.Close();
        screen.Object.Destroy();
        LoginInfo.ClearFireBaseLoginInfo();

        Open();
        Click("LeadBtn");
        Type("LeadCodeInput", code);
        Type("LeadPasswordInput", "Lamp1234");
        Click("LeadOKBtn");
        Assert.Empty(Find("LeadPasswordInput").Get<InputField>()!.Text);
        StepUntil(() => Scenes.Current.FindRoot("AlertMessage(Clone)") != null);
        Character.Load(new CharacterData());
        Scenes.Current.FindRoot("AlertMessage(Clone)")!.GetBelow<Button>()!.Click();
        StepUntil(() => Character.Id == ann);
        Assert.Equal("ann", LoginInfo.GetFireBaseLoginInfo()!.AccountName);
    }

    private LogoScreen Open()
    {
        var screen = Layouts.Open<LogoScreen>("GUI/Title/LogoScreen", _canvas);
        Step(2);
        return screen;
    }

    private SceneObject Find(string name) => _canvas.Find(name)!;

    private void Click(string name)
    {
        Find(name).Get<Button>()!.Click();
        Step(2);
    }

    private void Type(string name, string text) => Find(name).Get<InputField>()!.Text = text;
}

/*
 * Drives the windows for gift codes and for the account's transfer code as a player would, by
 * buttons and input fields. The constructor logs in, loads the main scene and opens the option
 * window, from which both tests start. Choose opens a window from there, Write fills a field, and
 * Answer presses a button and returns the message that appears.
 */
using Assets.Modules.Lead;
using Assets.Modules.Mails;
using Client.Tests.SignIn;
using GameCore;
using Norv.Services;
using SettingSpace;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Settings;

/// <summary>The windows about the account, on the main screen of a player whose server answers.</summary>
public sealed class AccountOptionTests : SignInTest
{
    public AccountOptionTests()
    {
        // The services of the scene are set up before the scene itself is loaded.
        GData.Instance.ConfigureSceneServices(services => services.AddSoundManagerToScene());
        Assert.True(LogIn("ann"));
        Character.TStep = 10;
        Layouts.LoadScene("Scenes/VyrMain");
        // Gives the scene sixty frames to settle before the option window opens over it.
        Step(60);
        OptionWnd.Open();
    }

    [Fact]
    public void AGiftCodeBringsAMailOnce()
    {
        Choose<ExchangeWnd>("ExchangeBtn");
        var mails = Get<MailManager>();
        var before = mails.GetAll().Count();
        // The field is still empty here, which has a message of its own. The same code is then
        // sent twice: the first time brings a mail, the second time another message and no mail.
        Assert.Equal(Settings.GetString(2536), Answer<ExchangeWnd>("SendBtn"));
        Write<ExchangeWnd>("CardNoText", "welcome");
        Assert.Equal(Settings.GetString(2534), Answer<ExchangeWnd>("SendBtn"));
        Assert.Equal(before + 1, mails.GetAll().Count());
        Assert.Equal(Settings.GetString(2537), Answer<ExchangeWnd>("SendBtn"));

        // Going back has to close the gift window and bring the option window back.
        TopStatusBar.Instance!.PlayReturnAction();
        Assert.NotNull(Scenes.FindComponent<OptionWnd>());
        Assert.Null(Scenes.FindComponent<ExchangeWnd>());
    }

    [Fact]
    public void AGoodPasswordTypedTwiceGivesACode()
    {
        Choose<LeadSettingWnd>("LeadBtn");
        // Each row is one attempt with its expected message: two different entries, three letters
        // only, a space inside, and at last a good password typed twice. The good one comes last
        // because the checks below need its code.
        foreach (var (password, again, message) in (ReadOnlySpan<(string, string, uint)>)
            [("lamp1", "lamp2", 999), ("abc", "abc", 918), ("a lamp", "a lamp", 919), ("lamp1", "lamp1", 916)])
        {
            Write<LeadSettingWnd>("PasswordInput", password);
            Write<LeadSettingWnd>("CheckPasswordInput", again);
            Assert.Equal(Settings.GetString(message), Answer<LeadSettingWnd>("SendBtn"));
        }

        var window = Scenes.FindComponent<LeadSettingWnd>()!.Object;
        Assert.NotEmpty(Get<LeadManager>().LeadCode);
        Assert.Equal(Get<LeadManager>().LeadCode, window.Find("LeadCode")!.Get<Text>()!.Content);
        window.Find("CopyBtn")!.Get<Button>()!.Click();
        Assert.Equal(Get<LeadManager>().LeadCode, Clipboard.Text);
        // The password must not stay in its field after it was accepted.
        Assert.Equal("", window.Find("PasswordInput")!.Get<InputField>()!.Text);
    }

    private static void Choose<T>(string button)
        where T : Component
    {
        Scenes.FindComponent<OptionWnd>()!.Object.Find(button)!.Get<Button>()!.Click();
        // The window may take some frames to appear, and Write and Answer need it to be there.
        StepUntil(() => Scenes.FindComponent<T>() != null);
    }

    private static void Write<T>(string field, string text)
        where T : Component => Scenes.FindComponent<T>()!.Object.Find(field)!.Get<InputField>()!.Text = text;

    /// <summary>Presses the button and tells which message comes.</summary>
    private static string Answer<T>(string button)
        where T : Component
    {
        var pressed = Scenes.FindComponent<T>()!.Object.Find(button)!.Get<Button>()!;
        pressed.Click();
        StepUntil(() => Scenes.FindComponent<AlertMessage>() != null);
        var alert = Scenes.FindComponent<AlertMessage>()!.Object;
        var text = alert.Find("Message")!.Get<Text>()!.Content;
        // Removes the message, or the next call would find this old one at once and return its
        // text.
        alert.Destroy();
        return text;
    }
}

using Assets.Modules.Lead;
using Assets.Modules.Mails;
using Client.Tests.SignIn;
using GameCore;
using SettingSpace;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;

namespace Client.Tests.Options;

public sealed class AccountOptionTests : SignedInScreenTest
{
    [Fact]
    public void AGiftCodeBringsAMailOnce()
    {
        Choose<ExchangeWnd>("ExchangeBtn");
        var mails = Get<MailManager>();
        var before = mails.GetAll().Count();
        Assert.Equal(Settings.GetString(2536), Send<ExchangeWnd>());
        Write<ExchangeWnd>("CardNoText", "welcome");
        Assert.Equal(Settings.GetString(2534), Send<ExchangeWnd>());
        Assert.Equal(before + 1, mails.GetAll().Count());
        Assert.Equal(Settings.GetString(2537), Send<ExchangeWnd>());

        TopStatusBar.Instance!.PlayReturnAction();
        Assert.NotNull(Scenes.FindComponent<OptionWnd>());
        Assert.Null(Scenes.FindComponent<ExchangeWnd>());
    }

    [Fact]
    public void AGoodPasswordTypedTwiceGivesACode()
    {
        Choose<LeadSettingWnd>("LeadBtn");
        foreach (var (password, again, message) in (ReadOnlySpan<(string, string, uint)>)
            [("lamp1", "lamp2", 999), ("abc", "abc", 918), ("a lamp", "a lamp", 919), ("lamp1", "lamp1", 916)])
        {
            Write<LeadSettingWnd>("PasswordInput", password);
            Write<LeadSettingWnd>("CheckPasswordInput", again);
            Assert.Equal(Settings.GetString(message), Send<LeadSettingWnd>());
        }

        var code = Get<LeadManager>().LeadCode;
        Assert.NotEmpty(code);
        Assert.Equal(code, Read<LeadSettingWnd>("LeadCode"));
        Click<LeadSettingWnd>("CopyBtn");
        Assert.Equal(code, Clipboard.Text);
        Assert.Equal("", Window<LeadSettingWnd>().Object.Find("PasswordInput")!.Get<InputField>()!.Text);
    }

    [Fact]
    public void TheDailyRewardsCanBeSeenAgain()
    {
        Choose<ContinueLoginWnd>("LoginRewardBtn");
        Click<ContinueLoginWnd>("BlockBtn");
        Assert.NotNull(Scenes.FindComponent<OptionWnd>());
        Assert.Null(Scenes.FindComponent<ContinueLoginWnd>());
    }

    private static void Choose<T>(string button)
        where T : Component
    {
        OptionWnd.Open();
        Click<OptionWnd>(button);
        Await<T>();
    }

    private static string Send<T>()
        where T : Component
    {
        Click<T>("SendBtn");
        return ReadMessage();
    }
}

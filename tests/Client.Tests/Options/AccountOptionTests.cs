/*
 * Plays the pages behind the option window's buttons: gift codes, help, the lead password and the
 * login rewards. A test begins with Choose, which opens the option window and waits for the wanted
 * page, then acts through Player and compares what the page shows with the game's own state. Pages
 * with a send button go through Send, which hands back the message that answers the press.
 */
using Assets.Modules.Lead;
using Assets.Modules.Mails;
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
        // The code field has the focus as soon as the page opens, so a player can type without a
        // click.
        Assert.NotNull(InputField.Current);
        // Nothing has been typed yet: an empty code gets the same answer as the unknown "practise"
        // below.
        Assert.Equal(Settings.GetString(2536), Send<ExchangeWnd>());
        Player.Type<ExchangeWnd>("CardNoText", "welcome");
        Assert.Equal(Settings.GetString(2534), Send<ExchangeWnd>());
        Assert.Equal(before + 1, mails.GetAll().Count());

        // The next code takes the place of the last one, also for who clicks into the field first.
        Player.Press<ExchangeWnd>("CardNoText");
        // Typed into the focused field without clearing it first. Were it added to the old text,
        // "welcomewelcome" would be answered as unknown (2536) and not as used up (2537).
        InputFeed.Type("welcome");
        Assert.Equal(Settings.GetString(2537), Send<ExchangeWnd>());
        Player.Type<ExchangeWnd>("CardNoText", "practise");
        Assert.Equal(Settings.GetString(2536), Send<ExchangeWnd>());
        // After a refused code the focus returns by itself, though perhaps some frames later,
        // hence the wait.
        Player.WaitFor(() => InputField.Current != null);
        InputFeed.Type("practice");
        Assert.Equal(Settings.GetString(2534), Send<ExchangeWnd>());

        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Await<OptionWnd>();
        Assert.Null(Scenes.FindComponent<ExchangeWnd>());
    }

    [Fact]
    public void TheHelpPageShowsInItsWindow()
    {
        Choose<HelpWnd>("HelpBtn");
        // The help text may arrive after its window, so the test waits for one known line before
        // it checks that the hint is gone.
        Player.WaitFor(() => Player.Await<HelpWnd>().Object.GetAllBelow<Text>().Exists(text => text.Content == "A battle is too hard"));
        Assert.False(Player.Sees<HelpWnd>("HintText"));
    }

    [Fact]
    public void AGoodPasswordTypedTwiceGivesACode()
    {
        Choose<LeadSettingWnd>("LeadBtn");
        Player.Type<LeadSettingWnd>("PasswordInput", "lamp");
        Player.Press(Key.Tab);
        Assert.Equal("CheckPasswordInput", InputField.Current?.Object.Name);
        // The accepted pair has to come last, since the code read below is the one it brings.
        // Before it come two entries that differ, one of three letters and one with a space, and
        // each has a message of its own.
        foreach (var (password, again, message) in (ReadOnlySpan<(string, string, uint)>)
            [("lamp1", "lamp2", 999), ("abc", "abc", 918), ("a lamp", "a lamp", 919), ("lamp1", "lamp1", 916)])
        {
            Player.Type<LeadSettingWnd>("PasswordInput", password);
            Player.Type<LeadSettingWnd>("CheckPasswordInput", again);
            Assert.Equal(Settings.GetString(message), Send<LeadSettingWnd>());
        }

        var code = Get<LeadManager>().LeadCode;
        Assert.NotEmpty(code);
        Assert.Equal(code, Player.Read<LeadSettingWnd>("LeadCode"));
        Player.Press<LeadSettingWnd>("CopyBtn");
        Assert.Equal(code, Clipboard.Text);
        Assert.Equal("", Player.Await<LeadSettingWnd>().Object.Find("PasswordInput")!.Get<InputField>()!.Text);
    }

    [Fact]
    public void TheDailyRewardsCanBeSeenAgain()
    {
        // The second round has begun.
        Character.ContinueLoginCount = 8;
        Choose<ContinueLoginWnd>("LoginRewardBtn");
        Assert.Equal("Day 7", Player.Read<ContinueLoginWnd>("Day7/ContinueDay"));
        // The count of 8 is one day into the second round of seven, so Day1 is marked as received
        // and Day2 is not yet.
        Assert.Equal((true, false), (Player.Sees<ContinueLoginWnd>("Day1/GetArea"), Player.Sees<ContinueLoginWnd>("Day2/GetArea")));
        // A tip leaves its day to be seen.
        Assert.Equal((true, false), (TipIsOnRightOf("Day6"), TipIsOnRightOf("Day2")));
        // Two quick presses must still end at the option window, with the rewards gone.
        Player.PressTwice<ContinueLoginWnd>("BackBtn");
        Player.Await<OptionWnd>();
        Assert.Null(Scenes.FindComponent<ContinueLoginWnd>());
    }

    /// <summary>
    /// The position is read while the icon is held, because the tip goes away on release. Waiting
    /// for that keeps the next call from finding the old tip.
    /// </summary>
    private static bool TipIsOnRightOf(string day)
    {
        var isRight = false;
        Player.Hold(Spot.In<ContinueLoginWnd>($"{day}/Icon"), 1, () => isRight = Player.Await<BaseTipObj>().Object.Find("TipArea")!.Box!.AnchoredPosition.X > 0);
        Player.AwaitGone<BaseTipObj>();
        return isRight;
    }

    private static void Choose<T>(string button)
        where T : Component
    {
        OptionWnd.Open();
        Player.Press<OptionWnd>(button);
        Player.Await<T>();
    }

    private static string Send<T>()
        where T : Component
    {
        Player.Press<T>("SendBtn");
        return Player.ReadMessage();
    }
}

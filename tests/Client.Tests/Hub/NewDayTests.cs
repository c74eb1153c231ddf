/*
 * Lets the day change under an open window and checks what the player's next step does. A test
 * first opens its window, then hands over to one of two helpers, which set the client's server
 * time to one day after the login. GoOnBy expects the press to bring up the new-day message and
 * nothing else; GoOnUntold expects a press on the middle of the screen to bring up no message. The
 * order matters: whatever is pressed after the clock has moved may already meet the message.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Mails;
using ChatSpace;
using DrawCardSpace;
using GameCore;
using GameCore.MapGameCore;
using MapSpace;
using PvpSpace;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Social;
using Vyr.Ui;
using Vyr.World;

namespace Client.Tests.Hub;

/// <summary>A window has been open since yesterday. Whoever goes on in it hears of the new day first, and nothing is claimed or paid.</summary>
public sealed class NewDayTests : SignedInScreenTest
{
    private const uint NewDayString = 410;

    [Theory]
    [InlineData(3, "OtherQuestScroller/ClaimButton")]
    [InlineData(1, "DailyGetAllBtn")]
    public void QuestsAreNotClaimed(int tab, string button)
    {
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.PressTab(Player.Await<QuestWnd>().Object, tab);
        // The press goes in as an action because GoOnBy must move the clock before it runs.
        GoOnBy(() => Player.Press<QuestWnd>(button));
    }

    [Fact]
    public void NobodyIsSummoned()
    {
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        // The pattern fails both while there is no window and while its AnimationLock is on, so
        // the presses below wait for the opening to end.
        Player.WaitFor(() => DrawCardWnd.Instance is { AnimationLock: false });
        Player.Press(Player.All<DrawCardGroupObj>()[1]);
        Player.Press<DrawCardWnd>("SpOneDrawBtn");
        // Even a double press on the confirmation may not cost points, which GoOnBy compares.
        GoOnBy(() => Player.PressTwice<DrawCheckAlert>("OKBtn"));
    }

    [Fact]
    public void TheSummoningStaysClosed()
    {
        // Here the clock moves before the window is there, so the opening itself is refused.
        GoOnBy(() => Player.Press<TopStatusBar>("ToDrawCardBtn"));
        Assert.Null(DrawCardWnd.Instance);
    }

    [Fact]
    public void NoTicketIsSold()
    {
        // The right page opens only to players far enough in the story, so the flag is raised
        // first.
        ComeBackWith(record => record.Character.MainTalkFlag = 105);
        Player.Press<TopStatusBar>("ToRightPageBtn");
        Player.Press<ScrectAreaWnd>("MonsterPVPBtn");
        GoOnBy(() => Player.Press<PvpWnd>("AddTicketBtn"));
    }

    [Fact]
    public void NoAttemptIsMissed()
    {
        const uint Queen = 200102;
        uint[] won = [200101, Queen];
        ComeBackWith(record =>
        {
            (record.Character.Level, record.Character.MainTalkFlag) = (20, 108);
            record.Stages = [.. won.Select(id => new StageData { CharacterId = record.Character.Id, StageId = id, Rate = 4, ClearCnt = 3 })];
        });
        GetWayWnd.Open(Settings.Items.Find(10003));
        // The cell is found by its stage id, so its place in the list doesn't matter.
        GoOnBy(() => Player.Press(Player.Await<StageObj>(cell => cell.m_StageSetting?.Id == Queen), "Block"));
    }

    /// <summary>The day is paid all the same. The line has dropped over night, and is restored by the first press.</summary>
    [Fact]
    public void NobodyIsInterruptedInTheChat()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        Player.Type<ChatWorldPage>("InputChat", "Has anybody seen my boot?");
        // Counted before the line is cut, so that a higher number later proves that the new login
        // has brought mail.
        var letters = Get<MailManager>().GetAll().Count();
        ServerAhead = TimeSpan.FromDays(1);
        Network.Close();
        GoOnUntold();
        Player.WaitFor(() => Get<MailManager>().GetAll().Count() > letters);
        // Only the login that follows shows what the day has brought.
        Assert.False(Get<Character>().FirstLoginToday);
        // The message was held back, not dropped: with the chat closed, the next press on the bar
        // brings it.
        Player.Press<ChatWnd>("CloseBtn");
        Player.Press<TopStatusBar>("ToDrawCardBtn");
        Assert.Equal(Settings.GetString(NewDayString), Player.ReadMessage());
    }

    [Fact]
    public void NothingUnsavedIsLost()
    {
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.PressTab(Spot.In<AccountDetailWnd>("TabBox"), 2);
        Player.Type<AccountDetailWnd>("EditDesc", "Looks for a boot");
        GoOnUntold();

        // Whoever turns the page is told in any case, and still asked.
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Assert.Equal(Settings.GetString(NewDayString), Player.ReadMessage());
        // Cancelling means staying, so the window must still be there with the typed words in it.
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal("Looks for a boot", Player.Read<AccountDetailWnd>("EditDesc"));
    }

    private static void GoOnUntold()
    {
        Get<ServerTimeManager>().ServerTime = Get<Character>().LoginTime.AddDays(1);
        Player.Press(Spot.At(0, 0));
        // A second's wait catches a message that comes late.
        Player.Pass(1);
        Assert.False(Player.Sees<AlertMessage>());
    }

    private static void GoOnBy(Action press)
    {
        // Taken before the press, to compare with the points left afterwards. The extra second
        // after the message gives a late payment or reward list the time to show itself.
        var before = Get<CoinManager>().TotalHavePoint;
        Get<ServerTimeManager>().ServerTime = Get<Character>().LoginTime.AddDays(1);
        press();
        Player.Await<AlertMessage>();
        Player.Pass(1);
        Assert.Equal((Settings.GetString(NewDayString), before, false),
            (Player.Read<AlertMessage>("Message"), Get<CoinManager>().TotalHavePoint, Player.Sees<AlertRewardList>()));
    }
}

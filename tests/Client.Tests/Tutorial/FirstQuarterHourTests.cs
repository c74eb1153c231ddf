/*
 * Plays the opening and the main tutorial as the player "ann", once to the end and once by
 * declining to be shown around. The constructor listens to the engine's log, signs in and skips
 * the opening, so each test starts at the guide's question. A log line saying that something goes
 * on without an answer is added to Errors.
 */
using Assets.Modules.Mails;
using Assets.Modules.Maps;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Tutorial;
using Vyr.Ui;
using static Client.Tests.Tutorial.Pupil;

namespace Client.Tests.Tutorial;

/// <summary>A new player, from the opening on.</summary>
public sealed class FirstQuarterHourTests : FlowTest
{
    public FirstQuarterHourTests()
    {
        EngineLog.Written += NoticeImpatience;
        ComeIn();
        FirstQuarterHour.SkipTheOpening();
    }

    /// <param name="quits">The player leaves the game in the middle of each group, and begins it anew.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWholeTutorialLeadsToTheOpenSea(bool quits)
    {
        // The lessons end their turns all the same.
        var options = Get<PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.AutoTurnEnd) = (true, false);
        // The callback runs just after a group's first step was pressed. A player who quits there
        // has not finished the group, so the same step must come again: 101 is pressed, the game
        // restarted, 101 pressed once more, and only then does Play go on to 108.
        FirstQuarterHour.Play(first =>
        {
            if (!quits)
                return;
            ComeBack();
            Follow(first, first);
        });
        Assert.False(Player.Sees<TopStatusBar>("MailAlert"));

        ComeBack();
        Player.Pass(3);
        Assert.Null(TutorialWnd.Instance);
        Assert.False(Character.NeedTutorial);
        Assert.True(Get<MapManager>().StageIsPass([100101, 100102]));
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => !mail.IsGet);
    }

    [Fact]
    public void WhoSkipsItHasTheMapAtOnceAndIsNeverTaught()
    {
        Player.PressTwice<AlertYesNo>("CancelClickBtn");
        Player.Await<ContinueLoginWnd>();
        Player.PressUntil(FirstQuarterHour.Greetings, () => Player.CanPress<TopStatusBar>("MailBtn"));
        Assert.False(Character.NeedTutorial);
        Assert.False(Get<MapManager>().StageIsPass(100101));

        ComeBack();
        Player.PressUntil(FirstQuarterHour.Greetings, () => Player.CanPress<TopStatusBar>("ToQuestBtn"));
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.Await<Vyr.Quests.QuestWnd>();
        // The quest window has a side tutorial of its own, so it gets two seconds to appear before
        // its absence counts.
        Player.Pass(2);
        Assert.Null(TutorialWnd.Instance);
    }

    protected override void Release()
    {
        // Written belongs to the type, not to this test, so a handler left on it would go on
        // filling the Errors of a finished test.
        EngineLog.Written -= NoticeImpatience;
        base.Release();
    }

    private static void ComeIn()
    {
        Assert.True(LogIn("ann"));
        Routine.StartFree(Get<LoadingCanvas>().LoadScene(MainScreen.SceneName));
    }

    private static void ComeBack()
    {
        Network.Close();
        Scenes.Load("Elsewhere", () => { });
        ComeIn();
    }

    private void NoticeImpatience(Norv.Loggers.LogLevel level, string text)
    {
        if (text.Contains("goes on without an answer"))
            Errors.Add(text);
    }
}

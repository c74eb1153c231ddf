using Assets.Modules.Heros;
using Assets.Modules.Mails;
using Assets.Modules.Maps;
using Assets.Modules.Monsters;
using BattleSpace;
using DrawCardSpace;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Startup;
using Vyr.Tutorial;
using Vyr.Ui;
using static Client.Tests.Tutorial.Pupil;

namespace Client.Tests.Tutorial;

/// <summary>A new player, from the opening on.</summary>
public sealed class FirstQuarterHourTests : FlowTest
{
    private const uint Crow = 30006;

    public FirstQuarterHourTests()
    {
        EngineLog.Written += NoticeImpatience;
        ComeIn();
        Player.Press<OpeningMainAniAll>("SkipBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<OpeningMainAniAll>();
    }

    private static uint[] Heroes => [.. Get<HeroManager>().GetAll().Select(hero => hero.SettingId).Order()];

    /// <param name="quits">The player leaves the game in the middle of each group, and begins it anew.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWholeTutorialLeadsToTheOpenSea(bool quits)
    {
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Begin(101);
        Follow(108, 138);

        Begin(201);
        Follow(202, 228);
        Win();

        Begin(301);
        Follow(302, 317);
        Player.WaitFor(() => Shown == 319);
        Player.Pass(1);
        EndTurn();
        Follow(321, 330);
        Win();

        Begin(401);
        Follow(402, 413);
        SummonTwiceAndKeep();
        Follow(415, 415);
        Player.Press<TopStatusBar>("ReturnBtn");
        Follow(417, 421);

        Begin(500);
        Follow(501, 525);
        Launch();
        Win();

        Begin(601);
        Follow(602, 621);
        Player.WaitFor(() => Shown == 701);
        Launch();
        Follow(702, 703);
        Win();

        Begin(801);
        Assert.Contains(Get<MonsterManager>().GetAll(), monster => monster.SettingId == Crow);
        Follow(802, 824);

        // Impatient taps on the clock must not lose the guide.
        Player.Await<ContinueLoginWnd>();
        Player.PressInVain(Spot.At(0, 0));
        Follow(901, 901);
        CloseGreetings(until: () => Shown == 991);

        Begin(991);
        Follow(1001, 1006);
        Player.Press<AlertRewardList>("OKClickBtn");
        Follow(1007, 1008);
        Player.AwaitGone<TutorialWnd>();
        Assert.False(Player.Sees<TopStatusBar>("MailAlert"));

        ComeBack();
        Player.Pass(3);
        Assert.Null(TutorialWnd.Instance);
        Assert.False(Character.NeedTutorial);
        Assert.True(Get<MapManager>().StageIsPass([100101, 100102]));
        Assert.DoesNotContain(Get<MailManager>().GetAll(), mail => !mail.IsGet);

        void Begin(uint first)
        {
            Follow(first, first);
            if (!quits)
                return;
            ComeBack();
            Follow(first, first);
        }
    }

    [Fact]
    public void WhoSkipsItHasTheMapAtOnceAndIsNeverTaught()
    {
        Player.PressTwice<AlertYesNo>("CancelClickBtn");
        Player.Await<ContinueLoginWnd>();
        CloseGreetings(until: () => Player.CanPress<TopStatusBar>("MailBtn"));
        Assert.False(Character.NeedTutorial);
        Assert.False(Get<MapManager>().StageIsPass(100101));

        ComeBack();
        CloseGreetings(until: () => Player.CanPress<TopStatusBar>("ToQuestBtn"));
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.Await<Vyr.Quests.QuestWnd>();
        Player.Pass(2);
        Assert.Null(TutorialWnd.Instance);
    }

    protected override void Release()
    {
        EngineLog.Written -= NoticeImpatience;
        base.Release();
    }

    private static void ComeIn()
    {
        Assert.True(LogIn("ann"));
        Routine.StartFree(Get<Vyr.Runtime.LoadingCanvas>().LoadScene(MainScreen.SceneName));
    }

    private static void ComeBack()
    {
        Network.Close();
        Scenes.Load("Elsewhere", () => { });
        ComeIn();
    }

    private static void SummonTwiceAndKeep()
    {
        var before = Heroes;
        var first = SeeResult(null);
        Player.Press<DrawCardResult>("RerollBtn");
        uint[] proposed = [.. SeeResult(first).ResultHeroObjs.Select(cell => cell.ResultHero!.HeroId)];
        Assert.Equal(before, Heroes);
        Player.Press<DrawCardResult>("OkBtn");
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<DrawCardResult>();
        Assert.Equal(before.Union(proposed).Order(), Heroes);

        static DrawCardResult SeeResult(DrawCardResult? old)
        {
            Player.WaitFor(() => !old.Alive());
            Player.WaitFor(() => PressAny(Spot.In<DrawCardWnd>("SkipBtn"), Spot.In<DrawCardWnd>("NextPartBtn")) || Player.CanPress<DrawCardResult>("RerollBtn"));
            return Player.Await<DrawCardResult>();
        }
    }

    private static void Launch()
    {
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(2);
        Player.Press<BattleWnd>("LaunchBtn");
    }

    private static void EndTurn()
    {
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
    }

    /// <summary>Lessons lock the button for it, but the computer can still play the player's part.</summary>
    private static void Win()
    {
        var battle = Player.Await<BattleWnd>();
        Assert.False(Player.CanPress<BattleWnd>("AutoButton"));
        Player.Pass(1);
        battle.onClickAutoBtn();
        for (var seconds = 0; battle.Alive() && seconds < 600 && Player.Sees<BattleBase>(); seconds++)
            Player.Pass(1);
    }

    private static void CloseGreetings(Func<bool> until) => Player.WaitFor(() => PressAny(
        Spot.In<AlertRewardWnd>("ConfirmBtn"), Spot.In<ContinueLoginWnd>("BlockBtn"), Spot.In<ActivityLoginGiftWnd>("DefineBtn")) || until());

    private static bool PressAny(params Spot[] spots)
    {
        if (Array.Find(spots, Player.CanPress) is { } spot)
            Player.PressUntil(spot, () => !Player.CanPress(spot) || Pointer.WasReleased);
        return false;
    }

    private void NoticeImpatience(Norv.Loggers.LogLevel level, string text)
    {
        if (text.Contains("goes on without an answer"))
            Errors.Add(text);
    }
}

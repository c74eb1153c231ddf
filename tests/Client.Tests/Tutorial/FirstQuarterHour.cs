using Assets.Modules.Heros;
using Assets.Modules.Monsters;
using BattleSpace;
using Client.Tests.Battle.Window;
using DrawCardSpace;
using MapSpace;
using Norv.Services;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Startup;
using Vyr.Story;
using Vyr.Tutorial;
using Vyr.Ui;
using static Client.Tests.Tutorial.Pupil;

namespace Client.Tests.Tutorial;

/// <summary>The way through the opening and the main tutorial.</summary>
internal static class FirstQuarterHour
{
    private const uint Crow = 30006;

    /// <summary>It stays, unseen, until the battle is over.</summary>
    private const uint CatchingStep = 704;

    /// <summary>What puts away the rewards of a day's first login.</summary>
    public static Spot[] Greetings { get; } = [Spot.In<AlertRewardWnd>("ConfirmBtn"), Spot.In<ContinueLoginWnd>("BlockBtn"), Spot.In<ActivityLoginGiftWnd>("DefineBtn")];

    private static uint[] Heroes => [.. GData.Instance.GetRequiredService<HeroManager>().GetAll().Select(hero => hero.SettingId).Order()];

    public static void SkipTheOpening()
    {
        Player.Press<OpeningMainAniAll>("SkipBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<OpeningMainAniAll>();
    }

    /// <summary>From the question whether to be shown around to the last step.</summary>
    /// <param name="begun">Runs after the first step of each group, and gets its id.</param>
    public static void Play(Action<uint>? begun = null)
    {
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Shown == 101 && Player.Sees<BattleWnd>("LaunchBtn"));
        // What the talk covers doesn't look as if it could be pressed.
        Assert.Equal(ControlState.Disabled, Spot.In<BattleWnd>("LaunchBtn").Target!.Get<Button>()!.State);
        Begin(101);
        Follow(108, 137);
        Player.WaitFor(() => Shown == 138 && Player.All<SpriteView>().Any(figure => figure.Sprite?.Name.StartsWith("sp1") == true), "the cowering shape");
        Follow(138, 138);

        Begin(201);
        Follow(202, 228);
        Win();

        Begin(301);
        Follow(302, 318);
        Player.WaitFor(() => Shown == 319);
        Player.Pass(1);
        // Near enough for the enemy's last blow to end after the next turn has begun.
        Hand.Advance();
        Hand.AwaitHand();
        EndTurn();
        Follow(321, 330);
        Win();

        Player.WaitFor(() => MainScreen.Instance?.MapWnd?.MapScreen is { m_WalkAniState: MapScreen.WalkAniState.Walking }, "the walk to the summons");
        Assert.Equal(0u, Shown);
        Begin(402);
        Follow(407, 413);
        SummonTwiceAndKeep();
        Follow(415, 415);
        Player.Press<TopStatusBar>("ReturnBtn");
        // Who takes their time over the talk before the battle does not wear out the guide's patience.
        Player.ReadsTalks = true;
        Follow(420, 421);
        Player.Await<DialogWnd>();
        Player.Pass(12);
        Player.ReadsTalks = false;

        Begin(501);
        Follow(521, 525);
        Assert.NotEmpty(BattleWnd.Instance!.m_battleBase.PlayerBirthUnits);
        Follow(526, 526);
        Launch();
        Win();

        Begin(601);
        Follow(602, 621);
        Launch();
        Follow(702, 703);
        Win();

        Begin(802);
        Assert.Contains(GData.Instance.GetRequiredService<MonsterManager>().GetAll(), monster => monster.SettingId == Crow);
        Follow(810, 824);

        // Impatient taps on the clock must not lose the guide.
        Player.Await<ContinueLoginWnd>();
        Player.PressInVain(Spot.At(0, 0));
        Follow(901, 901);
        Player.PressUntil(Greetings, () => Shown == 1001);

        Begin(1001);
        Follow(1006, 1006);
        Player.Press<AlertRewardList>("OKClickBtn");
        Follow(1007, 1008);
        Player.AwaitGone<TutorialWnd>();

        void Begin(uint first)
        {
            Follow(first, first);
            begun?.Invoke(first);
        }
    }

    /// <summary>Hurries through the summoning show, to the proposal that follows the old one.</summary>
    public static DrawCardResult SeeResult(DrawCardResult? old)
    {
        Player.WaitFor(() => !old.Alive());
        Player.PressUntil([Spot.In<DrawCardWnd>("SkipBtn"), Spot.In<DrawCardWnd>("NextPartBtn")], () => Player.CanPress<DrawCardResult>("RerollBtn"));
        return Player.Await<DrawCardResult>();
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

    /// <summary>Lessons lock the button that lets the computer play.</summary>
    private static void Win()
    {
        Player.WaitFor(() => Shown is 0 or CatchingStep);
        Player.Press<BattleWnd>("AutoButton");
        Assert.Equal("Win \"Splashes in the Dark\" first.", Player.Read<SimpleTipObj>("Val"));
        Assert.False(Player.Sees<BattleWnd>("AutoButtonSelect"));
        Hand.FightToTheEnd();
    }
}

using System.Runtime.CompilerServices;
using Assets.GUI.ActivityAds;
using BattleSpace;
using Client.Tests.Tutorial;
using GameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using MapSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Startup;
using Vyr.Story;
using Vyr.Tutorial;
using Vyr.Ui;
using Vyr.World;

namespace Client.Tests.Playthrough;

// Between the battles: the player does as guides say, puts away what comes by itself, and follows the next goal.
public sealed partial class PlaythroughTests
{
    /// <summary>A screen that has stayed as it is for so many frames has nothing more to bring.</summary>
    private const int QuietFrames = 30;

    // Steps of guides that wait for the player to do something.
    private const uint PlaceTheDefenceStep = 10822;
    private static readonly uint[] HearTheVillagerSteps = [10109, 10121];

    private static readonly Spot NextGoal = Spot.In<TopStatusBar>("FocusNextStageAreaBtn");

    private static readonly Spot SkipTalk = Spot.In<DialogWnd>("SkipBtn");

    private static readonly Spot[] PopUps =
    [
        Spot.In<TutorialWnd>("ClickFrameBtn"), Spot.In<TutorialWnd>("ClickPageBtn"), .. FirstQuarterHour.Greetings,
        Spot.In<WebVersionBannerWnd>("OkBtn"), Spot.In<ActivityAdWnd>("OKBtn"), Spot.In<IAPShopPopWnd>("BackBtn"),
        Spot.In<AlertRewardList>("OKClickBtn"), Spot.In<PlayerLvUpWnd>("OKClickBtn"), SkipTalk,
    ];

    /// <summary>Of the messages only those of the story: any other tells of something that went wrong.</summary>
    private static IEnumerable<Spot> Interruptions => PopUps.Concat(
        from alert in Player.All<AlertMessage>()
        let words = alert.Object.Find("Message")!.Get<Text>()!.Content
        where Settings.MainFlag.Any(flag => flag.OtherEvent == OtherEventType.ShowText && Settings.GetString(flag.EventValue) == words)
        select Spot.In(alert, "OKClickBtn"));

    private static MapWnd? Map => MainScreen.Instance.OrNone()?.MapWnd.OrNone();

    private static bool IsOnTheMap => Player.CanPress(NextGoal) && Player.CanPress<TopStatusBar>("ToLeftPageBtn") && !Player.Sees<TopStatusBar>("ReturnBtn")
        && Map is { Lock: false, MapScreen: { IsInitFinish: true, m_WalkAniState: MapScreen.WalkAniState.Stay } };

    private static Spot? FirstStoryStage => Player.All<StageObj>().Find(row => row.m_StageSetting?.StageType == StageType.Main_Simple) is { } row ? (Spot)row : null;

    private static bool IsAtAStage => Player.CanPress<LaunchWnd>("LaunchBtn") || (FirstStoryStage is { } row && Player.CanPress(row));

    private static bool IsAskedForADefence => Pupil.Shown == PlaceTheDefenceStep && Player.CanPress<BattleWnd>("AutoSetPartyBtn");

    private void FollowTheStory(uint flag)
    {
        for (var presses = 0; Character.MainTalkFlag < flag; presses++)
        {
            Assert.True(presses < 60, $"The next goal leads no further than flag {Character.MainTalkFlag}.");
            if (Character.Level >= _grownTo + LevelsBetweenGrowing)
                Grow();
            Player.PressUntil(NextGoal, () => !IsOnTheMap);
            Attend(until: () => IsOnTheMap || IsAtAStage || Player.CanPress<VillageWnd>("ReturnBtn") || Player.CanPress<TopStatusBar>("ReturnBtn"));
            if (IsAtAStage)
                TakeOnTheStage();
            ComeHome();
        }
    }

    /// <summary>Deals with all that comes by itself, until the screen rests in the wanted state.</summary>
    /// <param name="ways">What leads there; pressed only while no guide speaks.</param>
    private static void Attend(Func<bool> until, IEnumerable<Spot>? ways = null, [CallerArgumentExpression(nameof(until))] string what = "")
    {
        for (var quiet = 0; quiet < QuietFrames;)
        {
            var step = Pupil.Shown;
            if (IsAskedForADefence)
                SetUpTheParty();
            Player.PressUntil(Choices(), () =>
            {
                quiet = TutorialWnd.Instance == null && !Interruptions.Any(Player.CanPress) && until() ? quiet + 1 : 0;
                return quiet == QuietFrames || Pupil.Shown != step || IsAskedForADefence;
            }, $"{what} (the guide is at step {step})");
        }

        IEnumerable<Spot> Choices()
        {
            var own = HearTheVillagerSteps.Contains(Pupil.Shown) ? [Spot.At(0, -250)] : TutorialWnd.Instance == null && !until() ? ways ?? [] : [];
            foreach (var spot in Interruptions.Concat(own))
                yield return spot;
        }
    }

    /// <summary>Back to the world map, from wherever the player is.</summary>
    private static void ComeHome() => Attend(until: () => IsOnTheMap, WaysHome());

    private static IEnumerable<Spot> WaysHome()
    {
        yield return Spot.In<LaunchWnd>("CloseBtn");
        yield return Spot.In<VillageWnd>("ReturnBtn");
        yield return Spot.In<TopStatusBar>("ReturnBtn");
        if (Player.Sees<RoomWnd>())
            yield return Spot.In<TopStatusBar>("ToLeftPageBtn");
        if (Player.Sees<ScrectAreaWnd>())
            yield return Spot.In<TopStatusBar>("ToRightPageBtn");
    }

    private static void OpenInTheRoom(string door)
    {
        // The page buttons rest for a moment after each press.
        Player.PressUntil(Spot.In<TopStatusBar>("ToLeftPageBtn"), Player.Sees<RoomWnd>);
        Player.Press<RoomWnd>(door);
    }
}

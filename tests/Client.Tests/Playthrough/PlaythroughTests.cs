/*
 * Runs the whole story against a practice server of its own: tutorial, first chapter, a night's
 * sleep, the remaining chapters, and a last sign-in that shows what the server has kept.
 * FollowTheStory does the playing, while Sleep and SignInAgain lead from one day to the next. The
 * field _day ties them together, as the server's clock is reckoned from it.
 */
using System.Diagnostics;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using Assets.Modules.Maps;
using Assets.Modules.Monsters;
using Client.Tests.Startup;
using Client.Tests.Tutorial;
using GameCore.MapGameCore;
using GameCore.Tests.Sample;
using PracticeServer;
using Vyr.Economy;
using Vyr.Hub;
using SettingSpace;
using Vyr.SignIn;
using Vyr.Ui;
using Xunit.Abstractions;

namespace Client.Tests.Playthrough;

/// <summary>
/// One new player plays the game from its first frame to the story's end, with nothing but the pointer and what the game
/// gives. The test's output is their diary.
/// </summary>
public sealed partial class PlaythroughTests : PlayedGame
{
    /// <summary>The first chapter ends here, and the first evening with it.</summary>
    private const uint BedtimeFlag = 105;

    /// <summary>
    /// Sleep checks this before the day changes, so the player may sleep twice.
    /// </summary>
    private const int MostDays = 3;

    private static readonly DateTime FirstEvening = new(2026, 1, 5, 18, 0, 0);

    private readonly ITestOutputHelper _diary;
    private readonly PracticeServerHost _server;
    /// <summary>
    /// Added to the server's clock, so that time also passes there while the player plays.
    /// </summary>
    private readonly Stopwatch _played = Stopwatch.StartNew();
    private int _day = 1;

    public PlaythroughTests(ITestOutputHelper diary)
    {
        _diary = diary;
        // The clock is worked out at each call, so raising _day moves the server on by a whole
        // day: day 2 begins at 18:00 on 6 January, plus the time played. The seed is 1 unless
        // PLAYTHROUGH_SEED names another.
        _server = PracticeServerHost.Start(new()
        {
            SettingPath = SampleData.Tables,
            DataFolder = Path.Combine(Home, "Server"),
            ResourceFolders = [PackedContent.Folder],
            Clock = () => FirstEvening.AddDays(_day - 1) + _played.Elapsed,
            Seed = int.Parse(Environment.GetEnvironmentVariable("PLAYTHROUGH_SEED") ?? "1"),
        });
    }

    private static Character Character => Get<Character>();

    [Fact]
    public void ANewPlayerReachesTheEndOfTheStory()
    {
        Start(_server);
        SignUp("Annabel");
        FirstQuarterHour.SkipTheOpening();
        FirstQuarterHour.Play();
        Player.ReadsTalks = true;
        ComeHome();
        Note("The tutorial is over");

        FollowTheStory(BedtimeFlag);
        Sleep();
        // Taken from the tables, so a longer story is played to its new end.
        var ending = Settings.MainFlag.Max(flag => flag.Id);
        FollowTheStory(ending);
        Note("The end");

        // The server has kept it all.
        SignInAgain();
        Assert.Equal(ending, Character.MainTalkFlag);
        Assert.All(Settings.Stages.Where(stage => stage.StageType == StageType.Main_Simple), stage => Assert.True(Get<MapManager>().StageIsPass(stage.Id), stage.Name));
        // One hero and one monster at this level are enough to show that the growing had an
        // effect.
        Assert.Contains(Get<HeroManager>().GetAll(), hero => hero.Level >= _grownTo);
        Assert.Contains(Get<MonsterManager>().GetAll(), monster => monster.Level >= _grownTo);
    }

    protected override void Release() => _server.Dispose();

    private void Sleep()
    {
        Assert.True(_day < MostDays, $"The story takes more stamina than {MostDays} days give.");
        // Claimed before the clock moves on, while the old day's quests still stand.
        ClaimTheDailyQuests();
        // The day changes while the player is signed out, so the new sign-in already meets the new
        // day.
        SignInAgain(meanwhile: () => _day++);
        Note("A new day");
        Grow();
    }

    private void SignInAgain(Action? meanwhile = null)
    {
        OpenInTheRoom("OptionBtn");
        Player.Press<OptionWnd>("ReturnTitleBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Await<LogoScreen>();
        meanwhile?.Invoke();
        // It counts only once the terms of use have been fetched.
        Player.PressUntil(Spot.In<LogoScreen>("ApiLoginButton"), Player.Sees<MainScreen>);
        ComeHome();
    }

    private void Note(string what) =>
        _diary.WriteLine($"{_played.Elapsed:mm\\:ss} day {_day}, level {Character.Level}, stamina {Stamina.Now}, flag {Character.MainTalkFlag}: {what}");
}

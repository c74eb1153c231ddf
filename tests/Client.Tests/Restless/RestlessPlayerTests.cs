/*
 * Sets a seeded random player loose in the client and fails if an error is logged or the hub can't
 * be reached again. Each case prepares a veteran's account, then repeats outings: go to the start,
 * press about at random, go home. The seed decides the account, the player's choices and the
 * places visited, so the order of calls in the preparation matters for repeating a run. Errors
 * reach the final report by two ways, the log listener of the test and the inherited list of
 * errors, and are merged there.
 */
using Assets.Modules.Guilds;
using Assets.Modules.Maps;
using BattleSpace;
using Client.Tests.World.Map;
using GameCore.BattleGameCore;
using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using GameCore.Tests.Sample;
using HeroSpace;
using MapSpace;
using MonsterSpace;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.SignIn;
using Vyr.Story;
using Vyr.Ui;
using Xunit.Abstractions;

namespace Client.Tests.Restless;

/// <summary>
/// Whatever a player does, no error is logged and a way back to the hub remains. The variables RESTLESS_SEED and
/// RESTLESS_INPUTS (for each start) make other and longer runs.
/// </summary>
public sealed class RestlessPlayerTests(ITestOutputHelper output) : MapTest
{
    /// <summary>The inputs between a start and the search for the way home.</summary>
    private const int Outing = 250;

    /// <summary>
    /// An unset variable, or one that is no integer, gives 1. Odd values load assets at once, so
    /// only these can be replayed closely.
    /// </summary>
    private static readonly int FirstSeed = Variable("RESTLESS_SEED") ?? 1;
    /// <summary>
    /// Compared only between outings, so a run always ends with a whole outing and the way home,
    /// even if that takes it beyond this number.
    /// </summary>
    private static readonly int Inputs = Variable("RESTLESS_INPUTS") ?? Outing;

    /// <summary>
    /// Picked by the choice modulo the length, so the order belongs to what a seed means. With
    /// RESTLESS_SEED=1 this start has seed 11, and 11 % 11 = 0 opens the first entry.
    /// </summary>
    private static readonly Action<MainScreen>[] DeepWindows =
    [
        hub => hub.OpenHeroWndForQuest(HeroFunctionPage.PageType.Strengthen),
        _ => MonsterWnd.Open(true),
        hub => hub.MoveRight(() => hub.ScrectAreaWnd!.OpenGuildWnd()),
        hub => hub.OpenMonsterWndForQuest(MonsterFunctionPage.PageType.Strengthen),
        hub => hub.OpenPvpWndForQuest(),
        hub => hub.StartRoutine(DungeonWnd.Create(null)),
        hub => hub.GoToGuildWar(),
        hub => hub.OpenHeroWndForQuest(HeroFunctionPage.PageType.Equip),
        hub => hub.OpenMonsterWndForQuest(MonsterFunctionPage.PageType.Gene),
        hub => hub.OpenWarehouseWndForQuest(),
        hub => hub.MapWnd!.ClickToExplore(),
    ];

    private int _seed;

    /// <summary>
    /// The numeric values enter the seed, so a new order of the members changes what a known seed
    /// replays.
    /// </summary>
    public enum Start
    {
        Hub,
        Village,
        Talk,
        Battle,

        /// <summary>One of the windows with depths that chance seldom gets to from the hub.</summary>
        DeepWindow,
    }

    [Theory]
    [InlineData(Start.Hub)]
    [InlineData(Start.Village)]
    [InlineData(Start.Talk)]
    [InlineData(Start.Battle)]
    [InlineData(Start.DeepWindow)]
    public void NothingBreaksAndTheWayHomeRemains(Start start)
    {
        // The factor 7 exceeds the number of starts, so no two pairs of first seed and start share
        // a seed. First seed 1 gives 7 for the hub up to 11 for the deep windows.
        _seed = FirstSeed * 7 + (int)start;
        Prepare();
        var player = new RestlessPlayer(_seed, SignInAgain) { Dwells = start == Start.DeepWindow };
        var faults = new Dictionary<string, string>();
        // The event is static, so the handler has to come off again in the finally block or it
        // would go on listening during other tests.
        EngineLog.Written += Keep;
        try
        {
            for (var outing = 0; player.Inputs < Inputs; outing++)
            {
                // The other starts set out from the hub. Before the first outing nothing has
                // closed what the sign-in left open; later ones begin where the last way home
                // ended.
                if (start != Start.Hub && outing == 0)
                    player.GoHome();
                // Adding the outing moves the choice on by one, so successive outings take the
                // next talk, stage or window.
                GoTo(start, _seed + outing);
                for (var i = 0; i < Outing; i++)
                    player.Act();
                player.GoHome();
            }
        }
        catch (Exception error)
        {
            // An exception ends the run but becomes a fault like any other, so the report shows it
            // with the steps that led there. A failed assertion needs only its message.
            Keep(LogLevel.Error, error is Xunit.Sdk.XunitException ? error.Message : error.ToString());
        }
        finally
        {
            EngineLog.Written -= Keep;
        }

        output.WriteLine($"{player.Inputs} inputs reached: {string.Join(' ', player.Seen)}");
        output.WriteLine($"Never reached: {string.Join(' ', WindowKinds().Except(player.Seen).Order())}");
        // Faults come first because they carry their steps; an inherited error is added only if
        // the listener hasn't kept the same text. The report must be complete before the list is
        // cleared.
        var report = string.Join("\n\n", faults.Values.Concat(Errors.Except(faults.Keys)));
        Errors.Clear();
        Assert.True(report == "", $"RESTLESS_SEED={FirstSeed}, from the {start}:\n{report}");

        void Keep(LogLevel level, string text)
        {
            // A text that comes again is dropped, so the steps shown are those before its first
            // appearance.
            if (level == LogLevel.Error)
                faults.TryAdd(text, $"{text}\n{player.LastSteps}");
        }
    }

    private static int? Variable(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : null;

    /// <summary>
    /// Simple type names, because they are compared with those in the player's Seen. The result is
    /// only printed and fails nothing.
    /// </summary>
    private static IEnumerable<string> WindowKinds() =>
        typeof(Window).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract).Select(type => type.Name);

    private void Prepare()
    {
        ComeBackWith(record => Veteran.Make(record, _seed));
        LoginInfo.SetFireBaseLoginInfo(new() { AccountName = Character.AccountName, SignInPlatform = ThirdPartySignInPlatform.Direct });
        // Two seeds of three found a guild, so windows are met with and without one. From first
        // seed 1 only the talk start, with seed 9, has none.
        if (_seed % 3 != 0)
        {
            Get<GuildManager>().SendGuildCmd(new GuildCmd(GuildCmd.CmdType.CreateGuild) { StringVal = "Larks" });
            Player.WaitFor(() => Get<GuildManager>().GetSelfGuild() != null);
        }

        // From first seed 1 this is true for the battle start alone, with seed 10.
        if (_seed % 5 == 0)
            MeetGreetingsAndGuides();
        // Loading beside the frames leaves gaps to press into, but no two runs are alike then.
        Asset.LoadsAtOnce = FirstSeed % 2 == 1;
    }

    private static void SignInAgain()
    {
        Player.Await<LogoScreen>();
        Assert.True(LogIn(Character.AccountName));
        EnterHub();
    }

    /// <summary>Comes in on a new day, and without having seen any side tutorial.</summary>
    private void MeetGreetingsAndGuides()
    {
        ServerAhead = TimeSpan.FromDays(1);
        Assert.True(LogIn(Character.AccountName));
        // Cleared between the login and the hub, so that the hub already opens with the flag at 0.
        Character.TFlag = 0;
        EnterHub();
    }

    /// <summary>
    /// The hub needs no case, as the player is there already. Each other case waits for its window,
    /// so that the first input doesn't come too early.
    /// </summary>
    private static void GoTo(Start start, int choice)
    {
        switch (start)
        {
            case Start.Village:
                Wnd.ToTargetVillage(Settings.StageAreas.Find(Village)!.VillageID, null);
                Player.Await<VillageWnd>();
                break;
            case Start.Talk:
                // Sorted because the file system promises no order, and a choice must mean the
                // same talk on each machine. The file name is the number of the talk.
                var talks = Directory.GetFiles(Path.Combine(SampleData.Content, "Bundles", "DialogVyr"), "*.txt").Order().ToArray();
                Routine.StartFree(DialogWnd.Create(uint.Parse(Path.GetFileNameWithoutExtension(talks[choice % talks.Length])), null, null));
                Player.Await<DialogWnd>();
                break;
            case Start.DeepWindow:
                DeepWindows[choice % DeepWindows.Length](MainScreen.Instance!);
                Player.Await<Window>();
                break;
            case Start.Battle:
                var stages = Settings.Stages.Where(stage => stage.StageType == StageType.Main_Simple).ToArray();
                Get<MapManager>().SendBattleStart(stages[choice % stages.Length].Id, BattleType.Normal);
                // A stage may begin with a talk instead of the battle window, so either ends the
                // wait.
                Player.WaitFor(() => Player.Sees<BattleWnd>() || Player.Sees<DialogWnd>());
                break;
        }
    }
}

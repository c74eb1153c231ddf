using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Heros;
using BattleSpace;
using Bench.Drawing;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;
using static BattleSpace.BattleBase;

namespace Bench.Battle;

/// <summary>
/// A crowd that fights by itself in the battle's real window, against the idle main screen. Times are those of the processor,
/// drawing in software included, and of several runs the best counts: waiting for a busy machine is no cost of ours.
/// </summary>
internal sealed class BattleBench(HostGame host)
{
    private const int Runs = 3, Rounds = 3, Level = 18;

    /// <summary>Only one of so many frames is drawn and timed; all of them would take an hour.</summary>
    private const int DrawnFrame = 12;

    /// <summary>A frame in which every show is over.</summary>
    private const float Leap = 5;

    private static BattleWnd Wnd => BattleWnd.Instance!;

    private static BattleBase Board => Wnd.m_battleBase;

    private static bool IsFighting => Board.ctrlState != CtrlState.BattleEnd && Board.m_nRound <= Rounds;

    public static void Run()
    {
        VirtualDisplay.StartIfNeeded();
        using var host = new HostGame(1280, 720, null);
        host.RunOneFrame();
        Screen.Resize(1280, 720);
        using var game = new OfflineGame();
        using (new WideStage())
            new BattleBench(host).Measure();
    }

    private void Measure()
    {
        var (hub, shownSeconds) = (double.MaxValue, 0.0);
        List<double> frames = [];
        for (var run = 0; run < Runs; run++)
        {
            hub = Math.Min(hub, MeasureHub());
            Begin();
            var times = Fight(out shownSeconds);
            // The same seeds give the same frames.
            frames = run == 0 ? times : [.. frames.Zip(times, Math.Min)];
        }

        Console.WriteLine($"battle: {WideStage.Heroes + WideStage.Enemies} units on {WideStage.Side} x {WideStage.Side} cells, {frames.Count} frames timed");
        Console.WriteLine($"  the median frame takes {Share(frames, 0.5) / hub:0.00} times the idle main screen's (goal 2)");
        Console.WriteLine($"  99 frames in 100 take at most {Share(frames, 0.99) / Share(frames, 0.5):0.00} times the median (goal 1.75)");
        Console.WriteLine($"  unseen, it runs {shownSeconds / Enumerable.Range(0, Runs).Min(_ => MeasureUnseen()):0} times as fast as shown (goal 50)");
        Begin();
        Console.WriteLine($"  waiting for the player makes {MeasureGarbage()} bytes a frame (goal 0)");
        Console.WriteLine($"  a move range over four times the cells costs {MeasureRanges():0.00} times as much (goal 5)");
    }

    private double MeasureHub()
    {
        Layouts.LoadScene("Scenes/VyrMain");
        Rest();
        return Share([.. Enumerable.Range(0, 60).Select(_ => Duel.Time(Frame))], 0.5);
    }

    /// <summary>Up to the player's first move.</summary>
    private void Begin()
    {
        var heroes = GData.Instance.GetRequiredService<HeroManager>();
        var player = GData.Instance.GetRequiredService<Character>().Id;
        heroes.LoadData(Enumerable.Range(10001, WideStage.Heroes).Select(id => new HeroData(Guid.NewGuid(), player, (uint)id, 3) { Level = Level }));
        SampleBattle.OpenWindow(new M2C_BattleStart { uStageID = WideStage.Id, StepSeed = 1, BattleSeed = 1, AppearSeed = 1, BoxSeed = 1, MonsterSeed = 1 });
        if (Wnd.m_IsAutoMode)
            Wnd.onClickAutoBtn();
        Wnd.Launch(heroes.GetAll());
        while (Board.ctrlState != CtrlState.ViewMove || Wnd.m_bIsAniming)
            Loop.Step();
        Rest();
    }

    private List<double> Fight(out double shownSeconds)
    {
        List<double> times = [];
        var frame = 0;
        for (Wnd.onClickAutoBtn(); IsFighting; frame++)
        {
            if (frame % DrawnFrame == 0)
                times.Add(Duel.Time(Frame));
            else
                LeaveOut();
        }
        shownSeconds = (double)frame / Clock.TargetRate;
        return times;
    }

    private double MeasureUnseen()
    {
        Begin();
        return Duel.Time(() =>
        {
            for (Wnd.onClickAutoBtn(); IsFighting;)
                Loop.Step(Leap);
        });
    }

    private long MeasureGarbage()
    {
        const int Frames = 90;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
        {
            // Waiting for the picture makes garbage of its own, and the game never does.
            Loop.Step();
            host.Drawing.Draw(null);
        }
        return (GC.GetAllocatedBytesForCurrentThread() - before + Frames - 1) / Frames;
    }

    /// <summary>One go against two from the middle of an open board, scaled to exactly four times the cells.</summary>
    private static double MeasureRanges()
    {
        var map = new BattleMap();
        map.InitEmptyMap(new GridPos(WideStage.Side, WideStage.Side));
        var unit = Board.GetPlayerBattleUnitList[0];
        HashSet<GridPos> none = [];
        var (ratio, _, _) = Duel.Fight(() => CountCells(4), () => CountCells(2));
        return ratio * 4 * CountCells(2) / CountCells(4);

        int CountCells(int rap) =>
            map.GetAllFindMovePath(unit, new GridPos(WideStage.Side / 2, WideStage.Side / 2), rap, BattleMap.FakeGetBattleUnitByPos, _ => true, none, none, none, false, 0).Count;
    }

    /// <summary>Lets what has just opened come to rest, and its pictures reach the GPU.</summary>
    private void Rest()
    {
        for (var frame = 0; frame < 5 * Clock.TargetRate; frame++)
        {
            if (frame % DrawnFrame == 0)
                Frame();
            else
                Loop.Step();
        }
    }

    /// <summary>What comes a little in each frame does so here, too.</summary>
    private void LeaveOut()
    {
        Loop.Step();
        host.Drawing.BeginFrame();
    }

    private void Frame()
    {
        Loop.Step();
        host.Drawing.Draw(null);
        DrawBench.Finish(host.GraphicsDevice);
    }

    private static double Share(List<double> times, double share) => times.Order().ElementAt((int)(share * times.Count));
}

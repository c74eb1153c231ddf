using System.Collections;
using Assets.Modules.Maps;
using BattleSpace;
using Client.Tests;
using Client.Tests.Battle.Window;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Story;

namespace Bench.Soak;

/// <summary>
/// Goes from the main screen through a talk, a battle and its result, again and again, and looks at what stays behind.
/// The game runs as in a flow test, so the practice server's memory counts too.
/// </summary>
internal sealed class SoakBench(HostGame host) : BattleFlowTest
{
    private const int Rounds = 20;

    /// <summary>The first round fills the caches.</summary>
    private const int SettledRound = 2;

    /// <summary>Only one of so many frames is drawn; all of them would take an hour.</summary>
    private const int DrawnFrame = 45;

    public static void Run()
    {
        VirtualDisplay.StartIfNeeded();
        using var host = new HostGame(1280, 720, null);
        host.RunOneFrame();
        using var soak = new SoakBench(host);
        soak.Measure();
    }

    private void Measure()
    {
        ComeBackWith(record =>
        {
            record.Fatigue.ExtraAP = Rounds * Settings.Stages.Find(FirstStage)!.CostAp;
            Array.ForEach(record.Heros, hero => hero.Level = 20);
        });
        var options = Get<PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.ReadedSkip, Player.ReadsTalks) = (true, false, true);
        Routine.StartFree(Draw());

        var held = new List<(double Memory, double Textures)>();
        for (var round = 1; round <= Rounds; round++)
        {
            PlayRound();
            held.Add((GC.GetTotalMemory(forceFullCollection: true) / 1e6, host.Drawing.TexturePixels / 1e6));
            Console.WriteLine($"  round {round,2}: {held[^1].Memory,6:0.0} MB, {held[^1].Textures,5:0.0} million pixels");
        }

        var (settled, last) = (held[SettledRound - 1], held[^1]);
        // How many textures there are depends on which frame was drawn last, so the fullest rounds are compared.
        var halves = held.Chunk(Rounds / 2).Select(half => half.Max(round => round.Textures)).ToArray();
        Console.WriteLine($"soak: after {Rounds} rounds, managed memory is {last.Memory / settled.Memory:0.00} times that after the second (goal 1.1); "
            + $"the second half of them holds {halves[1] / halves[0]:0.00} times the textures of the first (goal 1.1)");
    }

    private static void PlayRound()
    {
        Get<MapManager>().SendBattleStart(FirstStage, BattleType.Normal);
        var talk = Player.Await<DialogWnd>();
        while (!talk.ReadyToSkip)
        {
            var step = talk.PlayingInfo;
            Player.PressUntil(Spot.In(talk, "PlayNextDialog"), () => talk.ReadyToSkip || talk.PlayingInfo != step || Player.Sees<DialogOption>());
            if (Player.Sees<DialogOption>())
                Player.Press(Player.All<DialogOption>()[0]);
        }

        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Launch();
        if (!Wnd.m_IsAutoMode)
            Player.Press<BattleWnd>("AutoButton");
        Play(Player.Sees<BattleResult>);
        SkipToTheSpoils();
        Player.PressUntil(Spot.In<BattleResultChallenge>("OkBtn"), () => Player.CanPress<BattleResult>("DropOkBtn"));
        Player.Press<BattleResult>("DropOkBtn");
        AwaitHub();
        Player.Pass(5);
    }

    private IEnumerator Draw()
    {
        for (var frame = 0; ; frame++)
        {
            yield return Wait.EndOfFrame;
            if (frame % DrawnFrame == 0)
            {
                host.Drawing.Draw(null);
                host.GraphicsDevice.Present();
            }
            else
            {
                host.Drawing.BeginFrame();
            }

            yield return null;
        }
    }
}

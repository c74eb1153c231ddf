using GameCore;
using Norv.Loggers;
using Norv.Services;
using Vyr.Engine;
using Vyr.Tools.Preview;

namespace Bench.Balance;

/// <summary>
/// Fights each stage many times with the parties that players have there, and prints how it went beside the goals. The
/// computer plays both sides, so a player who thinks does better.
/// </summary>
internal static class BalanceBench
{
    public static void Run() => Play((settings, trials) =>
    {
        var findings = new Findings(settings, Workers.Play(trials));
        Console.WriteLine($"balance: {trials.Count} battles, the computer on both sides");
        Tables.Print(findings);
        Goals.Print(findings);
    });

    public static void RunShare(int share, int count) => Play((_, trials) => Workers.PlayShare(trials, share, count));

    private static void Play(Action<GameSettingContext, List<Trial>> play)
    {
        EngineLog.Written += ShowErrors;
        ComponentTypes.Register(typeof(BattleSpace.BattleBase).Assembly);
        var content = new ContentFolder(ContentFolder.FindRoot()!);
        Asset.AddSource(content);
        Asset.LoadsAtOnce = true;
        SampleGame.Start();
        SamplePlayer.SignIn();
        Routine.StartFree(Client.Tests.Player.SkipTalks());
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        play(settings, Trial.All(settings));
        Loop.End();
        Asset.RemoveSource(content);
        EngineLog.Written -= ShowErrors;

        static void ShowErrors(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine(text);
        }
    }
}

using Bench.Battle;
using Client.Tests;
using GameCore;
using Norv.Services;
using Vyr.Engine;

namespace Bench.Balance;

/// <summary>
/// Fights each stage many times with the parties that players have there, and prints how it went beside the goals. The
/// computer plays both sides, so a player who thinks does better.
/// </summary>
internal static class BalanceBench
{
    public static void Run()
    {
        using var game = new OfflineGame();
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        var trials = Trial.All(settings);
        var findings = new Findings(settings, Workers.Play(trials));
        Console.WriteLine($"balance: {trials.Count} battles, the computer on both sides");
        Tables.Print(findings);
        Goals.Print(findings);
    }

    /// <summary>The work of one process.</summary>
    public static void RunShare(int share, int count)
    {
        using var game = new OfflineGame();
        Routine.StartFree(Player.SkipTalks());
        Workers.PlayShare(Trial.All(GData.Instance.GetRequiredService<GameSettingContext>()), share, count);
    }
}

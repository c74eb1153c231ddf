using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;

namespace Bench.Balance;

/// <summary>
/// Deals the trials out to processes, since each process can hold only one game. Each finds the same list and plays its own
/// share, and writes what came out line by line.
/// </summary>
internal static class Workers
{
    /// <summary>The argument that makes a process one of them; the share follows it.</summary>
    public const string Name = "balance-share";

    private const string Mark = "outcome ";

    public static IEnumerable<Fought> Play(List<Trial> trials)
    {
        var count = int.Parse(Environment.GetEnvironmentVariable("PROCESSES") ?? $"{Math.Max(1, Environment.ProcessorCount - 1)}");
        var outcomes = new ConcurrentDictionary<int, Outcome>();
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = count }, share => Run(share, count, outcomes));
        return trials.Index().Select(trial => new Fought(trial.Item, outcomes[trial.Index]));
    }

    /// <summary>The work of one process.</summary>
    public static void PlayShare(List<Trial> trials, int share, int count)
    {
        var fight = new Fight();
        for (var i = share; i < trials.Count; i += count)
            Console.WriteLine($"{Mark}{i} {JsonSerializer.Serialize(fight.Play(trials[i]))}");
    }

    private static void Run(int share, int count, ConcurrentDictionary<int, Outcome> outcomes)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Name, $"{share}", $"{count}"]) { RedirectStandardOutput = true })!;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.StartsWith(Mark) && line[Mark.Length..].Split(' ', 2) is [var index, var outcome])
                outcomes[int.Parse(index)] = JsonSerializer.Deserialize<Outcome>(outcome)!;
        }
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"Share {share} of the battles ended early.");
    }
}

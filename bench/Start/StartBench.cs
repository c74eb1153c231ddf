using System.Diagnostics;
using Client.Tests;
using Vyr.Engine;

namespace Bench.Start;

/// <summary>How long the game and an empty window take from the start of the program until something can be seen.</summary>
internal static class StartBench
{
    /// <summary>Makes this program show the empty window instead of measuring.</summary>
    public const string EmptyWindowName = "empty-window";

    private const int Rounds = 7;

    /// <summary>As ./play builds it, with its content packed beside it.</summary>
    private static string Game => Path.GetFullPath(Path.Combine(ContentFolder.FindRoot() ?? ".", "../artifacts/game/Vyr.dll"));

    public static void Run()
    {
        if (!File.Exists(Game))
        {
            Console.WriteLine("start: build the game with ./play first");
            return;
        }

        var ratios = new List<double>();
        var times = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            var game = TimeToPicture(Game);
            times.Add(game);
            ratios.Add(game / TimeToPicture(typeof(StartBench).Assembly.Location, EmptyWindowName));
        }

        ratios.Sort();
        times.Sort();
        Console.WriteLine($"start: the first frame comes {ratios[Rounds / 2]:0.00} times as late as that of an empty window (goal 1.5), after {times[Rounds / 2]:0} ms");
    }

    private static double TimeToPicture(string program, params string[] arguments)
    {
        using var screen = new VirtualScreen();
        var start = new ProcessStartInfo("dotnet", [program, .. arguments])
        {
            Environment = { ["DISPLAY"] = screen.Name, ["ALSOFT_DRIVERS"] = "null" },
        };
        var watch = Stopwatch.StartNew();
        using var running = Process.Start(start)!;
        try
        {
            while (!screen.Look().Any(color => color != 0))
            {
                if (running.HasExited || watch.Elapsed.TotalMinutes > 1)
                    throw new InvalidOperationException($"{program} shows nothing.");
                Thread.Sleep(2);
            }

            return watch.Elapsed.TotalMilliseconds;
        }
        finally
        {
            running.Kill();
            running.WaitForExit();
        }
    }
}

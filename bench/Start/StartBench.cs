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

    /// <summary>More than the sky behind the title has.</summary>
    private const int TitleColors = 300;

    /// <summary>As ./play builds it, with its content packed beside it.</summary>
    private static string Game => Path.GetFullPath(Path.Combine(ContentFolder.FindRoot() ?? ".", "../artifacts/game/Vyr.dll"));

    public static void Run()
    {
        if (!File.Exists(Game))
        {
            Console.WriteLine("start: build the game with ./play first");
            return;
        }

        var games = new List<(double First, double Title)>();
        var ratios = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            games.Add(TimeToPicture(Game, TitleColors));
            ratios.Add(games[^1].First / TimeToPicture(typeof(StartBench).Assembly.Location, 1, EmptyWindowName).First);
        }

        ratios.Sort();
        var title = games.Select(game => game.Title / game.First).Order().ElementAt(Rounds / 2);
        Console.WriteLine($"start: the first frame comes {ratios[Rounds / 2]:0.00} times as late as that of an empty window (goal 1.25), the title picture {title:0.00} times as late as that (goal 1.6)");
    }

    /// <summary>Milliseconds until anything is seen, and until as many colours are.</summary>
    private static (double First, double Title) TimeToPicture(string program, int colors, params string[] arguments)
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
            double? first = null;
            while (true)
            {
                var seen = screen.Look().Where(color => color != 0).Distinct().Count();
                if (seen > 0)
                    first ??= watch.Elapsed.TotalMilliseconds;
                if (seen >= colors)
                    return (first!.Value, watch.Elapsed.TotalMilliseconds);
                if (running.HasExited || watch.Elapsed.TotalMinutes > 1)
                    throw new InvalidOperationException($"{program} shows nothing.");
                Thread.Sleep(2);
            }
        }
        finally
        {
            running.Kill();
            running.WaitForExit();
        }
    }
}

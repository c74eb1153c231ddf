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

    private const int PlayColor = 0xF7B146;

    /// <summary>As ./play builds it, with its content packed beside it.</summary>
    private static string Game => Path.GetFullPath(Path.Combine(ContentFolder.FindRoot() ?? ".", "../artifacts/game/Vyr.dll"));

    public static void Run()
    {
        if (!File.Exists(Game))
        {
            Console.WriteLine("start: build the game with ./play first");
            return;
        }

        var (games, ratios, firstStarts) = (new List<double[]>(), new List<double>(), new List<double>());
        for (var round = 0; round < Rounds; round++)
        {
            using var home = new NewPlayersHome(Path.GetDirectoryName(Game)!);
            firstStarts.Add(TimeTo(Game, home, IsPlay)[0]);
            games.Add(TimeTo(Game, home, IsAnything, IsTitle, IsPlay));
            ratios.Add(games[^1][0] / TimeTo(typeof(StartBench).Assembly.Location, home, IsAnything)[0]);
        }

        Console.WriteLine($"start: the first frame comes {Middle(ratios):0.00} times as late as that of an empty window (goal 1.25)");
        Console.WriteLine($"start: a player waits {Middle(games.Select(game => game[1])) / 1000:0.0} seconds for the title picture, "
            + $"{Middle(games.Select(game => game[2])) / 1000:0.0} for Play (goal 2, if nothing else runs), and {Middle(firstStarts) / 1000:0.0} on a new device");
    }

    private static double Middle(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

    private static bool IsAnything(int[] colors) => colors.Any(color => color != 0);

    private static bool IsTitle(int[] colors) => colors.Where(color => color != 0).Distinct().Count() >= TitleColors;

    /// <summary>The button's gold at both sides of its caption, where the title picture has sky and clouds. It is only shown when it can be pressed.</summary>
    private static bool IsPlay(int[] colors) =>
        colors[VirtualScreen.IndexOf(840, 480)] == PlayColor && colors[VirtualScreen.IndexOf(1080, 480)] == PlayColor;

    /// <summary>Milliseconds until each of the sights is seen, one after the other.</summary>
    private static double[] TimeTo(string program, NewPlayersHome home, params Func<int[], bool>[] sights)
    {
        using var screen = new VirtualScreen();
        var start = new ProcessStartInfo("dotnet", program == Game ? [program] : [program, EmptyWindowName])
        {
            Environment = { ["DISPLAY"] = screen.Name, ["WAYLAND_DISPLAY"] = null, ["ALSOFT_DRIVERS"] = "null", ["XDG_DATA_HOME"] = home.Folder },
        };
        var watch = Stopwatch.StartNew();
        using var running = Process.Start(start)!;
        try
        {
            var times = new List<double>();
            while (times.Count < sights.Length)
            {
                if (sights[times.Count](screen.Look()))
                    times.Add(watch.Elapsed.TotalMilliseconds);
                else if (running.HasExited || watch.Elapsed.TotalMinutes > 1)
                    throw new InvalidOperationException($"{program} shows only {times.Count} of {sights.Length} things.");
                else
                    Thread.Sleep(2);
            }

            return [.. times];
        }
        finally
        {
            running.Kill();
            running.WaitForExit();
        }
    }
}

using System.Collections.Concurrent;
using Norv.Loggers;
using Vyr.Engine;

namespace Client.Tests;

/// <summary>
/// A test's eyes inside the published program; it changes nothing there. Each line that it is asked, such as
/// "AlertYesNo/OKClickBtn", is answered in the next frame: with the pixel at which that can be pressed, or with what is in the way.
/// </summary>
internal static class Lookout
{
    public const string Free = "at ";

    private static readonly ConcurrentQueue<string> Questions = new();

    public static void Begin()
    {
        // Warnings are left out: a slow machine causes some.
        EngineLog.Written += (level, text) =>
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine(text);
        };
        Asset.Missed += Console.Error.WriteLine;
        Loop.Input += Answer;
        new Thread(Listen) { IsBackground = true }.Start();
    }

    private static void Listen()
    {
        while (Console.ReadLine() is { } question)
            Questions.Enqueue(question);
        // The test has gone.
        Loop.Quit();
    }

    private static void Answer()
    {
        if (Questions.TryDequeue(out var question))
            Console.WriteLine(string.Join('|', question.Split('|').Select(Find)));
    }

    private static string Find(string path)
    {
        var names = path.Split('/', 2);
        if (Player.All<Component>().FindLast(component => component.GetType().Name == names[0]) is not { } window)
            return "it is not there";
        var reach = Reach.Of(Spot.In(window, names[1]));
        var pixel = Screen.ToPixel(reach.Point);
        return reach.Obstacle ?? $"{Free}{pixel.X:0} {pixel.Y:0}";
    }
}

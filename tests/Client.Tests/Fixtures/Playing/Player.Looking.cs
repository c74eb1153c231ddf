using System.Diagnostics;
using System.Runtime.CompilerServices;
using Norv.Loggers;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests;

public static partial class Player
{
    private const float Frame = 1f / 30;

    /// <summary>Real time, and generous: it only counts when a test fails, or the machine is busy.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>Those that show, in the order in which they stand.</summary>
    public static List<T> All<T>()
        where T : Component => [.. Scenes.AllRoots().SelectMany(root => root.GetAllBelow<T>())];

    public static bool Sees<T>()
        where T : Component => Scenes.FindComponent<T>() != null;

    public static bool Sees<TWindow>(string name)
        where TWindow : Component => Sees(Spot.In<TWindow>(name));

    public static bool Sees(Spot spot) => Reach.WhyUnseen(spot.Target) == null;

    /// <summary>Waits for a window; of several, it gives the last.</summary>
    public static T Await<T>()
        where T : Component
    {
        WaitFor(Sees<T>, () => $"No {typeof(T).Name} appears.");
        return All<T>()[^1];
    }

    /// <summary>Waits for the first window or cell that fits.</summary>
    public static T Await<T>(Func<T, bool> fits, [CallerArgumentExpression(nameof(fits))] string what = "")
        where T : Component
    {
        WaitFor(() => All<T>().Any(fits), () => $"No {typeof(T).Name} appears with {what}.");
        return All<T>().First(fits);
    }

    public static void AwaitGone<T>()
        where T : Component => WaitFor(() => !Sees<T>(), () => $"The {typeof(T).Name} stays.");

    public static string Read<TWindow>(string name)
        where TWindow : Component => Read(Spot.In<TWindow>(name));

    public static string Read(Spot part, string name) => Read(Spot.In(part, name));

    /// <summary>The words of a text, a field or a button, as soon as it shows.</summary>
    public static string Read(Spot spot)
    {
        WaitFor(() => Sees(spot), () => $"A player can't read {spot}: {Reach.WhyUnseen(spot.Target)}.");
        var target = spot.Target!;
        return target.Get<InputField>()?.Text ?? target.GetBelow<Text>()?.Content ?? throw new InvalidOperationException($"{spot} has no words.");
    }

    /// <summary>Waits for a message, presses its button and tells what it said.</summary>
    public static string ReadMessage()
    {
        var alert = Await<AlertMessage>();
        var message = Read(alert, "Message");
        Press(alert, "OKClickBtn");
        WaitFor(() => !alert.Alive() || !alert.IsRunning, () => "The message stays.");
        return message;
    }

    /// <summary>Lets game time go by, as quickly as the machine can. Answers of the server need <see cref="WaitFor(Func{bool}, string)"/>.</summary>
    public static void Pass(float seconds)
    {
        for (var frames = MathF.Round(seconds / Frame); frames > 0; frames--)
            Step();
    }

    public static void WaitFor(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        WaitFor(condition, () => $"It did not happen in time: {what}");

    private static void WaitFor(Func<bool> condition, Func<string> complaint, Action? meanwhile = null)
    {
        var errors = new List<string>();
        EngineLog.Written += Keep;
        try
        {
            var (waited, frames) = (Stopwatch.StartNew(), 0);
            for (; !condition(); Step(), frames++)
            {
                // On a busy machine the game's time lags behind the clock's.
                if (waited.Elapsed > Patience && frames * Frame > Patience.TotalSeconds)
                    Assert.Fail(string.Join('\n', [complaint(), $"{frames} frames have passed.", .. All<AlertMessage>().Select(Describe), .. errors.Distinct().Take(3)]));
                meanwhile?.Invoke();
                // Frames that race would use up the game's time-outs before a busy machine has answered.
                Thread.Sleep(Scenes.Survivors.Roots.Any(root => root.GetBelow<LoadingCanvas.ConnectingObj>() is { Active: true }) ? 10 : 1);
            }
        }
        finally
        {
            EngineLog.Written -= Keep;
        }

        void Keep(LogLevel level, string text)
        {
            if (level == LogLevel.Error)
                errors.Add(text);
        }

        static string Describe(AlertMessage alert) => $"A message says: {alert.Object.Find("Message")?.Get<Text>()?.Content}";
    }

    private static void Step()
    {
        // As the window does.
        Loop.TakeAnswers();
        Loop.Step(Frame);
    }
}

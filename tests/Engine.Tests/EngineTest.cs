using Norv.Loggers;
using Vyr.Engine;

namespace Engine.Tests;

/// <summary>Gives each test an engine that has just begun, and fails it for errors that the engine logged.</summary>
public abstract class EngineTest : IDisposable
{
    protected List<string> Errors { get; } = [];

    static EngineTest() => ComponentTypes.Register(typeof(EngineTest).Assembly);

    protected EngineTest()
    {
        Loop.End();
        Probe.Log.Clear();
        EngineLog.Written += Keep;
    }

    protected static void Step(int frames = 1, float seconds = 1f / 30)
    {
        for (var i = 0; i < frames; i++)
            Loop.Step(seconds);
    }

    /// <summary>Steps through what other threads work on.</summary>
    protected static void StepUntilDone(IWaitable work)
    {
        for (var watch = System.Diagnostics.Stopwatch.StartNew(); !work.IsDone; Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 30, "It never ends.");
            Step();
        }
    }

    /// <summary>Lets loads end that a test began, before what they read is closed.</summary>
    protected static void AwaitLoads() => Assert.True(SpinWait.SpinUntil(() => !Asset.IsLoading, 30_000), "A load never ends.");

    protected static string TakeLog()
    {
        var log = string.Join(", ", Probe.Log);
        Probe.Log.Clear();
        return log;
    }

    public virtual void Dispose()
    {
        Loop.End();
        EngineLog.Written -= Keep;
        GC.SuppressFinalize(this);
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
    }

    private void Keep(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Errors.Add(text);
    }
}

using Norv.Loggers;

namespace Vyr.Engine;

/// <summary>The engine's log; callable from any thread. Listeners decide where lines go.</summary>
public static class EngineLog
{
    /// <summary>Receives every line. Without a listener, warnings and errors go to the error stream.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Notice, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    private static void Write(LogLevel level, string text)
    {
        if (Written is { } listeners)
            listeners(level, text);
        else if (level != LogLevel.Notice)
            Console.Error.WriteLine(text);
    }
}

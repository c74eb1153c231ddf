/*
 * Turns log calls into LogRecord values and passes them to the subscribers of OnLog. The level
 * methods lead to Log(level, format, args), which builds the text and stamps the time, and then to
 * Log(record), which drops disabled levels. Targets and plain callbacks share the one event, and
 * they run on the caller's thread.
 */
using System.Reflection;

namespace Norv.Loggers;

/// <summary>The process-wide logging front: makes records and hands those of the enabled levels to every target.</summary>
public class Logger
{
    private static readonly Func<DateTime> LocalNow = () => DateTime.Now;

    public static readonly Logger Instance = new();

    private Func<DateTime> _timestampMaker = LocalNow;
    /// <summary>
    /// Debug is off until it is switched on through the indexer.
    /// </summary>
    private LogLevel LogLevel = LogLevel.Notice | LogLevel.Warning | LogLevel.Severe | LogLevel.Error;

    /// <summary>
    /// Handlers run in the order they were attached; an exception in one reaches the caller and
    /// keeps the later ones from running.
    /// </summary>
    public event Action<LogRecord>? OnLog;

    public Func<DateTime> TimestampMaker
    {
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            _timestampMaker = value;
        }
    }

    /// <summary>
    /// Reads or switches levels in the mask. The default mask is 2 + 4 + 8 + 16 = 30; enabling
    /// Debug makes it 31, and disabling Notice then makes it 29. For combined levels, the getter is
    /// true only if all of them are on.
    /// </summary>
    public bool this[LogLevel level]
    {
        get => (LogLevel & level) == level;
        set => LogLevel = value ? LogLevel | level : LogLevel & ~level;
    }

    public void AttachTarget(Action<LogRecord> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        OnLog += callback;
    }

    public void AttachTarget(ILogTarget target)
    {
        ArgumentNullException.ThrowIfNull(target);
        OnLog += target.Log;
    }

    public void DetachTarget(Action<LogRecord> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        OnLog -= callback;
    }

    /// <summary>
    /// Needs the same target instance that was attached, as delegates compare by instance and
    /// method; an unknown one changes nothing.
    /// </summary>
    public void DetachTarget(ILogTarget target)
    {
        ArgumentNullException.ThrowIfNull(target);
        OnLog -= target.Log;
    }

    /// <summary>Formats only when there are arguments, so that ready texts may hold braces.</summary>
    public void Log(LogLevel level, string format, params object?[]? args)
    {
        ArgumentNullException.ThrowIfNull(format);
        var content = args is { Length: > 0 } ? string.Format(format, args) : format;
        // Text and time are made before the level is checked, so messages of disabled levels cost
        // their formatting too.
        Log(new LogRecord(level, content, _timestampMaker()));
    }

    /// <summary>
    /// Ready-made records enter here and keep their own time, but pass the same level filter.
    /// </summary>
    public void Log(LogRecord record)
    {
        if (this[record.Level])
            OnLog?.Invoke(record);
    }

    public void Debug(string format, params object?[]? args) => Log(LogLevel.Debug, format, args);

    /// <summary>
    /// Strings go to the format overload instead, which C# prefers for them.
    /// </summary>
    public void Debug(object? value) => LogValue(LogLevel.Debug, value);

    public void Notice(string format, params object?[]? args) => Log(LogLevel.Notice, format, args);

    public void Notice(object? value) => LogValue(LogLevel.Notice, value);

    public void Warning(string format, params object?[]? args) => Log(LogLevel.Warning, format, args);

    public void Warning(object? value) => LogValue(LogLevel.Warning, value);

    public void Severe(string format, params object?[]? args) => Log(LogLevel.Severe, format, args);

    public void Severe(object? value) => LogValue(LogLevel.Severe, value);

    public void Error(string format, params object?[]? args) => Log(LogLevel.Error, format, args);

    public void Error(object? value) => LogValue(LogLevel.Error, value);

    /// <summary>
    /// Passes the exception as an argument, so braces in its text are not read as placeholders.
    /// </summary>
    public void Error(Exception exception) =>
        Log(LogLevel.Error, "{0}{1}{2}", exception, Environment.NewLine, exception.StackTrace);

    public void LogEnvironmentInfo()
    {
        // The line continuation sign of the platform's shell, so that the logged command line can
        // be pasted back over several lines.
        var continuation = OperatingSystem.IsWindows() ? '^' : '\\';
        Notice("Process#: {0}", Environment.ProcessId);
        // GetEntryAssembly can return null, for example under a native host; the version of this
        // library is logged then.
        Notice("Executor: {0}", (Assembly.GetEntryAssembly() ?? typeof(Logger).Assembly).GetName().Version);
        Notice("Cpu Core: {0}", Environment.ProcessorCount);
        Notice("Run-time: {0}", Environment.Version);
        Notice("Commands: {0}", string.Join($" {continuation}{Environment.NewLine}", Environment.GetCommandLineArgs()));
    }

    /// <summary>
    /// Wraps the value in an array of one, so null becomes empty text and an array counts as a
    /// single argument.
    /// </summary>
    private void LogValue(LogLevel level, object? value) => Log(level, "{0}", [value]);
}

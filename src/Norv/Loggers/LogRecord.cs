/*
 * Bundles level, text and time of a log message, unchangeable once made.
 */
namespace Norv.Loggers;

public readonly struct LogRecord
{
    public readonly LogLevel Level;
    public readonly string Content;
    public readonly DateTime Time;

    public LogRecord(LogLevel level, string content, DateTime time)
    {
        // Runs only in this constructor; a default LogRecord has null Content.
        ArgumentNullException.ThrowIfNull(content);
        Level = level;
        Content = content;
        Time = time;
    }
}

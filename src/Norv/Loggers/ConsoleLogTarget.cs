/*
 * Prints records to the console with level and millisecond time before the text.
 */
namespace Norv.Loggers;

public sealed class ConsoleLogTarget : ILogTarget
{
    public void Log(LogRecord record) =>
        Console.WriteLine("[{0}]{1:yyyy/MM/dd HH:mm:ss.fff}: {2}", record.Level, record.Time, record.Content);
}

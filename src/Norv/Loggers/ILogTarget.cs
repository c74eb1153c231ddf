/*
 * Receives records from a Logger, within the logging call itself, once attached.
 */
namespace Norv.Loggers;

public interface ILogTarget
{
    void Log(LogRecord record);
}

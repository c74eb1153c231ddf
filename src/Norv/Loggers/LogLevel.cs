/*
 * Gives each level its own bit, so Logger keeps the enabled ones in one mask.
 */
namespace Norv.Loggers;

[Flags]
public enum LogLevel : byte
{
    Debug = 1,
    Notice = 2,
    Warning = 4,
    Severe = 8,
    Error = 16,
}

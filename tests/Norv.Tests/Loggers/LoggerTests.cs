/*
 * Exercises a logger through a target that collects its records in a list, and a writer that
 * passes text on line by line. xUnit builds a new instance for each test, so the list starts empty
 * and holds just what that test logged.
 */
using Norv.Loggers;

namespace Norv.Tests.Loggers;

public class LoggerTests
{
    private readonly Logger _logger = new() { TimestampMaker = () => new DateTime(2024, 3, 5, 7, 8, 9, 10) };
    private readonly List<LogRecord> _records = [];

    public LoggerTests() => _logger.AttachTarget(_records.Add);

    private IEnumerable<string> Contents => _records.Select(record => record.Content);

    [Fact]
    public void Debug_is_off_until_it_is_switched_on()
    {
        _logger.Debug("no");
        _logger.Notice("yes");
        // Both levels are asked for together, so the answer is false while Debug is off, although
        // Notice is on.
        Assert.False(_logger[LogLevel.Debug | LogLevel.Notice]);
        _logger[LogLevel.Debug] = true;
        Assert.True(_logger[LogLevel.Debug | LogLevel.Notice]);
        _logger.Debug("now");
        Assert.Equal(["yes", "now"], Contents);
    }

    [Fact]
    public void Texts_are_formatted_only_with_arguments()
    {
        _logger.Notice("{0} {{x}}");
        _logger.Notice("{0} {{x}}", 1);
        _logger.Notice((object?)null);
        Assert.Equal(["{0} {{x}}", "1 {x}", ""], Contents);
    }

    [Fact]
    public void A_detached_target_is_removed_once()
    {
        _logger.AttachTarget(_records.Add);
        _logger.DetachTarget(new ConsoleLogTarget());
        // This makes a new delegate, yet it equals the attached ones because object and method
        // match. One of the two attachments goes, so one record arrives.
        _logger.DetachTarget(_records.Add);
        _logger.Error("x");
        Assert.Single(_records);
    }

    [Fact]
    public void Writer_sends_finished_lines()
    {
        var lines = new List<string>();
        using var writer = new EngineLogWriter(lines.Add);
        writer.Write("ab");
        Assert.Empty(lines);
        writer.Write("c\n");
        writer.Write("d".ToCharArray(), 0, 1);
        writer.Write('\n');
        Assert.Equal(["abc\n", "d\n"], lines);
    }
}

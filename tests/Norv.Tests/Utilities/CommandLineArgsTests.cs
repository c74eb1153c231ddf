/*
 * Checks how a command line is split into a command, switches with or without values, and plain
 * arguments.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public class CommandLineArgsTests
{
    /// <summary>
    /// The positions count from 0 with the command, so the 7 stands at 5. The port occurs twice to
    /// tell the first value from the last.
    /// </summary>
    private readonly CommandLineArgs _args = new("app --port=8080 --debug x --port=9090 7");

    [Fact]
    public void Switches_are_found_by_their_whole_name()
    {
        Assert.Equal("app", _args.Command);
        Assert.Equal("8080", _args.GetFirstValue("port"));
        Assert.Equal("9090", _args.GetLastValue("port"));
        // A switch without a value gives an empty text, while a missing switch gives null.
        Assert.Equal("", _args.GetFirstValue("debug"));
        Assert.False(_args.Has("po"));
        Assert.False(_args.Has("x"));
        Assert.Null(_args.GetLastValue("none"));
    }

    [Fact]
    public void Numbers_are_read_only_inside_the_arguments()
    {
        Assert.True(_args.TryGetIntAt(5, out var value));
        Assert.Equal(7, value);
        // All three calls run because each returns false: -1 and 6 lie outside, and 0 holds 'app'.
        // The check below sees the value that the last one left.
        Assert.False(_args.TryGetIntAt(-1, out value) || _args.TryGetIntAt(0, out value) || _args.TryGetIntAt(6, out value));
        Assert.Equal(0, value);
    }
}

using System.Diagnostics;
using System.Runtime.InteropServices;
using Client.Tests.Startup;
using Vyr.Engine;

namespace Client.Tests;

/// <summary>Starts the program as a player does, and looks at its window.</summary>
public sealed class ProgramTests : PlayedGame
{
    private const int Terminate = 15;

    [Fact]
    public async Task TheProgramOpensTheLoginScreenAndEndsWhenItIsAskedTo()
    {
        // Other systems have no display in memory.
        if (!OperatingSystem.IsLinux())
            return;
        // A player who has been here before is not asked whether to fetch anything.
        Start();
        Loop.End();
        using var screen = new VirtualScreen();
        var start = new ProcessStartInfo("dotnet", Path.Combine(AppContext.BaseDirectory, "Vyr.dll"))
        {
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = screen.Name, ["ALSOFT_DRIVERS"] = "null", ["XDG_DATA_HOME"] = Home },
        };
        using var program = Process.Start(start)!;
        try
        {
            var errors = program.StandardError.ReadToEndAsync();
            for (var waited = 0; !ShowsPage(screen) && waited < 600 && !program.HasExited; waited++)
                await Task.Delay(100);
            Assert.True(ShowsPage(screen), $"The window does not show the agreement. {(program.HasExited ? await errors : "")}");
            Assert.Equal(0, Signal(program.Id, Terminate));
            Assert.True(program.WaitForExit(10_000), "The program did not end.");
            Assert.Equal("", await errors);
            Assert.Equal(0, program.ExitCode);
        }
        finally
        {
            if (!program.HasExited)
                program.Kill();
        }
    }

    /// <summary>The login screen begins with a page to read: much of one colour, which the title picture never has, among many others.</summary>
    private static bool ShowsPage(VirtualScreen screen)
    {
        var colors = screen.Look().CountBy(color => color).Select(color => color.Value).ToArray();
        return colors.Length >= 30 && colors.Max() > colors.Sum() / 5;
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Signal(int process, int signal);
}

using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Client.Tests;

/// <summary>Starts the program as a player does, and looks at its window.</summary>
public sealed class ProgramTests
{
    private const int Terminate = 15;

    [Fact]
    public async Task The_program_shows_its_title_and_ends_when_it_is_asked_to()
    {
        // Other systems have no display in memory.
        if (!OperatingSystem.IsLinux())
            return;
        using var screen = new VirtualScreen();
        var start = new ProcessStartInfo("dotnet", Path.Combine(AppContext.BaseDirectory, "Vyr.dll"))
        {
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = screen.Name, ["ALSOFT_DRIVERS"] = "null" },
        };
        using var program = Process.Start(start)!;
        try
        {
            var errors = program.StandardError.ReadToEndAsync();
            var colors = 0;
            for (var waited = 0; colors < 30 && waited < 300 && !program.HasExited; waited++)
            {
                await Task.Delay(100);
                colors = screen.Look().Distinct().Count();
            }

            Assert.True(colors >= 30, $"The window shows {colors} colours. {(program.HasExited ? await errors : "")}");
            // It lives on, and says goodbye in order.
            await Task.Delay(2000);
            Assert.False(program.HasExited, "The program ended by itself.");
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

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Signal(int process, int signal);
}

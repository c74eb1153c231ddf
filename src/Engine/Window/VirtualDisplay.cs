using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>Lets pictures be drawn on a machine without a display: a display in memory, which ends with the program.</summary>
internal static class VirtualDisplay
{
    private static Process? _server;

    public static void StartIfNeeded()
    {
        if (!OperatingSystem.IsLinux() || _server != null || IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY"))
            return;
        // The server finds a free number by itself. It must outlast each window, since another may follow; the shell ends it
        // when its input closes, however this program ends.
        const string Script = "Xvfb -displayfd 1 -screen 0 1280x720x24 -nolisten tcp -noreset & exec >&-; read -r line; kill $!";
        _server = Process.Start(new ProcessStartInfo("sh", ["-c", Script])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        _server.ErrorDataReceived += static (_, _) => { };
        _server.BeginErrorReadLine();
        var number = _server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(number))
            throw new InvalidOperationException("There is no display, and Xvfb did not start in its place. Is the package 'xvfb' installed?");
        // The window library asks the C library, which does not see what .NET sets.
        _ = SetVariable("DISPLAY", ":" + number, 1);
    }

    private static bool IsSet(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));

    [DllImport("libc", EntryPoint = "setenv", CharSet = CharSet.Ansi)]
    private static extern int SetVariable(string name, string value, int overwrite);
}

using System.ComponentModel;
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
        // The server finds a free number by itself and ends when its last window closes.
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x720x24 -nolisten tcp -terminate")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            _server = Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new InvalidOperationException("There is no display, and no Xvfb to stand in for it. Install the package 'xvfb'.");
        }

        _server.ErrorDataReceived += static (_, _) => { };
        _server.BeginErrorReadLine();
        var number = _server.StandardOutput.ReadLine();
        if (string.IsNullOrEmpty(number))
            throw new InvalidOperationException("Xvfb, which stands in for a display, did not start.");
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Stop();
        // The window library asks the C library, which does not see what .NET sets.
        _ = SetVariable("DISPLAY", ":" + number, 1);
    }

    private static void Stop()
    {
        if (_server is { HasExited: false })
            _server.Kill();
    }

    private static bool IsSet(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));

    [DllImport("libc", EntryPoint = "setenv", CharSet = CharSet.Ansi)]
    private static extern int SetVariable(string name, string value, int overwrite);
}

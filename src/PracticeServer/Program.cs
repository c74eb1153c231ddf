/*
 * Runs a practice server from command line arguments until the process is told to stop. The exit
 * code tells how it went: 2 when the setting path is missing or empty, 1 when one of the caught
 * errors ends the run, with just its message on the error stream, and 0 after a requested end.
 */
using System.Runtime.InteropServices;
using Norv.Utilities;
using PracticeServer;

// Runs the server alone, for clients that are configured with its address.
const int DefaultPort = 7000;

var commandLine = CommandLineArgs.Environment;
Logger.Instance.AttachTarget(new ConsoleLogTarget());
if (commandLine.GetFirstValue("shared-setting-path") is not { Length: > 0 } settingPath)
{
    Console.Error.WriteLine("""
        --shared-setting-path=  folder of the game data's tables, or its serialized file
        --data=                 folder of the saved players; the user's data folder without it
        --resources=            folder served below /res: asset bundles, pictures; may come several times
        --port=                 7000 without it
        --cheat                 shows the areas for testing, and gives monsters for the asking
        """);
    return 2;
}
try
{
    // Disposed when the try block is left, so after WaitForEnd returns and before the exit code is
    // given.
    using var server = PracticeServerHost.Start(new()
    {
        SettingPath = settingPath,
        DataFolder = commandLine.GetFirstValue("data") ?? PracticeServerOptions.UserDataFolder,
        ResourceFolders = [.. commandLine.GetValues("resources")],
        Port = commandLine.GetFirstValue("port") is { } port ? ushort.Parse(port) : DefaultPort,
        CheatMode = commandLine.Has("cheat"),
    });
    WaitForEnd();
    return 0;
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or FormatException or InvalidOperationException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

static void WaitForEnd()
{
    using var ended = new ManualResetEventSlim();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    ended.Wait();

    void End(PosixSignalContext signal)
    {
        // Without this the signal's default action would end the process at once, and the server
        // would not be disposed.
        signal.Cancel = true;
        ended.Set();
    }
}

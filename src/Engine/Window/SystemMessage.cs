using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>
/// Speaks when the game's own window can't. Whoever started it by a double click sees no console, so the system shows the
/// words as well, until somebody has read them.
/// </summary>
public static class SystemMessage
{
    private const uint ErrorSign = 0x10;

    // It knows the file of the window library.
    static SystemMessage() => RuntimeHelpers.RunClassConstructor(typeof(WindowInput).TypeHandle);

    public static void Show(string title, string text)
    {
        Console.Error.WriteLine(text);
        try
        {
            // There, the window library may be what is missing: a double click in an archive unpacks the program alone.
            if (OperatingSystem.IsWindows())
                _ = ShowOnWindows(0, text, title, ErrorSign);
            else if (StartVideo(0) == 0 && WindowSystem.HasDisplay)
                _ = ShowSimpleMessageBox(ErrorSign, title, BreakLines(text), 0);
        }
        catch (DllNotFoundException)
        {
            // The console has it.
        }
    }

    /// <summary>On Linux, the box is as wide as its longest line, and may be wider than the screen.</summary>
    internal static string BreakLines(string text) =>
        // At the last blank of the first 90 letters, or after them if there is none.
        Regex.Replace(text, @"(?=.{91})(?:(.{1,90}) |(.{90}))", "$1$2\n");

    [DllImport("SDL2", EntryPoint = "SDL_VideoInit", CallingConvention = CallingConvention.Cdecl)]
    private static extern int StartVideo(nint driver);

    [DllImport("SDL2", EntryPoint = "SDL_ShowSimpleMessageBox", CallingConvention = CallingConvention.Cdecl)]
    private static extern int ShowSimpleMessageBox(
        uint sign, [MarshalAs(UnmanagedType.LPUTF8Str)] string title, [MarshalAs(UnmanagedType.LPUTF8Str)] string text, nint window);

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    private static extern int ShowOnWindows(nint owner, string text, string title, uint sign);
}

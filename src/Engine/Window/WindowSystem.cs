using System.Numerics;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>What the system offers to programs with a window, as far as the graphics library does not pass it on.</summary>
internal static class WindowSystem
{
    private const uint Minimized = 0x40, Maximized = 0x80;
    private const float UsualDpi = 96;

    private static float? _enlargement;

    public static string ReadClipboard() => TakeText(GetClipboardText());

    /// <summary>Reads a text that the system has made for the caller, and frees it.</summary>
    public static string TakeText(nint text)
    {
        try
        {
            return Marshal.PtrToStringUTF8(text) ?? "";
        }
        finally
        {
            Free(text);
        }
    }

    public static void WriteClipboard(string text)
    {
        if (SetClipboardText(text) != 0)
            EngineLog.Warning("The system did not take the copied text.");
    }

    /// <summary>Whether the screen may go dark while nobody touches anything.</summary>
    public static void LetScreenSleep(bool may)
    {
        if (may)
            EnableScreenSaver();
        else
            DisableScreenSaver();
    }

    /// <summary>Says where words are being written, so that an input method opens its window beside them.</summary>
    public static void SetWritingPlace(Vector2 pixel, float height)
    {
        Span<int> area = [(int)pixel.X, (int)(pixel.Y - height), 1, (int)height];
        SetTextInputRect(ref area[0]);
    }

    /// <summary>Whether the player has let the window fill the screen.</summary>
    public static bool FillsScreen(nint window) => (GetWindowFlags(window) & Maximized) != 0;

    public static bool IsMinimized(nint window) => (GetWindowFlags(window) & Minimized) != 0;

    /// <summary>Whether there is a screen that shows windows. Without one, the window library plays them to nobody.</summary>
    public static bool HasDisplay => VideoDriver is not (null or "dummy" or "offscreen");

    public static bool IsX11 => VideoDriver == "x11";

    /// <summary>How much larger the system wants everything on its screen. Elsewhere than on Windows, the system sees to it itself.</summary>
    public static float Enlargement => _enlargement ??=
        OperatingSystem.IsWindows() && GetDisplayDpi(0, out _, out var across, out _) == 0 ? across / UsualDpi : 1;

    private static string? VideoDriver => Marshal.PtrToStringUTF8(GetCurrentVideoDriver());

    /// <summary>Whether the window fits between the system's bars, together with its frame.</summary>
    public static bool HasRoom(nint window)
    {
        // Left, top, width and height.
        Span<int> room = stackalloc int[4];
        if (GetUsableBounds(GetDisplayIndex(window), ref room[0]) != 0)
            return true;
        // Where the system tells no frame, as on macOS, all four are 0.
        _ = GetBorders(window, out var top, out var left, out var bottom, out var right);
        GetSize(window, out var width, out var height);
        return left + width + right <= room[2] && top + height + bottom <= room[3];
    }

    public static unsafe void SetIcon(nint window, Picture picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            // The masks say where in four bytes red, green, blue and alpha are.
            var surface = NewSurface((nint)pixels, picture.Width, picture.Height, 32, picture.Width * 4, 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
            SetWindowIcon(window, surface);
            FreeSurface(surface);
        }
    }

    [DllImport("SDL2", EntryPoint = "SDL_CreateRGBSurfaceFrom", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint NewSurface(nint pixels, int width, int height, int depth, int pitch, uint red, uint green, uint blue, uint alpha);

    [DllImport("SDL2", EntryPoint = "SDL_SetWindowIcon", CallingConvention = CallingConvention.Cdecl)]
    private static extern void SetWindowIcon(nint window, nint surface);

    [DllImport("SDL2", EntryPoint = "SDL_FreeSurface", CallingConvention = CallingConvention.Cdecl)]
    private static extern void FreeSurface(nint surface);

    [DllImport("SDL2", EntryPoint = "SDL_MaximizeWindow", CallingConvention = CallingConvention.Cdecl)]
    public static extern void FillScreen(nint window);

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowFlags", CallingConvention = CallingConvention.Cdecl)]
    private static extern uint GetWindowFlags(nint window);

    [DllImport("SDL2", EntryPoint = "SDL_GetCurrentVideoDriver", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint GetCurrentVideoDriver();

    [DllImport("SDL2", EntryPoint = "SDL_GetDisplayDPI", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetDisplayDpi(int display, out float diagonal, out float across, out float down);

    [DllImport("SDL2", EntryPoint = "SDL_GetDisplayUsableBounds", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetUsableBounds(int display, ref int bounds);

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowDisplayIndex", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetDisplayIndex(nint window);

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowBordersSize", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetBorders(nint window, out int top, out int left, out int bottom, out int right);

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowSize", CallingConvention = CallingConvention.Cdecl)]
    private static extern void GetSize(nint window, out int width, out int height);

    [DllImport("SDL2", EntryPoint = "SDL_SetTextInputRect", CallingConvention = CallingConvention.Cdecl)]
    private static extern void SetTextInputRect(ref int area);

    [DllImport("SDL2", EntryPoint = "SDL_GetClipboardText", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint GetClipboardText();

    [DllImport("SDL2", EntryPoint = "SDL_SetClipboardText", CallingConvention = CallingConvention.Cdecl)]
    private static extern int SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);

    [DllImport("SDL2", EntryPoint = "SDL_free", CallingConvention = CallingConvention.Cdecl)]
    private static extern void Free(nint memory);

    [DllImport("SDL2", EntryPoint = "SDL_EnableScreenSaver", CallingConvention = CallingConvention.Cdecl)]
    private static extern void EnableScreenSaver();

    [DllImport("SDL2", EntryPoint = "SDL_DisableScreenSaver", CallingConvention = CallingConvention.Cdecl)]
    private static extern void DisableScreenSaver();
}

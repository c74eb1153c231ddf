using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>
/// On Linux, the window library asks the input method about every key, but reads what the method says only after all the
/// keys that have come in. So a space would come in before the word that it ends.
/// </summary>
internal static class MethodMessages
{
    private const int X11 = 2, EventSize = 192, AllKinds = -1;

    /// <summary>Lets in what the method has said up to the key or click that is being handed over. Later ones stay where they are.</summary>
    public static void Read(uint window)
    {
        var system = new WindowInfo { Version = 2 };
        if (GetInfo(GetWindow(window), ref system) == 0 || system.Kind != X11)
            return;
        var later = new Stack<byte[]>();
        for (var next = new byte[EventSize]; TakeEvent(system.Display, AllKinds, next) != 0; next = new byte[EventSize])
            later.Push(next);
        // A key that arrives at this very moment still overtakes the others, so this is only for who writes with the method's help.
        ReadAll();
        foreach (var next in later)
            PutBack(system.Display, next);
    }

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowFromID", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint GetWindow(uint number);

    [DllImport("SDL2", EntryPoint = "SDL_GetWindowWMInfo", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetInfo(nint window, ref WindowInfo info);

    [DllImport("SDL2", EntryPoint = "SDL_PumpEvents", CallingConvention = CallingConvention.Cdecl)]
    private static extern void ReadAll();

    [DllImport("libX11.so.6", EntryPoint = "XCheckMaskEvent", CallingConvention = CallingConvention.Cdecl)]
    private static extern int TakeEvent(nint display, nint kinds, byte[] taken);

    [DllImport("libX11.so.6", EntryPoint = "XPutBackEvent", CallingConvention = CallingConvention.Cdecl)]
    private static extern int PutBack(nint display, byte[] taken);

    // Larger than what is read here.
    [StructLayout(LayoutKind.Sequential, Size = 128)]
    private struct WindowInfo
    {
        public byte Version;
        public int Kind;
        public nint Display;
    }
}

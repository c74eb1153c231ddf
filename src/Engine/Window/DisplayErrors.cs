using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>
/// On X11, an error that nobody takes ends the program at once. Without a graphics driver, one comes while the window opens,
/// before the game could say what is missing.
/// </summary>
internal static unsafe class DisplayErrors
{
    /// <summary>What fails in <paramref name="open"/> is told by the window library instead.</summary>
    public static void Ignore(Action open)
    {
        if (!WindowSystem.IsX11)
        {
            open();
            return;
        }

        var old = SetHandler((nint)(delegate* unmanaged[Cdecl]<nint, nint, int>)&Forget);
        try
        {
            open();
        }
        finally
        {
            SetHandler(old);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Forget(nint display, nint error) => 0;

    [DllImport("libX11.so.6", EntryPoint = "XSetErrorHandler", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint SetHandler(nint handler);
}

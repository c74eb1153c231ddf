using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vyr.Engine;

/// <summary>Linux's sound library tells every step of a search that finds no device; one line of the game's own is enough.</summary>
internal static unsafe class AlsaErrors
{
    public static void Hide()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged[Cdecl]<nint, int>)set)((nint)(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>)&Ignore);
    }

    // What the message would be filled with follows these arguments and is left alone.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int error, nint format)
    {
    }
}

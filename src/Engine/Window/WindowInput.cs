using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Vyr.Engine;

/// <summary>
/// Hands what the devices report to <see cref="InputFeed"/>, in its order, straight from the system's own events: asking
/// once a frame would lose quick clicks, the wheel's fine steps and the text that an input method still puts together.
/// </summary>
internal sealed class WindowInput : IDisposable
{
    private const uint KeyDown = 0x300, KeyUp = 0x301, TextEditing = 0x302, TextInput = 0x303, LongTextEditing = 0x305;
    private const uint MouseMotion = 0x400, MouseDown = 0x401, MouseUp = 0x402, MouseWheel = 0x403;
    private const uint FingerDown = 0x700, FingerUp = 0x701, FingerMotion = 0x702;
    private const byte PrimaryButton = 1;

    private static readonly string[] SystemLibraries = ["libSDL2-2.0.so.0", "SDL2.dll", "libSDL2-2.0.0.dylib"];

    private readonly EventWatch _watch = Watch;

    static WindowInput() => NativeLibrary.SetDllImportResolver(typeof(WindowInput).Assembly, static (name, assembly, path) =>
    {
        // Each system's build of the window library has its own file name.
        var found = nint.Zero;
        _ = name == "SDL2" && SystemLibraries.Any(file => NativeLibrary.TryLoad(file, assembly, path, out found));
        return found;
    });

    public WindowInput()
    {
        // Otherwise a long text that is still being put together comes in pieces that look like the whole.
        SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");
        AddEventWatch(_watch, 0);
        // Keys that mean something to the game are no words.
        InputMethod.Switch = SwitchInputMethod;
        InputMethod.End("");
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate int EventWatch(nint data, nint systemEvent);

    public void Dispose()
    {
        InputMethod.Switch = null;
        DeleteEventWatch(_watch, 0);
    }

    private static void SwitchInputMethod(bool isOn)
    {
        if (isOn)
            StartTextInput();
        else
            StopTextInput();
    }

    private static int Watch(nint data, nint e)
    {
        // The layouts of the events begin alike: kind, time, window or device; then comes what is read here.
        var kind = (uint)Marshal.ReadInt32(e);
        // A word that is being put together comes in before the key or click that ends it. Who writes without help has the keys as they come.
        if (kind is KeyDown or MouseDown && InputMethod.IsHelping && OperatingSystem.IsLinux())
            MethodMessages.Read((uint)Marshal.ReadInt32(e, 8));
        switch (kind)
        {
            case KeyDown when KeyOf(e) is { } key:
                InputFeed.Press(key);
                break;
            case KeyUp when KeyOf(e) is { } key:
                InputFeed.Release(key);
                break;
            case TextEditing:
                InputFeed.Compose(ReadText(e + 12, 32));
                break;
            case LongTextEditing:
                InputFeed.Compose(TakeText(e + 16));
                break;
            case TextInput:
                InputFeed.Type(ReadText(e + 12, 32));
                break;
            case MouseMotion:
                Move(e);
                break;
            case MouseDown when Marshal.ReadByte(e, 16) == PrimaryButton:
                Move(e);
                InputFeed.Press();
                break;
            case MouseUp when Marshal.ReadByte(e, 16) == PrimaryButton:
                Move(e);
                InputFeed.Release();
                break;
            case MouseWheel:
                InputFeed.Scroll(ReadFloat(e, 32), ReadFloat(e, 28));
                break;

            // The system lets the first finger work the mouse as well.
            case FingerDown when !IsOfTouchPad(e):
                InputFeed.PutFinger(FingerOf(e), FingerPlace(e));
                break;
            case FingerMotion:
                InputFeed.MoveFinger(FingerOf(e), FingerPlace(e));
                break;
            case FingerUp:
                InputFeed.LiftFinger(FingerOf(e));
                break;
        }

        return 0;
    }

    private static Key? KeyOf(nint e) => KeyCodes.Find(Marshal.ReadInt32(e, 16), Marshal.ReadInt32(e, 20));

    private static void Move(nint e) => InputFeed.Move(Marshal.ReadInt32(e, 20), Marshal.ReadInt32(e, 24));

    private static bool IsOfTouchPad(nint e) => GetTouchDeviceType(Marshal.ReadInt64(e, 8)) > 0;

    private static long FingerOf(nint e) => Marshal.ReadInt64(e, 16);

    // Fingers are reported in shares of the window.
    private static Vector2 FingerPlace(nint e) => Screen.FromPixel(new Vector2(ReadFloat(e, 24), ReadFloat(e, 28)) * Screen.Pixels);

    private static float ReadFloat(nint e, int offset) => BitConverter.Int32BitsToSingle(Marshal.ReadInt32(e, offset));

    private static string ReadText(nint start, int longest)
    {
        Span<byte> bytes = stackalloc byte[longest];
        var length = 0;
        while (length < longest && Marshal.ReadByte(start, length) is var next and not 0)
            bytes[length++] = next;
        return Encoding.UTF8.GetString(bytes[..length]);
    }

    /// <summary>Reads a text that whoever gets the event has to free, and leaves none for the next.</summary>
    private static string TakeText(nint place)
    {
        var text = Marshal.ReadIntPtr(place);
        Marshal.WriteIntPtr(place, 0);
        return WindowSystem.TakeText(text);
    }

    [DllImport("SDL2", EntryPoint = "SDL_StartTextInput", CallingConvention = CallingConvention.Cdecl)]
    private static extern void StartTextInput();

    [DllImport("SDL2", EntryPoint = "SDL_StopTextInput", CallingConvention = CallingConvention.Cdecl)]
    private static extern void StopTextInput();

    [DllImport("SDL2", EntryPoint = "SDL_SetHint", CallingConvention = CallingConvention.Cdecl)]
    private static extern int SetHint([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value);

    [DllImport("SDL2", EntryPoint = "SDL_GetTouchDeviceType", CallingConvention = CallingConvention.Cdecl)]
    private static extern int GetTouchDeviceType(long device);

    [DllImport("SDL2", EntryPoint = "SDL_AddEventWatch", CallingConvention = CallingConvention.Cdecl)]
    private static extern void AddEventWatch(EventWatch watch, nint data);

    [DllImport("SDL2", EntryPoint = "SDL_DelEventWatch", CallingConvention = CallingConvention.Cdecl)]
    private static extern void DeleteEventWatch(EventWatch watch, nint data);
}

using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Vyr.Engine;

/// <summary>
/// The machine's loudspeaker. Closed until the program opens it, as tests never do; sources then play in silence, with
/// the same lengths.
/// </summary>
public static class SoundDevice
{
    private const int IsConnected = 0x313;

    private static double _nextLook;

    public static bool IsOpen { get; private set; }

    /// <summary>Opens the device. Without one the game stays silent, which is logged once.</summary>
    public static void Open()
    {
        if (IsOpen)
            return;
        AlsaErrors.Hide();
        try
        {
            SoundEffect.MasterVolume = 1;
            using var probe = new DynamicSoundEffectInstance(44100, AudioChannels.Mono);
            IsOpen = true;
        }
        catch (Exception error) when (error is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            EngineLog.Warning("There is no sound device; the game plays silently.");
        }
    }

    internal static ISoundVoice? Play(SoundClip clip, SourceState state) => IsOpen ? new DeviceVoice(clip, state) : null;

    /// <summary>Looks once a second whether the device has gone, and takes it up again when it is back. All sounds go on there.</summary>
    internal static unsafe void Keep()
    {
        if (Clock.RealTime < _nextLook)
            return;
        _nextLook = Clock.RealTime + 1;
        var device = GetDevice(GetContext());
        GetIntegers(device, IsConnected, 1, out var isConnected);
        if (isConnected == 0 && FindFunction(device, "alcReopenDeviceSOFT") is not 0 and var reopen)
            ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)reopen)(device, 0, 0);
    }

    [DllImport("openal", EntryPoint = "alcGetCurrentContext", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint GetContext();

    [DllImport("openal", EntryPoint = "alcGetContextsDevice", CallingConvention = CallingConvention.Cdecl)]
    private static extern nint GetDevice(nint context);

    [DllImport("openal", EntryPoint = "alcGetIntegerv", CallingConvention = CallingConvention.Cdecl)]
    private static extern void GetIntegers(nint device, int what, int count, out int value);

    [DllImport("openal", EntryPoint = "alcGetProcAddress", CallingConvention = CallingConvention.Cdecl, CharSet = CharSet.Ansi)]
    private static extern nint FindFunction(nint device, string name);
}

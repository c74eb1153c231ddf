using System.Collections;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;
using DeviceState = Microsoft.Xna.Framework.Audio.SoundState;

namespace Vyr.Engine;

/// <summary>Hands a clip to the device piece by piece, so that long music costs no second copy and no stutter.</summary>
internal sealed class DeviceVoice : ISoundVoice
{
    // Together two seconds: enough to play on while a scene change holds up the frames.
    private const float PieceSeconds = 0.5f;
    private const int PiecesAhead = 4;

    private readonly SourceState _state;
    private readonly Task<SoundWave> _wave;
    private DynamicSoundEffectInstance? _device;
    private byte[] _piece = [];
    private int _place;
    private bool _isLost;

    public DeviceVoice(SoundClip clip, SourceState state)
    {
        _state = state;
        _wave = clip.GetWaveAsync();
        Update();
    }

    public bool IsDone => _isLost || _wave.IsFaulted || (_device is { PendingBufferCount: 0 } && _place >= _wave.Result.Samples.Length);

    public void Update()
    {
        SoundDevice.Keep();
        if (!_wave.IsCompletedSuccessfully || _isLost)
            return;
        if (_device is not { } device)
        {
            Begin(_wave.Result);
            return;
        }

        Follow(device);
        Supply(device);
        if (_state.Paused && device.State == DeviceState.Playing)
            device.Pause();
        else if (!_state.Paused && device.State == DeviceState.Paused)
            device.Resume();
    }

    public void Stop()
    {
        if (_device is { State: DeviceState.Playing } device && !_state.Muted)
            Routine.StartFree(FadeAway(device));
        else
            _device?.Dispose();
    }

    /// <summary>A wave that is cut off clicks, so it goes within some frames.</summary>
    private static IEnumerator FadeAway(DynamicSoundEffectInstance device)
    {
        try
        {
            for (var frame = 0; frame < 4; frame++)
            {
                device.Volume *= 0.4f;
                yield return null;
            }
        }
        finally
        {
            device.Dispose();
        }
    }

    private void Begin(SoundWave wave)
    {
        _piece = new byte[(int)(wave.Rate * PieceSeconds) * wave.Channels * sizeof(short)];
        try
        {
            _device = new DynamicSoundEffectInstance(wave.Rate, wave.Channels == 2 ? AudioChannels.Stereo : AudioChannels.Mono);
            Follow(_device);
            Supply(_device);
            _device.Play();
        }
        catch (InstancePlayLimitException)
        {
            // More sounds at once than the device can play: nobody would hear this one.
            _isLost = true;
        }
    }

    private void Follow(DynamicSoundEffectInstance device)
    {
        device.Volume = _state.Muted ? 0 : _state.Volume;
        device.Pitch = MathF.Log2(_state.Pitch);
    }

    private void Supply(DynamicSoundEffectInstance device)
    {
        while (device.PendingBufferCount < PiecesAhead && Fill(_wave.Result.Samples) is var count and > 0)
            device.SubmitBuffer(_piece, 0, count);
    }

    /// <summary>Takes the next piece of the clip, over its end and back to its beginning if it loops.</summary>
    private int Fill(short[] samples)
    {
        var target = MemoryMarshal.Cast<byte, short>(_piece.AsSpan());
        var filled = 0;
        while (filled < target.Length)
        {
            if (_place >= samples.Length && _state.Loop)
                _place = 0;
            var count = Math.Min(target.Length - filled, samples.Length - _place);
            if (count <= 0)
                break;
            samples.AsSpan(_place, count).CopyTo(target[filled..]);
            _place += count;
            filled += count;
        }

        return filled * sizeof(short);
    }
}

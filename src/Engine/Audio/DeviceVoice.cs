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

    private readonly SoundWave _wave;
    private readonly SourceState _state;
    private readonly DynamicSoundEffectInstance _device;
    private readonly byte[] _piece;
    private int _place;

    public DeviceVoice(SoundWave wave, SourceState state)
    {
        _wave = wave;
        _state = state;
        _device = new DynamicSoundEffectInstance(wave.Rate, wave.Channels == 2 ? AudioChannels.Stereo : AudioChannels.Mono);
        _piece = new byte[(int)(wave.Rate * PieceSeconds) * wave.Channels * sizeof(short)];
        Follow();
        Supply();
        _device.Play();
    }

    public bool IsDone => _place >= _wave.Samples.Length && _device.PendingBufferCount == 0;

    public void Update()
    {
        Follow();
        if (_state.Paused && _device.State == DeviceState.Playing)
            _device.Pause();
        else if (!_state.Paused && _device.State == DeviceState.Paused)
            _device.Resume();
        Supply();
    }

    public void Stop() => _device.Dispose();

    private void Follow()
    {
        _device.Volume = _state.Muted ? 0 : _state.Volume;
        _device.Pitch = MathF.Log2(_state.Pitch);
    }

    private void Supply()
    {
        while (_device.PendingBufferCount < PiecesAhead && Fill() is var count and > 0)
            _device.SubmitBuffer(_piece, 0, count);
    }

    /// <summary>Takes the next piece of the clip, over its end and back to its beginning if it loops.</summary>
    private int Fill()
    {
        var target = MemoryMarshal.Cast<byte, short>(_piece.AsSpan());
        var filled = 0;
        while (filled < target.Length)
        {
            if (_place >= _wave.Samples.Length && _state.Loop)
                _place = 0;
            var count = Math.Min(target.Length - filled, _wave.Samples.Length - _place);
            if (count <= 0)
                break;
            _wave.Samples.AsSpan(_place, count).CopyTo(target[filled..]);
            _place += count;
            filled += count;
        }

        return filled * sizeof(short);
    }
}

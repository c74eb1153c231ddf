namespace Vyr.Engine;

/// <summary>
/// A sound to play. Music gets its wave only when a device is there to play it, and gives the memory back when it is
/// over.
/// </summary>
public sealed class SoundClip
{
    private readonly Func<SoundWave>? _make;
    private readonly WeakReference<SoundWave> _made = new(null!);
    private readonly SoundWave? _wave;
    private readonly Lock _gate = new();

    public SoundClip(string name, SoundWave wave)
    {
        Name = name;
        Length = wave.Length;
        _wave = wave;
    }

    /// <summary>
    /// A clip whose length is known before its wave. That takes some time to make, so it is made when it is played: a window
    /// that names its music doesn't wait for it.
    /// </summary>
    internal SoundClip(string name, float length, Func<SoundWave> make)
    {
        Name = name;
        Length = length;
        _make = make;
    }

    public string Name { get; }

    /// <summary>In seconds, at normal pitch.</summary>
    public float Length { get; }

    public SoundWave Wave
    {
        get
        {
            if (_wave != null)
                return _wave;
            lock (_gate)
            {
                if (!_made.TryGetTarget(out var wave))
                    _made.SetTarget(wave = _make!());
                return wave;
            }
        }
    }

    /// <summary>Whether making its wave takes noticeable time.</summary>
    internal bool IsLong => _make != null;

    /// <summary>The wave, at once if it is there, else as soon as another thread has made it.</summary>
    internal Task<SoundWave> GetWaveAsync() =>
        _wave != null || _made.TryGetTarget(out _) ? Task.FromResult(Wave) : Task.Run(() => Wave);

    public override string ToString() => Name;
}

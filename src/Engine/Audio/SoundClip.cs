namespace Vyr.Engine;

/// <summary>A sound to play. Long ones get their wave only when a device asks for it, so silent runs never make it.</summary>
public sealed class SoundClip
{
    private readonly Lazy<SoundWave> _wave;

    public SoundClip(string name, SoundWave wave)
    {
        Name = name;
        Length = wave.Length;
        _wave = new Lazy<SoundWave>(wave);
    }

    /// <summary>A clip whose length is known before its wave. Made while loading if there is a device, not in a frame.</summary>
    internal SoundClip(string name, float length, Func<SoundWave> make)
    {
        Name = name;
        Length = length;
        IsLong = true;
        _wave = new Lazy<SoundWave>(make);
        if (SoundDevice.IsOpen)
            _ = _wave.Value;
    }

    public string Name { get; }

    /// <summary>In seconds, at normal pitch.</summary>
    public float Length { get; }

    public SoundWave Wave => _wave.Value;

    /// <summary>Whether making its wave takes noticeable time.</summary>
    internal bool IsLong { get; }

    public override string ToString() => Name;
}

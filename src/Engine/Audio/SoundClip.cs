namespace Vyr.Engine;

/// <summary>A sound in memory: 16-bit samples, the channels side by side.</summary>
public sealed class SoundClip(string name, int rate, int channels, short[] samples)
{
    public string Name { get; } = name;

    /// <summary>Samples a second of each channel.</summary>
    public int Rate { get; } = rate;

    /// <summary>1 or 2.</summary>
    public int Channels { get; } = channels;

    public short[] Samples { get; } = samples;

    /// <summary>In seconds, at normal pitch.</summary>
    public float Length => (float)Samples.Length / Channels / Rate;

    public override string ToString() => Name;
}

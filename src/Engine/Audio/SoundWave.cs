namespace Vyr.Engine;

/// <summary>What a sound device plays.</summary>
/// <param name="Rate">Samples a second of each channel.</param>
/// <param name="Channels">1 or 2.</param>
/// <param name="Samples">The channels side by side.</param>
public sealed record SoundWave(int Rate, int Channels, short[] Samples)
{
    /// <summary>In seconds, at normal pitch.</summary>
    public float Length => (float)Samples.Length / Channels / Rate;
}

using NVorbis;

namespace Vyr.Engine;

/// <summary>Compressed sounds, as bundles hold them.</summary>
internal static class OggFile
{
    public const string Extension = ".ogg";

    public static SoundClip Read(AssetFile file)
    {
        using var reader = new VorbisReader(new MemoryStream(file.ReadBytes()));
        var samples = new short[reader.TotalSamples * reader.Channels];
        var piece = new float[reader.SampleRate * reader.Channels];
        for (int done = 0, count; (count = reader.ReadSamples(piece, 0, Math.Min(piece.Length, samples.Length - done))) > 0; done += count)
        {
            for (var i = 0; i < count; i++)
                samples[done + i] = (short)MathF.Round(Math.Clamp(piece[i], -1, 1) * short.MaxValue);
        }

        return new SoundClip(file.Name, new SoundWave(reader.SampleRate, reader.Channels, samples));
    }
}

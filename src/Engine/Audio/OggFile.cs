/*
 * Tells a clip's duration at once but decodes its samples only when the function given to
 * SoundClip runs. Both steps use LengthOf, so duration and samples agree.
 */
using NVorbis;

namespace Vyr.Engine;

/// <summary>Compressed sounds, as bundles hold them.</summary>
internal static class OggFile
{
    public const string Extension = ".ogg";

    /// <summary>The comment that says how many samples count: encoders work in blocks, but loops must meet exactly.</summary>
    public const string LengthTag = "SAMPLES";

    public static SoundClip Read(AssetFile file)
    {
        var bytes = file.ReadBytes();
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var length = LengthOf(reader);
        return new SoundClip(file.Name, (float)length / reader.SampleRate, () => Decode(bytes));
    }

    /// <summary>
    /// Counts samples per channel. A missing or unreadable tag means the whole stream, and a tag
    /// beyond its end is cut to it.
    /// </summary>
    private static long LengthOf(VorbisReader reader) =>
        long.TryParse(reader.Tags.GetTagSingle(LengthTag), out var length) ? Math.Clamp(length, 0, reader.TotalSamples) : reader.TotalSamples;

    private static SoundWave Decode(byte[] bytes)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var samples = new short[LengthOf(reader) * reader.Channels];
        var piece = new float[reader.SampleRate * reader.Channels];
        // Counts values of all channels together. The cap drops what the encoder added behind the
        // length, and a full array asks for 0, which ends the loop.
        for (int done = 0, count; (count = reader.ReadSamples(piece, 0, Math.Min(piece.Length, samples.Length - done))) > 0; done += count)
        {
            // Clamped first, as 1.2 would not fit a short; it becomes 32767.
            for (var i = 0; i < count; i++)
                samples[done + i] = (short)MathF.Round(Math.Clamp(piece[i], -1, 1) * short.MaxValue);
        }

        return new SoundWave(reader.SampleRate, reader.Channels, samples);
    }
}

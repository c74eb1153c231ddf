/*
 * Writes a clip as a WAVE file of uncompressed 16-bit samples, creating its folder if needed; the
 * header comes first and holds sizes worked out from the samples.
 */
using System.Runtime.InteropServices;
using Vyr.Engine;

namespace Vyr.Tools.Sound;

/// <summary>Writes sounds in the form that every player reads.</summary>
internal static class WaveFile
{
    public static void Write(string path, SoundClip clip)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var samples = MemoryMarshal.AsBytes(clip.Wave.Samples.AsSpan());
        var frame = clip.Wave.Channels * sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // Counts the bytes after this field: 4 for "WAVE", 24 for the format chunk and 8 for the
        // data chunk's head, then the samples.
        file.Write(36 + samples.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)clip.Wave.Channels);
        file.Write(clip.Wave.Rate);
        file.Write(clip.Wave.Rate * frame);
        file.Write((short)frame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(samples.Length);
        file.Write(samples);
    }
}

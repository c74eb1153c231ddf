/*
 * Encodes a wave as Ogg Vorbis in memory: three header packets first, then the samples block by
 * block, then the end of the stream. Sound goes into the encoder state, Drain moves finished
 * packets into the Ogg stream, and Flush moves finished pages into the target.
 */
using System.Globalization;
using OggVorbisEncoder;
using Vyr.Engine;

namespace Vyr.Packer;

internal static class OggWriter
{
    /// <summary>
    /// The cache's key and the folder stamp don't cover this value, so a change needs a higher
    /// FolderStamp.PackerVersion to reach music already packed.
    /// </summary>
    private const float Quality = 0.35f;
    private const int Block = 1024;

    // The encoder swallows a block at the beginning, and keeps back what it can't see the end of.
    private const int Before = Block;
    private const int After = 8 * Block;

    public static byte[] Write(SoundWave wave)
    {
        var count = wave.Samples.Length / wave.Channels;
        var comments = new Comments();
        // More is encoded than the wave holds, so the tag carries its true length, counted per
        // channel.
        comments.AddTag(OggFile.LengthTag, count.ToString(CultureInfo.InvariantCulture));
        var info = VorbisInfo.InitVariableBitRate(wave.Channels, wave.Rate, Quality);
        // A fixed serial number keeps the bytes the same for the same wave.
        var stream = new OggStream(1);
        var target = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forced, so that sound starts on a page of its own, as Vorbis demands.
        Flush(stream, target, force: true);

        var state = ProcessingState.Create(info);
        var block = new float[wave.Channels][];
        for (var channel = 0; channel < block.Length; channel++)
            block[channel] = new float[Block];
        // With a count of 10000, 19 blocks are written, from -1024 on.
        for (var start = -Before; start < count + After; start += Block)
        {
            // Music leads into its own beginning, so that the seam can't be heard.
            for (var i = 0; i < Block; i++)
            {
                // Adding count * Before keeps the remainder from being negative: of 10000, place
                // -1024 becomes 8976. As an int, the product would overflow from 2097152 on.
                var place = (int)((start + i + (long)count * Before) % count) * wave.Channels;
                for (var channel = 0; channel < wave.Channels; channel++)
                    block[channel][i] = wave.Samples[place + channel] / 32768f;
            }

            state.WriteData(block, Block, 0);
            Drain(state, stream, target);
        }

        state.WriteEndOfStream();
        Drain(state, stream, target);
        // The last page is seldom full, and would be lost unless forced out.
        Flush(stream, target, force: true);
        return target.ToArray();
    }

    private static void Drain(ProcessingState state, OggStream stream, Stream target)
    {
        while (!stream.Finished && state.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            Flush(stream, target, force: false);
        }
    }

    private static void Flush(OggStream stream, Stream target, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            target.Write(page.Header);
            target.Write(page.Body);
        }
    }
}

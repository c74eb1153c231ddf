/*
 * Serves reads from the unpacked bytes of one chunk at a time. Read copies from _block between
 * _position and _end, and once that range is used up, ReadChunk takes flags, lengths and data from
 * the source in that order. The source may end only before the first byte of a chunk; an end
 * anywhere later throws EndOfStreamException. Both buffers are reused from chunk to chunk, so
 * calls must not overlap.
 */
using K4os.Compression.LZ4;

namespace Norv.Compression;

/// <summary>Unpacks a sequence of LZ4 chunks that runs to the end of the source; the source stays open.</summary>
public sealed class Lz4ChunkReadStream(Stream source) : Stream
{
    private const int LongestNumber = 10;

    private byte[] _block = [];
    private byte[] _packed = [];
    private int _position;
    private int _end;

    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        // Loops because a chunk may unpack to zero bytes, and returning 0 for it would tell the
        // caller that the stream has ended.
        while (_position == _end)
        {
            if (!ReadChunk())
                return 0;
        }
        // Never crosses into the next chunk, so a caller may get fewer bytes than it asked for.
        var part = Math.Min(buffer.Length, _end - _position);
        _block.AsSpan(_position, part).CopyTo(buffer);
        _position += part;
        return part;
    }

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    private bool ReadChunk()
    {
        var first = source.ReadByte();
        if (first < 0)
            return false;
        var flags = ReadNumber(first);
        var length = ReadLength(Lz4Chunk.MaxLength);
        // Empties the readable range before the block is overwritten, so a chunk that fails
        // halfway leaves no bytes to read.
        _position = 0;
        _end = 0;
        if ((flags & Lz4Chunk.Compressed) == 0)
        {
            source.ReadExactly(Reserve(ref _block, length));
        }
        else
        {
            // The unpacked length is the limit for the packed one, which fits the writer: it packs
            // only what gets smaller.
            var packed = Reserve(ref _packed, ReadLength(length));
            source.ReadExactly(packed);
            if (flags >= Lz4Chunk.Passes)
                throw new NotSupportedException("Chunks with multiple passes are not supported.");
            if (length > 0 && LZ4Codec.Decode(packed, Reserve(ref _block, length)) != length)
                throw new InvalidDataException("LZ4 block is corrupted, or invalid length has been given.");
        }
        _end = length;
        return true;
    }

    private int ReadLength(int limit)
    {
        var length = ReadNumber(ReadByteExactly());
        // Compares as ulong before the cast, so a huge number cannot turn into a negative length.
        return length <= (ulong)limit ? (int)length : throw new EndOfStreamException($"A chunk claims {length} bytes, more than {limit}.");
    }

    private ulong ReadNumber(int part)
    {
        ulong value = 0;
        for (var i = 0; ; i++)
        {
            // Seven bits per byte, lowest first: 0xAC 0x02 gives 0x2C + (2 << 7) = 44 + 256 = 300.
            value |= (ulong)(part & 0x7F) << (7 * i);
            // A byte up to 0x7F is the last one. Ten bytes are enough for 64 bits, so a longer run
            // is cut off there.
            if (part <= 0x7F || i == LongestNumber - 1)
                return value;
            part = ReadByteExactly();
        }
    }

    private int ReadByteExactly() => source.ReadByte() is var part and >= 0 ? part : throw new EndOfStreamException();

    /// <summary>
    /// The buffer may be longer than asked for, so callers must use the returned span. Growing
    /// drops the old content.
    /// </summary>
    private static Span<byte> Reserve(ref byte[] buffer, int length)
    {
        if (buffer.Length < length)
            buffer = new byte[length];
        return buffer.AsSpan(0, length);
    }
}

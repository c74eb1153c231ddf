/*
 * Collects written bytes in _block and sends them to the target as chunks that Lz4ChunkReadStream
 * can read. WriteChunk tries to pack the block and stores it plain when that saves nothing. Bytes
 * still in _block go out only through Flush or a later write that finds the block full, so the
 * caller must flush after its last write.
 */
using K4os.Compression.LZ4;

namespace Norv.Compression;

/// <summary>Packs what is written into LZ4 chunks. Flushing ends the current chunk; the target stays open.</summary>
public sealed class Lz4ChunkWriteStream(Stream target) : Stream
{
    private readonly byte[] _block = new byte[Lz4Chunk.MaxLength];
    private readonly byte[] _packed = new byte[Lz4Chunk.MaxLength];
    private int _length;

    public override bool CanRead => false;

    public override bool CanSeek => false;

    public override bool CanWrite => true;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        while (buffer.Length > 0)
        {
            // A full block waits until more data comes: after exactly 1 MiB nothing has been
            // written yet.
            if (_length == _block.Length)
                WriteChunk();
            var part = Math.Min(buffer.Length, _block.Length - _length);
            buffer[..part].CopyTo(_block.AsSpan(_length));
            buffer = buffer[part..];
            _length += part;
        }
    }

    public override void Flush()
    {
        // Without waiting bytes no empty chunk is written, but the target is still flushed.
        if (_length > 0)
            WriteChunk();
        target.Flush();
    }

    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    private void WriteChunk()
    {
        // The room is as large as the data: what does not get smaller does not fit, or is stored as it is.
        var packedLength = LZ4Codec.Encode(_block.AsSpan(0, _length), _packed.AsSpan(0, _length));
        // Encode returns a negative number when the result does not fit, so both tests are needed
        // before the packed form is used.
        if (packedLength > 0 && packedLength < _length)
        {
            WriteNumber(Lz4Chunk.Compressed);
            WriteNumber((uint)_length);
            WriteNumber((uint)packedLength);
            target.Write(_packed, 0, packedLength);
        }
        else
        {
            WriteNumber(0);
            WriteNumber((uint)_length);
            target.Write(_block, 0, _length);
        }
        // Comes after the writes, so the bytes stay in the block if the target throws.
        _length = 0;
    }

    /// <summary>
    /// Writes seven bits per byte, lowest first, with the high bit set on all but the last. The
    /// full length 1048576 becomes 0x80 0x80 0x40; zero still takes one byte.
    /// </summary>
    private void WriteNumber(ulong value)
    {
        for (; value > 0x7F; value >>= 7)
            target.WriteByte((byte)(value | 0x80));
        target.WriteByte((byte)value);
    }
}

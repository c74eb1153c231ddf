using System.Runtime.CompilerServices;
using System.Text;

namespace Norv.Serialization;

/// <summary>
/// Reads little-endian values from a buffer or a stream. Lengths that the data claims are believed only as far as
/// there are bytes for them.
/// </summary>
public sealed class ByteReader
{
    private readonly Stream? _source;
    private byte[] _buffer;
    private int _position;
    private int _end;
    private Nesting _nesting;

    public ByteReader(byte[] buffer, int offset, int count)
    {
        _buffer = [];
        Reset(buffer, offset, count);
    }

    /// <summary>Reads ahead: use one reader for everything that the stream holds.</summary>
    public ByteReader(Stream source)
    {
        ArgumentNullException.ThrowIfNull(source);
        _source = source;
        _buffer = new byte[ushort.MaxValue];
    }

    private int Available => _end - _position;

    public T Read<T>()
        where T : unmanaged
    {
        Require(Unsafe.SizeOf<T>());
        var value = Unsafe.ReadUnaligned<T>(ref _buffer[_position]);
        _position += Unsafe.SizeOf<T>();
        return value;
    }

    /// <summary>Reads the value when the given type code stands before it; otherwise nothing is read.</summary>
    public bool TryRead<T>(uint typeCode, out T value)
        where T : unmanaged
    {
        var size = sizeof(uint) + Unsafe.SizeOf<T>();
        if (Available >= size)
        {
            ref var start = ref _buffer[_position];
            if (Unsafe.ReadUnaligned<uint>(ref start) == typeCode)
            {
                value = Unsafe.ReadUnaligned<T>(ref Unsafe.Add(ref start, sizeof(uint)));
                _position += size;
                return true;
            }
        }
        value = default;
        return false;
    }

    /// <summary>Reads the next number when it is the expected one; otherwise nothing is read.</summary>
    public bool SkipIf(uint expected)
    {
        Require(sizeof(uint));
        if (Unsafe.ReadUnaligned<uint>(ref _buffer[_position]) != expected)
            return false;
        _position += sizeof(uint);
        return true;
    }

    /// <summary>The next bytes; valid until the next read.</summary>
    public ReadOnlySpan<byte> ReadBytes(long size)
    {
        if (size > Array.MaxLength)
            throw new EndOfStreamException();
        Require((int)size);
        var bytes = _buffer.AsSpan(_position, (int)size);
        _position += (int)size;
        return bytes;
    }

    /// <summary>A text behind the 7-bit encoded length of its UTF-8 form.</summary>
    public string ReadString()
    {
        var length = Read7BitEncoded();
        return Encoding.UTF8.GetString(ReadBytes(length));
    }

    internal void Reset(byte[] buffer, int offset, int count)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        ArgumentOutOfRangeException.ThrowIfNegative(offset);
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, buffer.Length - offset);
        _buffer = buffer;
        _position = offset;
        _end = offset + count;
        _nesting = default;
    }

    internal void EnterValue() => _nesting.Enter();

    internal void LeaveValue() => _nesting.Leave();

    /// <summary>
    /// How many of the claimed elements, each of at least the given size, to make room for now. A stream does not say
    /// how much is to come, so room for its elements grows while they arrive.
    /// </summary>
    internal int RoomFor(uint count, int elementSize)
    {
        if (count > Array.MaxLength || (_source == null && (long)count * elementSize > Available))
            throw new EndOfStreamException();
        return _source == null ? (int)count : (int)Math.Min(count, 1024);
    }

    /// <summary>Makes room for the element at the index when <see cref="RoomFor"/> gave less than was claimed.</summary>
    internal static void Extend<T>(ref T[] elements, int index, uint count)
    {
        if (index == elements.Length)
            Array.Resize(ref elements, (int)Math.Min(count, elements.Length * 2L));
    }

    private int Read7BitEncoded()
    {
        uint value = 0;
        for (var shift = 0; shift < 35; shift += 7)
        {
            var part = Read<byte>();
            value |= (part & 0x7Fu) << shift;
            if (part > 0x7F)
                continue;
            if (value > int.MaxValue || (shift == 28 && part > 0x07))
                break;
            return (int)value;
        }
        throw new FormatException("The length of a text is malformed.");
    }

    private void Require(int size)
    {
        if (Available < size)
            Refill(size);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Refill(int size)
    {
        if (_source == null)
            throw new EndOfStreamException();
        _buffer.AsSpan(_position, Available).CopyTo(_buffer);
        _end = Available;
        _position = 0;
        while (_end < size)
        {
            if (_end == _buffer.Length)
                Array.Resize(ref _buffer, (int)Math.Min(_buffer.Length * 2L, Array.MaxLength));
            var read = _source.Read(_buffer, _end, _buffer.Length - _end);
            if (read == 0)
                throw new EndOfStreamException();
            _end += read;
        }
    }
}

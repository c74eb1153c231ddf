using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Norv.Serialization;

/// <summary>
/// Writes little-endian values into a buffer that grows and can be used again, or through it into a stream.
/// </summary>
public sealed class ByteWriter
{
    // Unpaired surrogates must not turn into other characters unnoticed.
    private static readonly UTF8Encoding Utf8 = new(false, true);

    private readonly Stream? _target;
    private byte[] _buffer = new byte[ushort.MaxValue];
    private int _position;
    private Nesting _nesting;

    public ByteWriter()
    {
    }

    /// <summary>Call <see cref="Flush"/> at the end: the writer collects bytes before it hands them on.</summary>
    public ByteWriter(Stream target)
    {
        ArgumentNullException.ThrowIfNull(target);
        _target = target;
    }

    /// <summary>What stands in the buffer; valid until the next write.</summary>
    public ReadOnlySpan<byte> Written => _buffer.AsSpan(0, _position);

    public void Reset()
    {
        _position = 0;
        _nesting = default;
    }

    public void Flush()
    {
        if (_target == null)
            return;
        _target.Write(_buffer, 0, _position);
        _position = 0;
    }

    public void Write<T>(T value)
        where T : unmanaged
    {
        if (_buffer.Length - _position < Unsafe.SizeOf<T>())
            MakeRoom(Unsafe.SizeOf<T>());
        Unsafe.WriteUnaligned(ref _buffer[_position], value);
        _position += Unsafe.SizeOf<T>();
    }

    /// <summary>A value behind its type code.</summary>
    public void Write<T>(uint typeCode, T value)
        where T : unmanaged
    {
        var size = sizeof(uint) + Unsafe.SizeOf<T>();
        if (_buffer.Length - _position < size)
            MakeRoom(size);
        ref var start = ref _buffer[_position];
        Unsafe.WriteUnaligned(ref start, typeCode);
        Unsafe.WriteUnaligned(ref Unsafe.Add(ref start, sizeof(uint)), value);
        _position += size;
    }

    public void Write<T>(ReadOnlySpan<T> values)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(values);
        bytes.CopyTo(Claim(bytes.Length));
    }

    /// <summary>The length of the text's UTF-8 form as a 7-bit encoded number, then that form.</summary>
    public void Write(string text)
    {
        var length = Utf8.GetByteCount(text);
        Write7BitEncoded((uint)length);
        Utf8.GetBytes(text, Claim(length));
    }

    internal void EnterValue() => _nesting.Enter();

    internal void LeaveValue() => _nesting.Leave();

    private void Write7BitEncoded(uint value)
    {
        while (value > 0x7F)
        {
            Write((byte)(value | 0x80));
            value >>= 7;
        }
        Write((byte)value);
    }

    private Span<byte> Claim(int size)
    {
        if (_buffer.Length - _position < size)
            MakeRoom(size);
        var claimed = _buffer.AsSpan(_position, size);
        _position += size;
        return claimed;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void MakeRoom(int size)
    {
        Flush();
        if (_buffer.Length - _position < size)
            Array.Resize(ref _buffer, (int)Math.Min(BitOperations.RoundUpToPowerOf2((ulong)_position + (ulong)size), (ulong)Array.MaxLength));
    }
}

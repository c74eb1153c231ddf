/*
 * Moves whole arrays of fixed-size numbers as raw memory, without a call per element. The generic
 * base does the copying, and the sealed classes below only fix the element type so that
 * BuiltInFormatters can create them.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Norv.Serialization.Formatters;

/// <summary>Arrays whose memory is their wire form: copied in one go.</summary>
public abstract class BlockArrayFormatter<T> : PrimitiveArrayFormatterBase<T>
    where T : unmanaged
{
    protected override void WriteElements(ByteWriter writer, T[] elements) => writer.Write<T>(elements);

    /// <summary>
    /// The byte size is computed as a long, so a huge count reaches the limit check in ReadBytes
    /// unwrapped; 3 ints ask for 12 bytes. ToArray must copy, because the span points into the
    /// reader's buffer and is valid only until the next read.
    /// </summary>
    protected override T[] ReadElements(ByteReader reader, uint count) =>
        MemoryMarshal.Cast<byte, T>(reader.ReadBytes((long)count * Unsafe.SizeOf<T>())).ToArray();
}

public sealed class SByteArrayFormatter : BlockArrayFormatter<sbyte>;

public sealed class Int16ArrayFormatter : BlockArrayFormatter<short>;

public sealed class Int32ArrayFormatter : BlockArrayFormatter<int>;

public sealed class Int64ArrayFormatter : BlockArrayFormatter<long>;

public sealed class ByteArrayFormatter : BlockArrayFormatter<byte>;

public sealed class UInt16ArrayFormatter : BlockArrayFormatter<ushort>;

public sealed class UInt32ArrayFormatter : BlockArrayFormatter<uint>;

public sealed class UInt64ArrayFormatter : BlockArrayFormatter<ulong>;

public sealed class SingleArrayFormatter : BlockArrayFormatter<float>;

public sealed class DoubleArrayFormatter : BlockArrayFormatter<double>;

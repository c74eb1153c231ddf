/*
 * Copies from the source's current position to its end, leaving both streams open, and fills byte
 * arrays.
 */
namespace Norv.Utilities;

public static partial class Utility
{
    private const int CopyBufferSize = 4096;

    public static void CopyTo(Stream source, Stream destination) => source.CopyTo(destination, CopyBufferSize);

    public static void MemSet(byte[] array, byte value)
    {
        // A null array would otherwise become an empty span and pass unnoticed.
        ArgumentNullException.ThrowIfNull(array);
        array.AsSpan().Fill(value);
    }
}

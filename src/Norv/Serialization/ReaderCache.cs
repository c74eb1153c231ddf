namespace Norv.Serialization;

/// <summary>One reader for each thread.</summary>
internal static class ReaderCache
{
    [ThreadStatic]
    private static ByteReader? _reader;

    public static ByteReader Get(byte[] buffer, int offset, int count)
    {
        var reader = _reader ??= new ByteReader([], 0, 0);
        reader.Reset(buffer, offset, count);
        return reader;
    }
}

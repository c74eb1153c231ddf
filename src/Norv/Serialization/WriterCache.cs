namespace Norv.Serialization;

/// <summary>One writer for each thread, so that a message needs no buffer of its own.</summary>
internal static class WriterCache
{
    [ThreadStatic]
    private static ByteWriter? _writer;

    /// <summary>The thread's writer, emptied. A second call takes it away from the first caller.</summary>
    public static ByteWriter Get()
    {
        var writer = _writer ??= new ByteWriter();
        writer.Reset();
        return writer;
    }
}

using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Bench.Wire;

/// <summary>MessagePack's standard forms, but identifiers and dates in binary, which is faster than its default.</summary>
internal sealed class BinaryResolver : IFormatterResolver
{
    public static readonly BinaryResolver Instance = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => Cache<T>.Formatter;

    private static class Cache<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter =
            NativeGuidResolver.Instance.GetFormatter<T>()
            ?? NativeDateTimeResolver.Instance.GetFormatter<T>()
            ?? StandardResolver.Instance.GetFormatter<T>();
    }
}

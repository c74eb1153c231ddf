/*
 * Supplies the formatters that DefaultTypeResolver caches in its constructor, before it answers
 * any lookup. Since the cache is asked first, these take precedence over the generic enum, array
 * and object formatters.
 */
namespace Norv.Serialization.Formatters;

/// <summary>The formatters that every resolver starts with; the others are made for a type when it is needed.</summary>
internal static class BuiltInFormatters
{
    /// <summary>
    /// Every entry needs its own type code, or caching throws. String must be listed: it has no
    /// parameterless constructor, so the resolver could not make a formatter for it. An int[] uses
    /// the block copy here, while a string[] gets an ArrayFormatter.
    /// </summary>
    public static IEnumerable<IFormatter> Create() =>
    [
        new BooleanFormatter(), new SByteFormatter(), new Int16Formatter(), new Int32Formatter(), new Int64Formatter(),
        new ByteFormatter(), new UInt16Formatter(), new UInt32Formatter(), new UInt64Formatter(), new CharFormatter(),
        new SingleFormatter(), new DoubleFormatter(), new DecimalFormatter(),
        new BooleanArrayFormatter(), new SByteArrayFormatter(), new Int16ArrayFormatter(), new Int32ArrayFormatter(),
        new Int64ArrayFormatter(), new ByteArrayFormatter(), new UInt16ArrayFormatter(), new UInt32ArrayFormatter(),
        new UInt64ArrayFormatter(), new CharArrayFormatter(), new SingleArrayFormatter(), new DoubleArrayFormatter(),
        new DecimalArrayFormatter(),
        new StringFormatter(), new GuidFormatter(), new TimeSpanFormatter(), new DateTimeFormatter(), new DateTimeOffsetFormatter(),
    ];
}

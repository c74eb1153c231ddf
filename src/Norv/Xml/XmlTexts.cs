/*
 * Supplies the ready-made converters from which XmlText fills its dictionary of types. PlainText
 * wraps a pair of functions, mostly from XmlConvert, while NumberText covers the whole numbers
 * with one generic parser. Errors in parsing are let through, and the serializer decides what
 * becomes of them.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;

namespace Norv.Xml;

/// <summary>The text forms of the plain kinds, the same in every culture.</summary>
internal static class XmlTexts
{
    /// <summary>
    /// A type may be listed once only, as XmlText makes a dictionary of these by type. A type that
    /// is missing here, and is neither an enum nor an array of types with a text form, counts as a
    /// record.
    /// </summary>
    public static IEnumerable<XmlText> BuiltIn =>
    [
        new PlainText<string>(text => text.ToString(), value => value),
        new PlainText<bool>(text => XmlConvert.ToBoolean(text.ToString()), XmlConvert.ToString),
        new NumberText<sbyte>(),
        new NumberText<byte>(),
        new NumberText<short>(),
        new NumberText<ushort>(),
        new NumberText<int>(),
        new NumberText<uint>(),
        new NumberText<long>(),
        new NumberText<ulong>(),
        new PlainText<float>(text => XmlConvert.ToSingle(text.ToString()), XmlConvert.ToString),
        new PlainText<double>(text => XmlConvert.ToDouble(text.ToString()), XmlConvert.ToString),
        new PlainText<decimal>(text => XmlConvert.ToDecimal(text.ToString()), XmlConvert.ToString),
        new PlainText<Guid>(text => XmlConvert.ToGuid(text.ToString()), XmlConvert.ToString),
        new PlainText<TimeSpan>(text => XmlConvert.ToTimeSpan(text.ToString()), XmlConvert.ToString),
        new PlainText<DateTime>(
            text => XmlConvert.ToDateTime(text.ToString(), XmlDateTimeSerializationMode.RoundtripKind),
            value => XmlConvert.ToString(value, XmlDateTimeSerializationMode.RoundtripKind)),
    ];

    private delegate T TextParser<out T>(ReadOnlySpan<char> text);

    private sealed class PlainText<T>(TextParser<T> parse, Func<T, string> format) : XmlText<T>
    {
        public override T Parse(ReadOnlySpan<char> text) => parse(text);

        /// <summary>
        /// The cast unboxes, so the value must be exactly a T and not null.
        /// </summary>
        public override string Format(object value) => format((T)value);
    }

    private sealed class NumberText<T> : XmlText<T>
        where T : struct, INumberBase<T>
    {
        /// <summary>
        /// Takes blanks around the number and a leading sign, but no decimal point or group signs.
        /// For a byte, " 12 " gives 12, "1.5" throws a FormatException and "300" an
        /// OverflowException.
        /// </summary>
        public override T Parse(ReadOnlySpan<char> text) => T.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

        public override string Format(object value) => ((T)value).ToString(null, CultureInfo.InvariantCulture);
    }
}

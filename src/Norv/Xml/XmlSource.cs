using System.Buffers;
using System.Text;
using System.Text.RegularExpressions;

namespace Norv.Xml;

/// <summary>
/// The text of a document in a stream: decoded by its byte order mark, else by its declaration, else as UTF-8.
/// The text is valid until the source is disposed; its memory serves the next document.
/// </summary>
internal sealed partial class XmlSource : IDisposable
{
    private const int DeclarationLength = 128;

    private static readonly Encoding Utf8 = new UTF8Encoding(true, true);

    // UTF-32 before UTF-16, whose mark is the beginning of the other's.
    private static readonly Encoding[] Marked = [Utf8, Encoding.UTF32, Encoding.Unicode, Encoding.BigEndianUnicode];

    private readonly char[] _chars;
    private readonly int _length;

    public XmlSource(Stream stream)
    {
        var bytes = ReadToEnd(stream, out var count);
        try
        {
            var encoding = FindEncoding(bytes.AsSpan(0, count), out var markLength);
            _chars = ArrayPool<char>.Shared.Rent(encoding.GetMaxCharCount(count - markLength));
            _length = encoding.GetChars(bytes, markLength, count - markLength, _chars, 0);
        }
        catch (DecoderFallbackException error)
        {
            var line = 1 + bytes.AsSpan(0, error.Index).Count((byte)'\n');
            throw new DecoderFallbackException($"line {line}: a letter can't be read. Save the file as UTF-8.", error.BytesUnknown, error.Index);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    public ReadOnlySpan<char> Text => _chars.AsSpan(0, _length);

    [GeneratedRegex("""^<\?xml[^>]*\sencoding\s*=\s*["'](?<name>[\w.-]+)""")]
    private static partial Regex Declaration { get; }

    public void Dispose() => ArrayPool<char>.Shared.Return(_chars);

    private static byte[] ReadToEnd(Stream stream, out int count)
    {
        // One byte more than there is, so that the end is found without growing.
        var expected = stream.CanSeek ? Math.Clamp(stream.Length - stream.Position + 1, 1, Array.MaxLength) : ushort.MaxValue;
        var bytes = ArrayPool<byte>.Shared.Rent((int)expected);
        count = 0;
        while (stream.Read(bytes, count, bytes.Length - count) is var read and > 0)
        {
            count += read;
            if (count < bytes.Length)
                continue;
            var larger = ArrayPool<byte>.Shared.Rent((int)Math.Min(count * 2L, Array.MaxLength));
            bytes.CopyTo(larger, 0);
            ArrayPool<byte>.Shared.Return(bytes);
            bytes = larger;
        }
        return bytes;
    }

    private static Encoding FindEncoding(ReadOnlySpan<byte> bytes, out int markLength)
    {
        foreach (var encoding in Marked)
        {
            markLength = encoding.Preamble.Length;
            if (bytes.StartsWith(encoding.Preamble))
                return encoding;
        }
        markLength = 0;
        var beginning = Encoding.Latin1.GetString(bytes[..Math.Min(bytes.Length, DeclarationLength)]);
        var name = Declaration.Match(beginning).Groups["name"].Value;
        return name.Length == 0 || name.Equals("utf-8", StringComparison.OrdinalIgnoreCase) ? Utf8 : Encoding.GetEncoding(name);
    }
}

/*
 * Splits XML text into starts, texts and ends on demand, without building a tree. Read gives the
 * next node; after a start the caller may take attributes through ReadAttribute, and the next Read
 * passes over the rest. Name and Value are replaced as reading moves on and may be slices of the
 * document, so they must be used or copied in time. The scanner is a struct with a moving position
 * and has to be handed on by reference, since a copy would advance alone.
 */
using System.Buffers;
using System.Xml;

namespace Norv.Xml;

/// <summary>
/// Steps through an XML document in memory. Game data is mostly short attributes; taking their texts in place, instead of
/// making a string of each, loads it in a fraction of the time that the platform's reader needs.
/// Document type definitions are refused.
/// </summary>
internal ref partial struct XmlScanner(ReadOnlySpan<char> xml)
{
    private const string Controls =
        "\0\x01\x02\x03\x04\x05\x06\x07\x08\x0B\x0C\x0E\x0F\x10\x11\x12\x13\x14\x15\x16\x17\x18\x19\x1A\x1B\x1C\x1D\x1E\x1F";

    /// <summary>
    /// Whatever ends an attribute value or keeps it from being taken as it stands. If the first hit
    /// is the closing quote, there is nothing to decode.
    /// </summary>
    private static readonly SearchValues<char> EndOrSpecial = SearchValues.Create("\"'<&\t\r\n" + Controls);
    private static readonly SearchValues<char> Illegal = SearchValues.Create(Controls);

    private static readonly byte[] NameCharacters =
        Enumerable.Range(0, 128).Select(c => char.IsAsciiLetterOrDigit((char)c) || "_-.:".Contains((char)c) ? (byte)1 : (byte)0).ToArray();

    private readonly ReadOnlySpan<char> _xml = xml;
    /// <summary>
    /// Places of the names of open elements, innermost on top. A place costs no string, and lets
    /// ReadEnd point its error at the start tag.
    /// </summary>
    private readonly Stack<(int Start, int Length)> _open = new();
    private int _position;
    /// <summary>
    /// Where the current item begins; Error reports this place, not _position, which may be further
    /// on.
    /// </summary>
    private int _itemStart;
    private bool _inTag;
    /// <summary>
    /// Set by "/&gt;": the start has been given out, and the next Read still owes its End.
    /// </summary>
    private bool _isEmpty;
    private bool _rootRead;

    /// <summary>Name of the element or attribute that was read last.</summary>
    public ReadOnlySpan<char> Name { get; private set; }

    /// <summary>Value of the attribute, or the text, that was read last.</summary>
    public ReadOnlySpan<char> Value { get; private set; }

    /// <summary>
    /// The '\0' past the end matches nothing that the callers look for, so a document cut off
    /// inside a tag ends in an error and not out of range.
    /// </summary>
    private readonly char Current => _position < _xml.Length ? _xml[_position] : '\0';

    /// <summary>Moves to the next node. An empty element has an end too; attributes that were not asked for are passed over.</summary>
    public XmlScannerNode Read()
    {
        // Finishes the start tag first, as only its last characters tell whether the element is
        // empty.
        while (_inTag)
            ReadAttribute();
        if (_isEmpty)
        {
            _isEmpty = false;
            _open.Pop();
            return XmlScannerNode.End;
        }
        while (_position < _xml.Length)
        {
            _itemStart = _position;
            var rest = _xml[_position..];
            if (rest[0] != '<')
            {
                if (ReadText(rest))
                    return XmlScannerNode.Text;
            }
            else if (rest.StartsWith("</"))
            {
                ReadEnd();
                return XmlScannerNode.End;
            }
            else if (rest.StartsWith("<!--"))
            {
                TakeUntil("<!--", "-->");
            }
            else if (rest.StartsWith("<?"))
            {
                TakeUntil("<?", "?>");
            }
            else if (rest.StartsWith("<![CDATA[") && _open.Count > 0)
            {
                Value = NormalizeLines(TakeUntil("<![CDATA[", "]]>"));
                return XmlScannerNode.Text;
            }
            else
            {
                // CDATA outside the root and document type definitions arrive here too, and fail
                // in ReadStart, because '!' can't begin a name.
                ReadStart();
                return XmlScannerNode.Start;
            }
        }
        if (_open.Count > 0 || !_rootRead)
            throw Error("Unexpected end of the document.");
        return XmlScannerNode.None;
    }

    /// <summary>Moves to the next attribute of the element just started; false when there is none left.</summary>
    public bool ReadAttribute()
    {
        if (!_inTag)
            return false;
        // Tells whether a blank was skipped: b="1"c="2" is refused. The end of the tag is looked
        // for first, as it needs no blank.
        var before = _position;
        SkipSpace();
        _itemStart = _position;
        switch (Current)
        {
            case '>':
                _position++;
                _inTag = false;
                return false;
            case '/':
                _position++;
                Expect('>');
                _inTag = false;
                _isEmpty = true;
                return false;
        }
        if (_position == before)
            throw Error("A blank is missing.");
        Name = ReadName();
        SkipSpace();
        Expect('=');
        SkipSpace();
        var quote = Current;
        if (quote is not ('"' or '\''))
            throw Error("A quotation mark is missing.");
        _position++;
        var rest = _xml[_position..];
        var length = rest.IndexOfAny(EndOrSpecial);
        if (length >= 0 && rest[length] == quote)
        {
            Value = rest[..length];
        }
        else
        {
            // Something special came before the closing quote, or there is none. In "it's" the
            // apostrophe is the first hit, so the real end is searched for and the value decoded.
            // A '<' inside suggests that the quote found belongs to a later tag.
            length = rest.IndexOf(quote);
            if (length < 0 || rest[..length].Contains('<'))
                throw Error("A quotation mark is missing.");
            Value = Decode(rest[..length], true);
        }
        _position += length + 1;
        return true;
    }

    /// <summary>An error at the item that was read last, with its line and column counted from 1.</summary>
    public readonly XmlException Error(string message, Exception? inner = null)
    {
        int line = 1, lineStart = 0;
        for (var i = 0; i < _itemStart; i++)
        {
            if (_xml[i] != '\n' && (_xml[i] != '\r' || (i + 1 < _xml.Length && _xml[i + 1] == '\n')))
                continue;
            line++;
            lineStart = i + 1;
        }
        return new XmlException(message, inner, line, _itemStart - lineStart + 1);
    }

    private void ReadStart()
    {
        _position++;
        if (_rootRead && _open.Count == 0)
            throw Error("There are several root elements.");
        _rootRead = true;
        var start = _position;
        // The place is kept without the '<', so that ReadEnd can compare the names directly.
        Name = ReadName();
        _open.Push((start, Name.Length));
        _inTag = true;
    }

    private void ReadEnd()
    {
        _position += 2;
        var name = ReadName();
        if (!_open.TryPop(out var open))
            throw Error($"</{name}> ends nothing.");
        if (!name.SequenceEqual(_xml.Slice(open.Start, open.Length)))
        {
            // Mended there, and not where it is noticed.
            _itemStart = open.Start - 1;
            throw Error($"<{_xml.Slice(open.Start, open.Length)}> is still open at </{name}>.");
        }

        SkipSpace();
        Expect('>');
    }

    /// <summary>Blanks between elements are no text.</summary>
    private bool ReadText(ReadOnlySpan<char> rest)
    {
        var length = rest.IndexOf('<');
        var text = length < 0 ? rest : rest[..length];
        _position += text.Length;
        // Trimmed for this test only: a text with anything else in it keeps its outer blanks.
        if (text.Trim(" \t\r\n").IsEmpty)
            return false;
        // Read set this to the first blank; an error should point at the first visible character.
        _itemStart += text.IndexOfAnyExcept(" \t\r\n");
        if (_open.Count == 0)
            throw Error("There is text outside the root element.");
        Value = Decode(text, false);
        return true;
    }

    private ReadOnlySpan<char> TakeUntil(string begin, string end)
    {
        // The search begins behind the opening mark, so that its own dashes can't serve as the end
        // of a comment.
        var rest = _xml[(_position + begin.Length)..];
        var length = rest.IndexOf(end);
        if (length < 0)
            throw Error($"'{end}' is missing.");
        _position += begin.Length + length + end.Length;
        return rest[..length];
    }

    private ReadOnlySpan<char> ReadName()
    {
        var rest = _xml[_position..];
        var length = 0;
        // The test for letters beyond ASCII must come first: the table has 128 entries, and they
        // would fall outside it.
        while (length < rest.Length && (rest[length] > '\x7F' || NameCharacters[rest[length]] != 0))
            length++;
        if (length == 0 || rest[0] is (>= '0' and <= '9') or '-' or '.')
            throw Error("A name was expected.");
        _position += length;
        return rest[..length];
    }

    private void SkipSpace()
    {
        while (Current is ' ' or '\t' or '\r' or '\n')
            _position++;
    }

    private void Expect(char expected)
    {
        if (Current != expected)
            throw Error($"'{expected}' was expected.");
        _position++;
    }
}

/*
 * Turns XML text into a record in one forward pass, and a record back into XML. Deserialize hands
 * one scanner by reference to ReadRecord, which sets the attributes, then the child elements;
 * ReadValue parses a text or calls ReadRecord again for a nested record. The methods that read an
 * element begin just after its start and return just after its end, which keeps parent and child
 * in step. Writing mirrors this: WriteContent and WriteElement call each other down the record.
 */
using System.Runtime.CompilerServices;
using System.Text;
using System.Xml;

namespace Norv.Xml;

/// <summary>Reads and writes one XML document as a record. Names that no mapping knows are skipped.</summary>
public sealed class XmlRecordSerializer
{
    private static readonly XmlWriterSettings WriterSettings = new() { Indent = true, Encoding = new UTF8Encoding(false) };

    private readonly XmlRecordMap _map;

    internal XmlRecordSerializer(XmlRecordMap map) => _map = map;

    /// <summary>Raised with the name and the place of every attribute or element that is skipped.</summary>
    public event Action<string, XmlException>? UnknownName;

    /// <summary>
    /// Raised with the record, the name and the place of every value that does not convert. It is left out, and reading goes on;
    /// if nobody listens, the first one ends it.
    /// </summary>
    public event Action<object, string, XmlException>? UnreadableValue;

    /// <summary>Raised with the place of every text that stands between elements, and is skipped.</summary>
    public event Action<XmlException>? StrayText;

    /// <summary>Raised with every record and the place where it begins, before its values are read.</summary>
    public event Action<object, XmlException>? RecordFound;

    /// <exception cref="InvalidOperationException">The document is malformed, or a value does not convert.</exception>
    public object Deserialize(ReadOnlySpan<char> xml)
    {
        var scanner = new XmlScanner(xml);
        try
        {
            scanner.Read();
            if (!scanner.Name.SequenceEqual(_map.RootName))
                throw scanner.Error($"<{scanner.Name}> was not expected.");
            var record = ReadRecord(ref scanner, _map);
            // Reads on past the root: a second root, an end tag too many or text there throws,
            // while blanks and comments pass.
            scanner.Read();
            return record;
        }
        catch (Exception error) when (error is XmlException || IsOfValue(error))
        {
            // An XmlException brings its own place; a value error has none and gets that of the
            // item the scanner read last.
            var place = error as XmlException ?? scanner.Error(error.Message);
            throw new InvalidOperationException($"There is an error in XML document ({place.LineNumber}, {place.LinePosition}).", error);
        }
    }

    public void Serialize(Stream stream, object record)
    {
        using var writer = XmlWriter.Create(stream, WriterSettings);
        writer.WriteStartElement(_map.RootName);
        WriteContent(writer, _map, record);
        writer.WriteEndElement();
    }

    private object ReadRecord(ref XmlScanner scanner, XmlRecordMap map)
    {
        var record = map.CreateRecord();
        // Comes before the attributes are read, while the scanner's place is still the '<' of the
        // record. Without a listener the place is not worked out, which spares counting lines from
        // the start of the document.
        RecordFound?.Invoke(record, scanner.Error("A record."));
        // The search is passed the index after the last match: 0 at first, 3 after a match at 2.
        // An unknown attribute leaves it alone.
        var last = -1;
        while (scanner.ReadAttribute())
        {
            var index = map.FindAttribute(scanner.Name, last + 1);
            if (index < 0)
            {
                UnknownName?.Invoke(scanner.Name.ToString(), scanner.Error("Unknown attribute."));
                continue;
            }
            if (UnreadableValue == null)
                map.SetAttribute(record, index, scanner.Value);
            else
                TrySetAttribute(ref scanner, map, record, index);
            last = index;
        }

        // Items are gathered until the element ends, because an array needs its length and other
        // elements may stand between the items. A repeated member without an element is not set
        // here.
        Dictionary<XmlRecordMember, List<object?>>? lists = null;
        // Children are read through their own ends, so the End seen here is this record's.
        for (var node = scanner.Read(); node != XmlScannerNode.End; node = scanner.Read())
        {
            if (node != XmlScannerNode.Start)
            {
                StrayText?.Invoke(scanner.Error("Stray text."));
                continue;
            }
            if (map.FindElement(scanner.Name) is not { } member)
            {
                UnknownName?.Invoke(scanner.Name.ToString(), scanner.Error("Unknown element."));
                ReadText(ref scanner);
            }
            else if (!member.IsRepeated)
            {
                member.Set(record, ReadValue(ref scanner, record, member));
            }
            else
            {
                lists ??= [];
                if (!lists.TryGetValue(member, out var items))
                    lists.Add(member, items = []);
                items.Add(ReadValue(ref scanner, record, member));
            }
        }
        if (lists == null)
            return record;
        foreach (var (member, items) in lists)
            member.SetItems(record, items);
        return record;
    }

    private void TrySetAttribute(ref XmlScanner scanner, XmlRecordMap map, object record, int index)
    {
        try
        {
            map.SetAttribute(record, index, scanner.Value);
        }
        catch (Exception error) when (IsOfValue(error))
        {
            UnreadableValue!(record, scanner.Name.ToString(), scanner.Error(error.Message));
        }
    }

    private object? ReadValue(ref XmlScanner scanner, object record, XmlRecordMember member)
    {
        if (member.Text != null)
        {
            // Read before the try, so that the scanner has already left the element when its value
            // fails, and reading can go on.
            var text = ReadText(ref scanner);
            try
            {
                return member.Text.ParseObject(text);
            }
            catch (Exception error) when (UnreadableValue != null && IsOfValue(error))
            {
                UnreadableValue(record, member.Name, scanner.Error(error.Message));
                // For a single member this null replaces the value, and a value type gets its
                // default. In a list it keeps the place: three items with a bad second still make
                // an array of three.
                return null;
            }
        }
        // Nesting in the document becomes recursion here; this throws while there is still stack
        // left, where an overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return ReadRecord(ref scanner, XmlRecordMap.Of(member.ValueType));
    }

    private static bool IsOfValue(Exception error) => error is FormatException or OverflowException or ArgumentException;

    /// <summary>Reads to the end of the element just started and gives its own text.</summary>
    private static string ReadText(ref XmlScanner scanner)
    {
        var text = "";
        // The text may come in pieces, split by comments, CDATA or children. With x, a child
        // holding y, then z, the result is "xz", as y stands at depth 2.
        for (var depth = 1; depth > 0;)
        {
            var node = scanner.Read();
            if (node == XmlScannerNode.Text && depth == 1)
                text += scanner.Value.ToString();
            else if (node != XmlScannerNode.Text)
                depth += node == XmlScannerNode.Start ? 1 : -1;
        }
        return text;
    }

    private static void WriteContent(XmlWriter writer, XmlRecordMap map, object record)
    {
        // Attributes go first, because XmlWriter takes none once content has begun. Text is not
        // null here: XmlRecordMember refuses an attribute that has no text form.
        foreach (var member in map.Attributes)
        {
            if (member.Get(record) is { } value)
                writer.WriteAttributeString(member.Name, member.Text!.Format(value));
        }
        foreach (var member in map.Elements)
        {
            foreach (var value in member.GetItems(record))
                WriteElement(writer, member, value);
        }
    }

    private static void WriteElement(XmlWriter writer, XmlRecordMember member, object value)
    {
        writer.WriteStartElement(member.Name);
        if (member.Text != null)
            writer.WriteString(member.Text.Format(value));
        else
            WriteContent(writer, XmlRecordMap.Of(member.ValueType), value);
        writer.WriteEndElement();
    }
}

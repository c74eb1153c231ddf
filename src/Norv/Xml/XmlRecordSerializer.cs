using System.Runtime.CompilerServices;
using System.Text;
using System.Xml;

namespace Norv.Xml;

/// <summary>Reads and writes one XML document as a record. Names that no mapping knows are skipped.</summary>
public sealed class XmlRecordSerializer
{
    private static readonly XmlReaderSettings ReaderSettings = new()
    {
        IgnoreComments = true,
        IgnoreProcessingInstructions = true,
        IgnoreWhitespace = true,
    };

    private static readonly XmlWriterSettings WriterSettings = new() { Indent = true, Encoding = new UTF8Encoding(false) };

    private readonly XmlRecordMap _map;

    internal XmlRecordSerializer(XmlRecordMap map) => _map = map;

    /// <summary>Raised with the name and the line of every attribute or element that is skipped.</summary>
    public event Action<string, int>? UnknownName;

    public object Deserialize(TextReader text)
    {
        using var reader = XmlReader.Create(text, ReaderSettings);
        return Deserialize(reader);
    }

    public object Deserialize(Stream stream)
    {
        using var reader = XmlReader.Create(stream, ReaderSettings);
        return Deserialize(reader);
    }

    public void Serialize(Stream stream, object record)
    {
        using var writer = XmlWriter.Create(stream, WriterSettings);
        writer.WriteStartElement(_map.RootName);
        WriteContent(writer, _map, record);
        writer.WriteEndElement();
    }

    private object Deserialize(XmlReader reader)
    {
        try
        {
            reader.MoveToContent();
            if (reader.NodeType != XmlNodeType.Element || reader.LocalName != _map.RootName)
                throw new FormatException($"<{reader.LocalName}> was not expected.");
            return ReadRecord(reader, _map);
        }
        catch (Exception error) when (error is XmlException or FormatException or OverflowException or ArgumentException)
        {
            var position = (IXmlLineInfo)reader;
            throw new InvalidOperationException(
                $"There is an error in XML document ({position.LineNumber}, {position.LinePosition}).", error);
        }
    }

    private object ReadRecord(XmlReader reader, XmlRecordMap map)
    {
        var record = Activator.CreateInstance(map.Type)!;
        var next = 0;
        while (reader.MoveToNextAttribute())
        {
            if (map.FindAttribute(reader.LocalName, ref next) is { } member)
                member.Set(record, member.Text!.Parse(reader.Value));
            else
                ReportUnknown(reader);
        }
        reader.MoveToElement();
        if (reader.IsEmptyElement)
            reader.Read();
        else
            ReadElements(reader, map, record);
        return record;
    }

    private void ReadElements(XmlReader reader, XmlRecordMap map, object record)
    {
        Dictionary<XmlRecordMember, List<object>>? lists = null;
        reader.Read();
        while (reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType != XmlNodeType.Element)
            {
                reader.Read();
            }
            else if (map.FindElement(reader.LocalName) is not { } member)
            {
                ReportUnknown(reader);
                reader.Skip();
            }
            else if (!member.IsRepeated)
            {
                member.Set(record, ReadValue(reader, member));
            }
            else
            {
                lists ??= [];
                if (!lists.TryGetValue(member, out var items))
                    lists.Add(member, items = []);
                items.Add(ReadValue(reader, member));
            }
        }
        reader.Read();

        foreach (var (member, items) in lists ?? [])
        {
            var array = Array.CreateInstance(member.ValueType, items.Count);
            for (var i = 0; i < items.Count; i++)
                array.SetValue(items[i], i);
            member.Set(record, array);
        }
    }

    private object ReadValue(XmlReader reader, XmlRecordMember member)
    {
        if (member.Text != null)
            return member.Text.Parse(reader.ReadElementContentAsString());
        RuntimeHelpers.EnsureSufficientExecutionStack();
        return ReadRecord(reader, XmlRecordMap.Of(member.ValueType));
    }

    private void ReportUnknown(XmlReader reader) => UnknownName?.Invoke(reader.Name, ((IXmlLineInfo)reader).LineNumber);

    private static void WriteContent(XmlWriter writer, XmlRecordMap map, object record)
    {
        foreach (var member in map.Attributes)
            if (member.Get(record) is { } value)
                writer.WriteAttributeString(member.Name, member.Text!.Format(value));
        foreach (var member in map.Elements)
            foreach (var value in member.Get(record) is var content && member.IsRepeated ? (Array?)content ?? Array.Empty<object>() : new[] { content })
                WriteElement(writer, member, value);
    }

    private static void WriteElement(XmlWriter writer, XmlRecordMember member, object? value)
    {
        if (value == null)
            return;
        writer.WriteStartElement(member.Name);
        if (member.Text != null)
            writer.WriteString(member.Text.Format(value));
        else
            WriteContent(writer, XmlRecordMap.Of(member.ValueType), value);
        writer.WriteEndElement();
    }
}

/*
 * Converts between a table document and an array of rows, with Template as the object for the
 * whole document. The public read methods differ only in their source and all end in ReadText; the
 * write methods end in Write. Both sides get their serializer from CreateSerializer, which puts a
 * new serializer around a cached map. ReadText also adds the position to parse errors.
 */
using System.Collections.Concurrent;
using Norv.Utilities;
using Norv.Xml;

namespace Norv.Settings;

/// <summary>
/// Reads and writes the document of one table: a root element with one element for each row.
/// A builder receives the row type and the XML serializer before it is used.
/// </summary>
public partial class XmlSettingSerializer
{
    /// <summary>
    /// The element name is part of the key because one row type can stand in several files under
    /// different names. The maps are kept for the whole run.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type Setting, string Node), XmlRecordMap> Maps = new();

    public TSetting[] ReadXml<TSetting>(string xml, string nodeName)
    {
        // Needed because a null string converts to an empty span, which would hide the null from
        // ReadText.
        ArgumentNullException.ThrowIfNull(xml);
        return ReadText<TSetting>(xml, CreateSerializer<TSetting>(nodeName));
    }

    public TSetting[] ReadXml<TSetting>(string xml, string nodeName, Action<Type, XmlRecordSerializer> builder)
    {
        ArgumentNullException.ThrowIfNull(xml);
        return ReadText<TSetting>(xml, CreateSerializer<TSetting>(nodeName, builder));
    }

    public TSetting[] ReadFromStream<TSetting>(Stream stream, string nodeName)
    {
        ArgumentNullException.ThrowIfNull(stream);
        // The source must stay open until ReadText returns, since the error path reads the same
        // text again.
        using var source = new XmlSource(stream);
        return ReadText<TSetting>(source.Text, CreateSerializer<TSetting>(nodeName));
    }

    public TSetting[] ReadFromStream<TSetting>(Stream stream, string nodeName, Action<Type, XmlRecordSerializer> builder)
    {
        ArgumentNullException.ThrowIfNull(stream);
        using var source = new XmlSource(stream);
        return ReadText<TSetting>(source.Text, CreateSerializer<TSetting>(nodeName, builder));
    }

    public TSetting[] ReadFromFile<TSetting>(string path, string nodeName)
    {
        // The stream can be closed on return because the rows come back as a finished array.
        using var stream = File.OpenRead(path);
        return ReadFromStream<TSetting>(stream, nodeName);
    }

    public TSetting[] ReadFromFile<TSetting>(string path, string nodeName, Action<Type, XmlRecordSerializer> builder)
    {
        using var stream = File.OpenRead(path);
        return ReadFromStream<TSetting>(stream, nodeName, builder);
    }

    public void WriteToStream<TSetting>(IEnumerable<TSetting> settings, Stream stream, string nodeName) =>
        Write(settings, stream, CreateSerializer<TSetting>(nodeName));

    public void WriteToStream<TSetting>(
        IEnumerable<TSetting> settings, Stream stream, string nodeName, Action<Type, XmlRecordSerializer> builder) =>
        Write(settings, stream, CreateSerializer<TSetting>(nodeName, builder));

    public void WriteToFile<TSetting>(IEnumerable<TSetting> settings, string path, string nodeName) =>
        WholeFile.Write(path, stream => WriteToStream(settings, stream, nodeName));

    public void WriteToFile<TSetting>(
        IEnumerable<TSetting> settings, string path, string nodeName, Action<Type, XmlRecordSerializer> builder) =>
        WholeFile.Write(path, stream => WriteToStream(settings, stream, nodeName, builder));

    /// <summary>
    /// For the node "Item" the map describes a &lt;root&gt; element whose &lt;Item&gt; children
    /// fill Settings. The final Commit is what files the Settings mapping and returns the
    /// overrides. Threads that race here may build a map twice, but GetOrAdd gives them all the
    /// same one.
    /// </summary>
    private static XmlRecordSerializer CreateSerializer<TSetting>(string nodeName) =>
        new(Maps.GetOrAdd((typeof(TSetting), nodeName), static key => new(
            typeof(Template<TSetting>),
            new OverrideXml()
                .Override<Template<TSetting>>().XmlRoot("root")
                .Member(nameof(Template<TSetting>.Settings)).XmlElement(key.Node)
                .Commit())));

    private static XmlRecordSerializer CreateSerializer<TSetting>(string nodeName, Action<Type, XmlRecordSerializer> builder)
    {
        ArgumentNullException.ThrowIfNull(builder);
        var serializer = CreateSerializer<TSetting>(nodeName);
        // Runs on each call, before any row is read or written. It stands outside the try block of
        // ReadText, so an error of the builder reaches the caller unchanged.
        builder(typeof(TSetting), serializer);
        return serializer;
    }

    private static TSetting[] ReadText<TSetting>(ReadOnlySpan<char> xml, XmlRecordSerializer serializer)
    {
        try
        {
            return GetRows<TSetting>(serializer.Deserialize(xml));
        }
        catch (InvalidOperationException error)
        {
            // The text is copied to a string only on this path. Exceptions of other types pass
            // through as they are.
            throw ParseDeserializeException(typeof(TSetting), xml.ToString(), error);
        }
    }

    /// <summary>
    /// A document that leaves Settings null gives an empty array, so callers need no null check.
    /// </summary>
    private static TSetting[] GetRows<TSetting>(object document) => ((Template<TSetting>)document).Settings ?? [];

    private static void Write<TSetting>(IEnumerable<TSetting> settings, Stream stream, XmlRecordSerializer serializer)
    {
        ArgumentNullException.ThrowIfNull(stream);
        // ToArray walks the rows once before serializing begins, so an error in a deferred
        // sequence arises before this call writes to the stream.
        serializer.Serialize(stream, new Template<TSetting> { Settings = settings.ToArray() });
    }
}

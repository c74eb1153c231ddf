/*
 * Connects table documents with row objects. The read methods let the shared XmlSettingSerializer
 * parse the document into an array and pass it through Filter, which runs the row hooks. The Opt
 * variants also hand a builder to the serializer. The write methods go straight to the serializer
 * and call no hook.
 */
using Norv.Xml;

namespace Norv.Settings;

/// <summary>
/// Reads and writes table documents. The document is read at once; each row's OnLoadFinished runs when the result
/// is walked, and again on every further walk.
/// </summary>
public static class SettingIO
{
    /// <summary>
    /// One instance serves all callers, as XmlSettingSerializer keeps no instance state, only a
    /// static concurrent cache.
    /// </summary>
    private static readonly XmlSettingSerializer Serializer = new();

    public static IEnumerable<TSetting> ReadXml<TSetting>(string xml, string nodeName)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadXml<TSetting>(xml, nodeName));

    public static IEnumerable<TSetting> ReadXmlOpt<TSetting>(string xml, string nodeName, Action<Type, XmlRecordSerializer> builder)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadXml<TSetting>(xml, nodeName, builder));

    public static IEnumerable<TSetting> ReadXmlStream<TSetting>(Stream stream, string nodeName)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadFromStream<TSetting>(stream, nodeName));

    public static IEnumerable<TSetting> ReadXmlStreamOpt<TSetting>(Stream stream, string nodeName, Action<Type, XmlRecordSerializer> builder)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadFromStream<TSetting>(stream, nodeName, builder));

    /// <summary>
    /// The file is already closed when this returns, because the rows are parsed into an array
    /// first. Errors in the XML arise here, those of a row hook only during the walk.
    /// </summary>
    public static IEnumerable<TSetting> ReadXmlFile<TSetting>(string path, string nodeName)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadFromFile<TSetting>(path, nodeName));

    public static IEnumerable<TSetting> ReadXmlFileOpt<TSetting>(string path, string nodeName, Action<Type, XmlRecordSerializer> builder)
        where TSetting : ISettingEntry =>
        Filter(Serializer.ReadFromFile<TSetting>(path, nodeName, builder));

    public static void WriteXmlFile<TSetting>(IEnumerable<TSetting> settings, string path, string nodeName)
        where TSetting : ISettingEntry =>
        Serializer.WriteToFile(settings, path, nodeName);

    public static void WriteXmlStream<TSetting>(IEnumerable<TSetting> settings, Stream stream, string nodeName)
        where TSetting : ISettingEntry =>
        Serializer.WriteToStream(settings, stream, nodeName);

    /// <summary>
    /// Of three rows whose hooks return true, false and true, two come out. As a second walk would
    /// derive the values again, a caller that needs the rows more than once should store them, as
    /// the tables do in AddRange.
    /// </summary>
    internal static IEnumerable<TSetting> Filter<TSetting>(IEnumerable<TSetting> settings)
        where TSetting : ISettingEntry =>
        settings.Where(setting => setting.OnLoadFinished());
}

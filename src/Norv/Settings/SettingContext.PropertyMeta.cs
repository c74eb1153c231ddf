using System.Reflection;

namespace Norv.Settings;

public abstract partial class SettingContext
{
    /// <summary>One table of the context: where it stands and how it is filled.</summary>
    private abstract class PropertyMeta(PropertyInfo property, Type settingType)
    {
        public PropertyInfo Property => property;
        public Type SettingType => settingType;
        public XmlSettingFileAttribute[] FileAttrs { get; } = XmlSettingFileAttribute.GetDefines(settingType);

        /// <summary>Puts a new, empty table on the context and gives what reads one of its files.</summary>
        public abstract LoadXmlFileStep[] BeginXml(SettingContext context, int total, int index);

        public abstract void Clear(SettingContext context);
    }

    private sealed class PropertyMeta<TTable, TSetting>(PropertyInfo property) : PropertyMeta(property, typeof(TSetting))
        where TTable : class, ISettingTable<TSetting>, new()
        where TSetting : class, ISettingEntry
    {
        public override LoadXmlFileStep[] BeginXml(SettingContext context, int total, int index)
        {
            var table = new TTable();
            Property.SetValue(context, table);
            var builder = context.Options.XmlSerializerBuilder;
            return Array.ConvertAll(FileAttrs, file => new LoadXmlFileStep(
                total, index++, file.FileName,
                stream => table.AddRange(builder == null
                    ? SettingIO.ReadXmlStream<TSetting>(stream, file.NodeName)
                    : SettingIO.ReadXmlStreamOpt<TSetting>(stream, file.NodeName, builder)),
                xml => table.AddRange(builder == null
                    ? SettingIO.ReadXml<TSetting>(xml, file.NodeName)
                    : SettingIO.ReadXmlOpt<TSetting>(xml, file.NodeName, builder))));
        }

        public override void Clear(SettingContext context) => (Property.GetValue(context) as TTable)?.Clear();
    }
}

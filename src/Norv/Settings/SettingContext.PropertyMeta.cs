using System.Reflection;
using Norv.Loggers;
using Norv.Serialization;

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

        /// <summary>Reads one array of rows. The new table is put on the context before or after it is filled.</summary>
        /// <returns>The array's length, or none when the stream holds no array.</returns>
        public abstract int? Load(SettingContext context, ByteReader reader, bool showWhileFilling);

        public abstract void Save(SettingContext context, ByteWriter writer);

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
                stream => AddFile(table, file, () => builder == null
                    ? SettingIO.ReadXmlStream<TSetting>(stream, file.NodeName)
                    : SettingIO.ReadXmlStreamOpt<TSetting>(stream, file.NodeName, builder)),
                xml => AddFile(table, file, () => builder == null
                    ? SettingIO.ReadXml<TSetting>(xml, file.NodeName)
                    : SettingIO.ReadXmlOpt<TSetting>(xml, file.NodeName, builder))));
        }

        public override int? Load(SettingContext context, ByteReader reader, bool showWhileFilling)
        {
            var table = new TTable();
            if (showWhileFilling)
                Property.SetValue(context, table);
            context.Serializer.Resolver.ResolveFormatter(typeof(TSetting[])).Deserialize(reader, out var value);
            var settings = value as TSetting[];
            context.Options.DebugOutput?.Invoke($"DP {SettingType.FullName} x{settings?.Length ?? 0}");
            table.AddRange(SettingIO.Filter(settings?.OfType<TSetting>() ?? []));
            Property.SetValue(context, table);
            return settings?.Length;
        }

        public override void Save(SettingContext context, ByteWriter writer)
        {
            var settings = ((TTable)Property.GetValue(context)!).ToArray();
            context.Serializer.Resolver.ResolveFormatter(typeof(TSetting[])).Serialize(writer, settings);
            context.Options.DebugOutput?.Invoke($"SP {SettingType.FullName} x{settings.Length}");
        }

        public override void Clear(SettingContext context) => (Property.GetValue(context) as TTable)?.Clear();

        // Errors of a row or a key say nothing of the file, and a table can have several.
        private static void AddFile(TTable table, XmlSettingFileAttribute file, Func<IEnumerable<TSetting>> read)
        {
            try
            {
                table.AddRange(read());
            }
            catch (Exception error)
            {
                error.Data[FileKey] = file.FileName;
                Logger.Instance.Error("Can't load the setting file {0}.", file.FileName);
                throw;
            }
        }
    }
}

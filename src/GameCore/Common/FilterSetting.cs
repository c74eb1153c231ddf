/*
 * Keeps just the id of each filter.xml row, which serves as its key; every row is accepted.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("filter.xml")]
public class FilterSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint id;

    [XmlIgnore]
    public uint Index => id;

    public bool OnLoadFinished() => true;
}

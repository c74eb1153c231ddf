/*
 * Keeps just the id of each string.xml row, which serves as its key; every row is accepted.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("string.xml")]
public class StringSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint id;

    [XmlIgnore]
    public uint Index => id;

    public bool OnLoadFinished() => true;
}

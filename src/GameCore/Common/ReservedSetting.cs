/*
 * Keeps just the id of each reserved.xml row, which serves as its key; every row is accepted.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("reserved.xml")]
public class ReservedSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint id;

    [XmlIgnore]
    public uint Index => id;

    public bool OnLoadFinished() => true;
}

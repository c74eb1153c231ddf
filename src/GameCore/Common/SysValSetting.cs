/*
 * Keeps just the id of each sysval.xml row, which serves as its key; every row is accepted.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

[XmlSettingFile("sysval.xml")]
public class SysValSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

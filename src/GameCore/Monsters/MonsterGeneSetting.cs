using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MonstersGameCore;

[XmlSettingFile("monster_gene.xml")]
public class MonsterGeneSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

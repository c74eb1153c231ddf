using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("enemy.xml")]
public class EnemySetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

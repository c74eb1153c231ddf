using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("enemy.xml")]
public class EnemySetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("monster_id")]
    public uint MonsterId;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[enemy#{Id} ]";
}

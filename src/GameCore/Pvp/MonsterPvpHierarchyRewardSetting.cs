using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.PvpGameCore;

[XmlSettingFile("monster_pvp_hierarchy_reward.xml")]
public class MonsterPvpHierarchyRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

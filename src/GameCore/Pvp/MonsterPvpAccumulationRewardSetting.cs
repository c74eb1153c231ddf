using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.PvpGameCore;

[XmlSettingFile("monster_pvp_accumulation_reward.xml")]
public class MonsterPvpAccumulationRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

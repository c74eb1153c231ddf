using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.GuildsGameCore;

[XmlSettingFile("war_rank_reward.xml")]
public class WarRankRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.GuildsGameCore;

[XmlSettingFile("war_honor_reward.xml")]
public class WarHonorRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

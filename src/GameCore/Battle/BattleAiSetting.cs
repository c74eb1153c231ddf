using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("battle_ai.xml")]
public class BattleAiSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("group")]
    public uint Group;

    [XmlIgnore]
    public uint GroupKey => Group;

    public bool OnLoadFinished() => true;
}

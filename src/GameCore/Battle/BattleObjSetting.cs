using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("battle_obj.xml")]
public class BattleObjSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

[XmlSettingFile("herosd_3d.xml")]
public class BattleCharacterModelSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

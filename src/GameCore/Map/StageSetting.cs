using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

[XmlSettingFile("stage.xml")]
public class StageSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

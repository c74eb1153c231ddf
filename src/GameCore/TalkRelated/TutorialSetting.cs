using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

[XmlSettingFile("tutorial.xml")]
public class TutorialSetting : IIndexableSettingEntry<uint>
{
    /// <summary>The main tutorial is over once this group is finished.</summary>
    public static byte LastTutorialGroup { get; } = (byte)Enum.GetValues<TutorialGroup>().Max();

    [XmlAttribute("id")]
    public uint Id;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => true;
}

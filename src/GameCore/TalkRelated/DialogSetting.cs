/*
 * Maps an XML entry to one line of dialogue, with its speaker name, text and voice fields,
 * gathered from four setting files and indexed by id.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

/// <summary>One spoken line.</summary>
[XmlSettingFile("dialog_1.xml")]
[XmlSettingFile("dialog_2.xml")]
[XmlSettingFile("dialog_4.xml")]
[XmlSettingFile("dialog_3.xml")]
public class DialogSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("name")]
    public string TalkName = "";

    [XmlAttribute("content")]
    public string Content = "";

    [XmlAttribute("voice_pack")]
    public string VoicePack = "";

    [XmlAttribute("voice_data")]
    public string Voice = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Id 0, which is also what a missing attribute leaves, reports false.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;
}

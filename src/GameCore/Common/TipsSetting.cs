/*
 * Holds the text of each tips.xml row under its id; OnLoadFinished returns false for id 0, which
 * is also what a row without an id has.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

/// <summary>A tip shown while the game loads.</summary>
[XmlSettingFile("tips.xml")]
public class TipsSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("text")]
    public string Text = "";

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}

/*
 * Maps one row of badge_title.xml to a named title that serves as prefix or suffix. OnLoadFinished
 * checks for id 0 first, so an empty name throws only in rows with an id.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_title.xml")]
public class BadgeTitleSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("type")]
    public BadgeTitleType TitleType;

    [XmlAttribute("name")]
    public string Name = "";

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        if (string.IsNullOrEmpty(Name))
            throw new ArgumentException($"{this}.{nameof(Name)} is empty.");
        return true;
    }
}

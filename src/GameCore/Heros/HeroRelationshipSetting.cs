/*
 * Maps a row of hero_relationship.xml, which ties at least two heroes to a pair of explore-talk
 * ids, and checks the row once its fields are filled.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HerosGameCore;

[XmlSettingFile("hero_relationship.xml")]
public class HeroRelationshipSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlElement("relationship_hero")]
    public uint[]? RelationshipHeroIds;

    [XmlAttribute("to_explore_talk")]
    public uint ToExploreTalkId;

    [XmlAttribute("end_explore_talk")]
    public uint EndExploreTalkId;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        // Id 0 or a null list answers false, while a list with fewer than two heroes throws and
        // names the row.
        if (Id == 0 || RelationshipHeroIds == null)
            return false;
        if (RelationshipHeroIds.Length < 2)
            throw new ArgumentException($"Id#{Id} is RelationshipHeroIds Not Enough.");
        return true;
    }
}

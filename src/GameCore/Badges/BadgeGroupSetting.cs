/*
 * Maps one row of badge_group.xml to the traits that badges of a group share: damage type, title
 * ids and up to four skills. OnLoadFinished decides whether the row counts and fills AllSkill,
 * which is empty until then. Badges reach their group through BadgeSetting.GroupId.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_group.xml")]
public class BadgeGroupSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("name")]
    public string Name = "";

    [XmlAttribute("element")]
    public BadgeElement Element;

    [XmlAttribute("dmg_type")]
    public DamageType DmgType;

    [XmlAttribute("prefix_id")]
    public uint PrefixId;

    [XmlAttribute("suffix_id")]
    public uint SuffixId;

    [XmlAttribute("title_priority")]
    public TitlePriority TitlePriority;

    [XmlAttribute("skill1")]
    public uint Skill1;

    [XmlAttribute("skill2")]
    public uint Skill2;

    [XmlAttribute("skill3")]
    public uint Skill3;

    [XmlAttribute("skill4")]
    public uint Skill4;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<uint> AllSkill { get; private set; } = [];

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        if (string.IsNullOrEmpty(Name))
            throw new ArgumentException($"{this}.{nameof(Name)} is empty.");
        // Zero marks an unused skill column, so 5, 0, 7, 0 gives [5, 7] and a position in the list
        // need not match the column number.
        AllSkill = [.. new[] { Skill1, Skill2, Skill3, Skill4 }.Where(id => id != 0)];
        return true;
    }

    public override string ToString() => $"[Item#{Id} {new { Name }}]";
}

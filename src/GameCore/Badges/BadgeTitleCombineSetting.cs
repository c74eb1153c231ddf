/*
 * Maps one row of badge_title_combine.xml to a prefix and suffix pair, the name they form and the
 * bonuses that come with it. OnLoadFinished returns false for id 0 and throws when the row names
 * neither title.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge_title_combine.xml")]
public class BadgeTitleCombineSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("prefix_id")]
    public uint PrefixId;

    [XmlAttribute("suffix_id")]
    public uint SuffixId;

    [XmlAttribute("combine_name")]
    public string CombineName = "";

    [XmlAttribute("add_hp")]
    public float AddHp;

    [XmlAttribute("add_atk")]
    public float AddAtk;

    [XmlAttribute("add_physical_def")]
    public float AddPhysicalDef;

    [XmlAttribute("add_magic_def")]
    public float AddMagicDef;

    [XmlAttribute("add_hit")]
    public float AddHit;

    [XmlAttribute("add_dodge")]
    public float AddDodge;

    [XmlAttribute("add_luck")]
    public float AddLuck;

    [XmlAttribute("add_jump")]
    public int AddJump;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        // One zero is allowed, so a row may rest on a prefix or a suffix alone: 3 and 0 passes, 0
        // and 0 throws.
        if (PrefixId == 0 && SuffixId == 0)
            throw new ArgumentException($"{this}.{nameof(PrefixId)} and {this}.{nameof(SuffixId)} is empty.");
        return true;
    }

    public override string ToString() => $"[Item#{Id} {new { PrefixId, SuffixId, CombineName }}]";
}

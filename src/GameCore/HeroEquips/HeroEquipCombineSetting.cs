/*
 * Each row ties a group and an equipment slot to one type of equipment; HeroEquipRules picks the
 * row for a hero's slot and goes by its EquipType.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.HeroEquipsGameCore;

[XmlSettingFile("hero_equip_combine.xml")]
public class HeroEquipCombineSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("group")]
    public uint Group;

    [XmlAttribute("equip_class")]
    public EquipClass EquipClass;

    [XmlAttribute("equip_type")]
    public EquipType EquipType;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// An Id of 0, which an absent attribute leaves, makes this return false.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[HeroEquipCombine#{Id} {new { Group }}]";
}

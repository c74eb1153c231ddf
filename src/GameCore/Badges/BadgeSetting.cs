/*
 * Maps one row of badge.xml to a kind of badge with its group, item, picture and rarity. BadgeData
 * points here through SettingId, and GroupId leads on to BadgeGroupSetting.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BadgesGameCore;

[XmlSettingFile("badge.xml")]
public class BadgeSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("group_id")]
    public uint GroupId;

    [XmlAttribute("item_id")]
    public uint ItemId;

    [XmlAttribute("pic")]
    public string PicName = "";

    [XmlAttribute("rare")]
    public BadgeRare Rare;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[Item#{Id} {new { ItemId }}]";
}

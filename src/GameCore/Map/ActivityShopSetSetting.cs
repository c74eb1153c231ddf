/*
 * Describes how one event shop looks, as a row of activity_shop_set.xml that names its shop by
 * ShopId. Rows are indexed by Id, and the load check looks at nothing else, so the remaining
 * fields may keep their defaults.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>The look of an event's shop.</summary>
[XmlSettingFile("activity_shop_set.xml")]
public class ActivityShopSetSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("shop_id")] public uint ShopId;
    [XmlAttribute("hero_pic")] public uint HeroPic;
    [XmlAttribute("background")] public string Background = "";
    [XmlAttribute("talk_id")] public uint TalkId;
    [XmlAttribute("expression")] public ExpressionType Expression;

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished() => Id != 0;
}

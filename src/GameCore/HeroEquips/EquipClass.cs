using System.Xml.Serialization;

namespace GameCore.HeroEquipsGameCore;

/// <summary>The slot that a piece is worn in.</summary>
public enum EquipClass : byte
{
    [XmlEnum("武器")]
    Weapon = 0,

    [XmlEnum("防具")]
    Armor = 1,

    [XmlEnum("飾品")]
    Accessories = 2,

    [XmlEnum("鞋子")]
    Shoes = 3,
}

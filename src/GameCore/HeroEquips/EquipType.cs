/*
 * Names the kinds of equipment, with the texts that stand for them in XML. The numbers run in
 * groups: weapons from 1 to 7, body armor from 8 to 10, footwear from 11 to 13 and accessories
 * from 14 to 17.
 */
using System.Xml.Serialization;

namespace GameCore.HeroEquipsGameCore;

public enum EquipType : byte
{
    /// <summary>
    /// Has no XML text of its own, so the serializer uses the name None.
    /// </summary>
    None = 0,

    [XmlEnum("短劍")]
    Dagger = 1,

    [XmlEnum("長劍")]
    Sword = 2,

    [XmlEnum("槍矛")]
    Lance = 3,

    [XmlEnum("弓箭")]
    Bow = 4,

    [XmlEnum("法杖")]
    Staff = 5,

    [XmlEnum("法典")]
    MagicBook = 6,

    [XmlEnum("拳套")]
    Glove = 7,

    [XmlEnum("法袍")]
    Robe = 8,

    [XmlEnum("輕甲")]
    LightArmor = 9,

    [XmlEnum("重甲")]
    HeavyArmor = 10,

    [XmlEnum("法靴")]
    ClothBoots = 11,

    [XmlEnum("皮靴")]
    LeatherBoots = 12,

    [XmlEnum("戰靴")]
    Boots = 13,

    [XmlEnum("手環")]
    Bracelet = 14,

    [XmlEnum("戒指")]
    Ring = 15,

    [XmlEnum("項鍊")]
    Nacklace = 16,

    [XmlEnum("胸針")]
    Brooch = 17,
}

/*
 * Lists the races, each with a fixed byte value and the Chinese text that XML serialization
 * matches instead of the member name. A changed text would no longer match data written with the
 * old one. The numbers are explicit, so reordering the members does not shift them, and Humon,
 * being 0, is also what an unset field reads as.
 */
using System.Xml.Serialization;

namespace GameCore;

public enum Race : byte
{
    [XmlEnum("人族")]
    Humon = 0,

    [XmlEnum("魔族")]
    Dark = 1,

    [XmlEnum("獸族")]
    Orc = 2,

    [XmlEnum("妖精")]
    Fairy = 3,

    [XmlEnum("神")]
    God = 4,

    [XmlEnum("不明")]
    UnKnow = 5,

    [XmlEnum("光之一族")]
    TribeOfLight = 6,

    [XmlEnum("闇之一族")]
    DarkClan = 7,

    [XmlEnum("黏液族")]
    Mucus = 8,

    [XmlEnum("擬型族")]
    PseudotypeFamily = 9,

    [XmlEnum("不死族")]
    Undead = 10,

    [XmlEnum("貓貓族")]
    CatTribe = 11,

    [XmlEnum("花族")]
    FlowerTribe = 12,

    [XmlEnum("狼族")]
    WolfClan = 13,

    [XmlEnum("鳥族")]
    BirdFamily = 14,

    [XmlEnum("龍族")]
    Dragon = 15,

    [XmlEnum("蠍族")]
    Scorpion = 16,

    [XmlEnum("蟹族")]
    Crab = 17,

    [XmlEnum("蛙族")]
    FrogTribe = 18,

    [XmlEnum("蟲族")]
    Zerg = 19,

    [XmlEnum("鼠族")]
    RatTribe = 20,

    [XmlEnum("天使")]
    Angel = 21,

    [XmlEnum("惡魔")]
    Demon = 22,

    [XmlEnum("精靈")]
    Elves = 23,

    [XmlEnum("守護獸")]
    GuardianBeast = 24,

    [XmlEnum("融合獸")]
    FusionBeast = 25,
}

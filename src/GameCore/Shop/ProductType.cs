/*
 * Sorts products into battle, consumption and lucky bag kinds, None being the default.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

public enum ProductType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("戰鬥")]
    Battle = 1,

    [XmlEnum("消耗")]
    Consumption = 2,

    [XmlEnum("福袋")]
    LuckyBag = 3,
}

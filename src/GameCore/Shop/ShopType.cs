/*
 * Maps the shop_type labels of a product to byte values, PointShop being the value when no label
 * is given.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

/// <summary>The shop that lists a product.</summary>
public enum ShopType : byte
{
    [XmlEnum("商城")]
    PointShop = 0,

    [XmlEnum("一般")]
    MoneyShop = 1,

    [XmlEnum("PVP")]
    PvPShop = 2,

    [XmlEnum("活動")]
    EventShop = 3,

    [XmlEnum("限時")]
    TimeLimitShop = 4,

    [XmlEnum("公會")]
    GuildShop = 5,
}

/*
 * Marks a product with a sales tag; ShopPurchase.Pay doesn't read it, so a discount tag leaves the
 * charged Price as it is.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

public enum TagType : byte
{
    None = 0,

    [XmlEnum("期間限定")]
    Periodlimit = 1,

    [XmlEnum("推薦商品")]
    Recommend = 2,

    [XmlEnum("HOT")]
    Hot = 3,

    /// <summary>
    /// The discount labels count the tenths still paid: nine tenths paid is 10 percent off.
    /// </summary>
    [XmlEnum("九折")]
    Off_10_Percent = 4,

    [XmlEnum("八折")]
    Off_20_Percent = 5,

    [XmlEnum("七折")]
    Off_30_Percent = 6,

    [XmlEnum("六折")]
    Off_40_Percent = 7,

    [XmlEnum("五折")]
    Off_50_Percent = 8,
}

using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

/// <summary>The span in which purchases count against a product's limit.</summary>
public enum LimitTimeType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("單日")]
    OneDay = 1,

    [XmlEnum("單週")]
    OneWeek = 2,

    [XmlEnum("雙週")]
    TwoWeeks = 3,

    [XmlEnum("單月")]
    OneMonth = 4,
}

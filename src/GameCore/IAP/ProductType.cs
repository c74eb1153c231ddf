using System.Xml.Serialization;

namespace GameCore.IAPGameCore;

public enum ProductType : byte
{
    /// <summary>A pack of shop currency.</summary>
    [XmlEnum("商城幣")]
    Point = 1,

    /// <summary>A card that grants daily gifts until it expires.</summary>
    [XmlEnum("週期卡")]
    PeriodCard = 2,

    /// <summary>A package of items.</summary>
    [XmlEnum("禮包")]
    GiftPackage = 3,
}

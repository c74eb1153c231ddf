using System.Xml.Serialization;

namespace GameCore.IAPGameCore;

/// <summary>The span after which a product may be taken again.</summary>
public enum LimitTimeType : byte
{
    None = 0,

    [XmlEnum("每日")]
    Daily = 1,

    [XmlEnum("每週")]
    Weekly = 2,

    [XmlEnum("每月")]
    Monthly = 3,

    [XmlEnum("永久")]
    Forever = 4,
}

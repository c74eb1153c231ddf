/*
 * Ties each shop attitude to the exact Chinese text that the settings XML holds.
 */
using System.Xml.Serialization;

namespace GameCore.HerosGameCore;

public enum ShopRelationType
{
    [XmlEnum("一般")]
    None = 0,

    [XmlEnum("沒興趣")]
    NotInterested = 1,

    [XmlEnum("有興趣")]
    Interested = 2,
}

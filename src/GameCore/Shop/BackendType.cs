/*
 * Splits products into one-time and consumable ones, read from XML by label.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

public enum BackendType : byte
{
    [XmlEnum("一次性商品")]
    Disposable = 0,

    [XmlEnum("消耗性商品")]
    Consumption = 1,
}

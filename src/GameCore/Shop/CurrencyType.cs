/*
 * Names the currency a product is priced in; ShopPurchase.Pay takes EventCoin from item stacks and
 * the others from CoinData.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

public enum CurrencyType : byte
{
    [XmlEnum("點數")]
    Point = 0,

    [XmlEnum("有價點數")]
    ChargePoint = 1,

    [XmlEnum("遊戲幣")]
    Money = 2,

    [XmlEnum("PVP幣")]
    PvPCoin = 3,

    [XmlEnum("活動幣")]
    EventCoin = 4,

    [XmlEnum("公會幣")]
    GuildCoin = 5,
}

/*
 * Selects how ShopPurchase treats a product: GiveItem, GiveMonster, APRecover and Package yield
 * rewards built from the product's values, DrawHero is refused, and the remaining kinds yield an
 * empty reward list.
 */
using System.Xml.Serialization;

namespace GameCore.ShopGameCore;

/// <summary>What a purchase does.</summary>
public enum Effect : byte
{
    [XmlEnum("系統用")]
    SystemUse = 0,

    [XmlEnum("給予道具")]
    GiveItem = 1,

    [XmlEnum("招募")]
    DrawHero = 2,

    [XmlEnum("同捆包")]
    Package = 3,

    [XmlEnum("關卡玩家經驗加成")]
    PlayerExpPlus = 4,

    [XmlEnum("關卡英雄經驗加成")]
    HeroExpPlus = 5,

    [XmlEnum("關卡徽章經驗加成")]
    BadgeExpPlus = 6,

    [XmlEnum("關卡遊戲幣加成")]
    MoneyPlus = 7,

    [XmlEnum("關卡道具掉落機率加成")]
    DropitemPlus = 8,

    [XmlEnum("修改公會名稱")]
    EditGuildName = 9,

    [XmlEnum("魔獸PVP入場卷")]
    MonsterPvpTicket = 10,

    [XmlEnum("AP回復")]
    APRecover = 11,

    [XmlEnum("給予魔獸")]
    GiveMonster = 12,
}

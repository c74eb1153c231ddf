/*
 * Ties each item function to a byte value and to the Chinese text that stands for it in the
 * settings XML. The text must match exactly, so changing it makes existing rows unreadable, while
 * a member with such a text can be renamed without touching the XML.
 */
using System.Xml.Serialization;

namespace GameCore.ItemsGameCore;

/// <summary>What an item does.</summary>
public enum ItemFunction : byte
{
    /// <summary>
    /// Carries no XmlEnum text, so XML would have to spell it None.
    /// </summary>
    None = 0,

    [XmlEnum("物品")]
    Item = 1,

    [XmlEnum("AP恢復")]
    APRecover = 2,

    [XmlEnum("角色經驗")]
    CharacterEXP = 3,

    [XmlEnum("魔獸經驗")]
    MonsterEXP = 4,

    [XmlEnum("裝備")]
    Equip = 5,

    [XmlEnum("徽章")]
    Badge = 6,

    [XmlEnum("角色碎片")]
    CharacterFrag = 7,

    [XmlEnum("遊戲幣")]
    Money = 8,

    [XmlEnum("商城幣")]
    FreePoint = 9,

    /// <summary>
    /// Differs from the text of Shopeffect in one character, 店 against 城, so take care when editing
    /// either.
    /// </summary>
    [XmlEnum("商店功能")]
    StoreEffect = 10,

    [XmlEnum("商城功能")]
    Shopeffect = 11,

    [XmlEnum("寶箱")]
    TreasureBox = 12,

    [XmlEnum("選擇寶箱")]
    SelectBox = 13,

    [XmlEnum("服裝")]
    Costume = 14,

    [XmlEnum("魔物飼料")]
    MonsterFeed = 15,

    [XmlEnum("基因洗鍊")]
    DrawGene = 16,

    [XmlEnum("徽章熟練度")]
    BadgeProficiency = 17,

    [XmlEnum("裝備素材")]
    EquipMaterial = 18,

    [XmlEnum("圖紙")]
    EquipDesignPaper = 19,

    [XmlEnum("技能碎片")]
    SkillFrag = 20,

    /// <summary>
    /// These are functions, not item ids: GuildCoin is 21 here but 9 in ItemDefine.ItemID.
    /// </summary>
    [XmlEnum("公會貨幣")]
    GuildCoin = 21,

    [XmlEnum("魔獸PVP貨幣")]
    PvpCoin = 22,

    [XmlEnum("靈魂結晶")]
    SoulCoin = 23,
}

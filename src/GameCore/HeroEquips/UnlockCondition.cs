/*
 * Says what HeroEquipRules.Unlock demands for a piece; the XmlEnum texts stand for the values in
 * XML.
 */
using System.Xml.Serialization;

namespace GameCore.HeroEquipsGameCore;

public enum UnlockCondition : byte
{
    None = 0,

    [XmlEnum("消耗素材")]
    CostItem = 1,

    [XmlEnum("角色等級")]
    HeroLV = 2,

    [XmlEnum("通關關卡")]
    Stage_Clear = 3,

    [XmlEnum("施放技能")]
    Use_Skill = 4,
}

/*
 * Names the actions of AI rules. The XmlEnum texts are the values that battle_ai.xml uses in
 * act_type.
 */
using System.Xml.Serialization;

namespace GameCore.BattleGameCore;

public enum AiActType : byte
{
    None = 0,
    [XmlEnum("結束AI待機")] Stand = 1,
    [XmlEnum("而且")] And = 2,
    [XmlEnum("接近目標")] CloseToTarget = 3,
    [XmlEnum("技能攻擊")] CastSkill = 4,
    [XmlEnum("技能治療")] CureSkill = 5,
    [XmlEnum("技能輔助")] BuffSkill = 6,
    [XmlEnum("普攻")] Attack = 7,
}

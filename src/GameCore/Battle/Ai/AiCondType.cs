/*
 * Names the conditions of AI rules, with the texts that battle_ai.xml uses in cond_type.
 * BattleAiSetting.CastCond picks a condition class by this value, and some values share a class.
 */
using System.Xml.Serialization;

namespace GameCore.BattleGameCore;

public enum AiCondType : byte
{
    None = 0,
    [XmlEnum("目標編號")] TargetId = 1,
    [XmlEnum("目標立場")] TargetSide = 2,
    [XmlEnum("目標屬性")] TargetElement = 3,
    [XmlEnum("目標距離")] TargetDistance = 4,
    [XmlEnum("目標HP")] TargetHP = 5,
    [XmlEnum("目標RAP")] TargetRAP = 6,
    [XmlEnum("自己HP")] SelfHP = 7,
    [XmlEnum("自己RAP")] SelfRAP = 8,
    [XmlEnum("受擊次數")] DefendTimes = 9,
    [XmlEnum("攻擊次數")] AttackTimes = 10,
    [XmlEnum("單位數量")] UnitCount = 11,
    [XmlEnum("亂數")] Random = 12,
}

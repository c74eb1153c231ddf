/*
 * Names the condition a skill's bonus depends on; the number to compare with stands as text beside
 * it in BonusData. By the labels, Up means at least and Down at most. Around4 counts units in the
 * diamond of one cell, Around8 in the square of one cell.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum BonusIF : byte
{
    /// <summary>
    /// As value 0 it is also what a bonus without a condition column gets.
    /// </summary>
    [XmlEnum("技能無條件")] SkillNone = 0,
    [XmlEnum("技能追加機率")] SkillProb = 1,
    [XmlEnum("血量%以上")] SkillHPRateUp = 2,
    [XmlEnum("血量%以下")] SkillHPRateDown = 3,
    [XmlEnum("回合數以上")] SkillRoundUp = 4,
    [XmlEnum("回合數以下")] SkillRoundDown = 5,
    [XmlEnum("周圍菱形1格其他人數量以上")] SkillAround4AnotherUp = 6,
    [XmlEnum("周圍菱形1格我方數量以上")] SkillAround4AllyUp = 7,
    [XmlEnum("周圍菱形1格敵方數量以上")] SkillAround4EnemyUp = 8,
    [XmlEnum("周圍菱形1格其他人數量以下")] SkillAround4AnotherDown = 9,
    [XmlEnum("周圍菱形1格我方數量以下")] SkillAround4AllyDown = 10,
    [XmlEnum("周圍菱形1格敵方數量以下")] SkillAround4EnemyDown = 11,
    [XmlEnum("周圍方形1格其他人數量以上")] SkillAround8AnotherUp = 12,
    [XmlEnum("周圍方形1格我方數量以上")] SkillAround8AllyUp = 13,
    [XmlEnum("周圍方形1格敵方數量以上")] SkillAround8EnemyUp = 14,
    [XmlEnum("周圍方形1格其他人數量以下")] SkillAround8AnotherDown = 15,
    [XmlEnum("周圍方形1格我方數量以下")] SkillAround8AllyDown = 16,
    [XmlEnum("周圍方形1格敵方數量以下")] SkillAround8EnemyDown = 17,
}

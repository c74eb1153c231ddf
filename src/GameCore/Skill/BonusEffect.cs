/*
 * Names what a bonus of a skill does, which also decides how the effect text in BonusData is to be
 * read. SkillSettingCheck restricts ImmediateKillRate, Knock and MonsterCaptureRate1K.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum BonusEffect : byte
{
    [XmlEnum("無效果")] None = 0,
    [XmlEnum("追加狀態")] Buff = 1,
    [XmlEnum("消除正面狀態個數")] RemoveLastBuff = 2,
    [XmlEnum("消除負面狀態個數")] RemoveLastDebuff = 3,
    [XmlEnum("消除狀態群組")] RemoveGroupBuff = 4,
    [XmlEnum("致死率")] ImmediateKillRate = 5,
    [XmlEnum("擊退")] Knock = 6,
    [XmlEnum("偷取RAP")] RapSteal = 7,
    [XmlEnum("偷取氣力")] AoyiPowerSteal = 8,
    [XmlEnum("獲得RAP")] RapGet = 9,
    [XmlEnum("獲得氣力")] AoyiPowerGet = 10,
    /// <summary>
    /// By its label the rate is in thousandths, so 250 means 25 percent.
    /// </summary>
    [XmlEnum("千分魔獸捕捉率")] MonsterCaptureRate1K = 200,
}

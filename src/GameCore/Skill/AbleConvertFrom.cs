/*
 * Names the attribute that a converting buff draws on; BuffSetting pairs it with a ratio and an
 * AbleConvertTo. Value 0 is Hp, not an empty choice.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum AbleConvertFrom : byte
{
    [XmlEnum("生命")] Hp = 0,
    [XmlEnum("攻擊")] Atk = 1,
    [XmlEnum("防禦")] Def = 2,
    [XmlEnum("物防")] PDef = 3,
    [XmlEnum("魔防")] MDef = 4,
    [XmlEnum("暴擊")] Crit = 5,
    [XmlEnum("移動")] Move = 6,
    [XmlEnum("跳躍")] Jump = 7,
    [XmlEnum("全屬性")] AllStatus = 8,
    [XmlEnum("回合RAP回復")] RapRecovery = 9,
    [XmlEnum("最大RAP")] MaxRap = 10,
}

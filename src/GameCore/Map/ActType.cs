/*
 * Names the conditions that a challenge can set. The XmlEnum texts are what the XML holds, so they
 * must stay as they are.
 */
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

/// <summary>What a challenge condition asks for.</summary>
public enum ActType : byte
{
    None = 0,
    [XmlEnum("敵方全滅")] AllEnemyDead = 1,
    [XmlEnum("指定回合內敵方全滅")] AllEnemyDeadInTurn = 2,
    [XmlEnum("指定敵方資訊角色擊退")] TargetEnemyDead = 3,
    [XmlEnum("指定回合內指定敵方資訊角色擊退")] TargetEnemyDeadInTurn = 4,
    [XmlEnum("我方無人撤離戰場")] AllAllyAlive = 5,
    /// <summary>
    /// The text asks that all allies have at least some percentage of health; unlike the name, it
    /// fixes no number.
    /// </summary>
    [XmlEnum("我方全角色血量％以上")] AllAllyHP50pUP = 6,
    [XmlEnum("指派指定英雄出戰")] TargetHGLaunch = 7,
    [XmlEnum("指定英雄不出戰")] TargetHGNoLaunch = 8,
    [XmlEnum("取得指定物品")] GetTargeItem = 9,
    [XmlEnum("抵擋敵方攻勢指定回合")] AliveInTurn = 10,
    /// <summary>
    /// A lower limit on the allies sent out; AllyLaunchNumDown is the upper one.
    /// </summary>
    [XmlEnum("指定數量以上我方出戰")] AllyLaunchNum = 11,
    [XmlEnum("擊殺指定屬性魔物指定數量以上")] KillTargetAttrNumUp = 12,
    [XmlEnum("我方剩餘數量以上")] PlayerAliveNum = 13,
    [XmlEnum("指定敵方資訊角色血量％以上")] TargetEnemyIDHPRate = 14,
    [XmlEnum("指定敵方資訊角色剩餘數量以上")] TargetEnemyIDAliveNum = 15,
    [XmlEnum("指定數量以下我方出戰")] AllyLaunchNumDown = 16,
    [XmlEnum("指派指定英雄出戰且存活")] TargetHGLaunchAndALive = 17,
    [XmlEnum("指定回合內勝利")] WinInTurn = 18,
}

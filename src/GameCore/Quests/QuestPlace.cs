/*
 * Sorts quests by a byte value, with the text that stands for each place in XML.
 */
using System.Xml.Serialization;

namespace GameCore.QuestsGameCore;

/// <summary>Where a quest belongs.</summary>
public enum QuestPlace : byte
{
    /// <summary>
    /// Also the default of QuestSetting.QuestPlace when nothing sets it.
    /// </summary>
    None = 0,
    [XmlEnum("支線任務")] BranchLine = 1,
    [XmlEnum("每日任務")] Daily = 2,
    [XmlEnum("活動任務")] Activity = 3,
    [XmlEnum("成就任務")] Achievement = 4,
    [XmlEnum("角色任務")] Character = 5,
    [XmlEnum("群組任務")] Group = 6,
    [XmlEnum("戰鬥挑戰任務")] Battle_Challenge = 7,
    [XmlEnum("戰鬥隱藏任務")] Battle_hide = 8,
}

/*
 * Sorts map areas by game mode; the XML refers to them by the XmlEnum texts, and Normal is the
 * default.
 */
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

public enum AreaType : byte
{
    [XmlEnum("一般")] Normal = 0,
    [XmlEnum("公會戰")] GuildWar = 1,
    [XmlEnum("測試關卡")] TestStage = 2,
    [XmlEnum("每日關卡")] DailyStage = 3,
    [XmlEnum("章節")] ChapterStage = 4,
    [XmlEnum("競技場")] Arena = 5,
    [XmlEnum("斷章")] History = 6,
    [XmlEnum("夢幻狩獵季")] FantasyHuntingSeason = 7,
    [XmlEnum("地下城")] Dungeon = 8,
}

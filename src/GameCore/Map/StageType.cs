/*
 * Sorts stages by kind, which decides the event check and which stages may lack an area. The
 * XmlEnum texts must match the settings files.
 */
using System.Xml.Serialization;

namespace GameCore.MapGameCore;

public enum StageType : byte
{
    None = 0,
    [XmlEnum("主線_簡單")] Main_Simple = 1,
    [XmlEnum("困難")] _Difficult = 2,
    [XmlEnum("活動")] Event = 3,
    [XmlEnum("周回")] Repeat = 4,
    [XmlEnum("每日")] Daily = 5,
    [XmlEnum("任務關卡")] Quest_Stage = 6,
    [XmlEnum("角色劇情")] Chara_Dialog = 7,
    [XmlEnum("角色碎片")] Chara_Frag = 8,
    [XmlEnum("PVP")] PVP = 9,
    [XmlEnum("斷章")] History = 10,
    [XmlEnum("地下城")] Dungeon = 11,
}

/*
 * Names who receives a skill's bonus; SkillSettingCheck demands SkillTar for capture, instant kill
 * and knock-back.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum BonusTar : byte
{
    [XmlEnum("追加技能對象")] SkillTar = 0,
    [XmlEnum("追加自身")] Self = 3,
    [XmlEnum("追加我方全體")] AllyAll = 5,
    [XmlEnum("追加敵方全體")] EnemyAll = 6,
    [XmlEnum("追加自身周圍8格我方")] SelfAround8Ally = 7,
    [XmlEnum("追加自身周圍8格敵方")] SeflAround8Enemy = 8,
}

/*
 * Names how a target is picked; a default value means None.
 */
using System.Xml.Serialization;

namespace GameCore.BattleGameCore;

public enum TargetSelectRule : byte
{
    None = 0,
    [XmlEnum("最少血量值")] LessHp = 1,
}

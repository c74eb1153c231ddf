/*
 * Names the area a skill covers; SpreadShapeExtensions treats both ShiftAttack values as dashes,
 * and these and Line as straight.
 */
using System.Xml.Serialization;

namespace GameCore.SkillGameCore;

public enum SpreadShape : byte
{
    [XmlEnum("方形")] Square = 0,
    [XmlEnum("菱形")] Diamond = 1,
    [XmlEnum("直線")] Line = 2,
    [XmlEnum("有視地形位移斬")] ShiftAttack_LookTerrain = 3,
    [XmlEnum("無視地形位移斬")] ShiftAttack_NotLookTerrain = 4,
    [XmlEnum("全地圖")] FillMap = 5,
}

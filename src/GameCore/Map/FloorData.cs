using System.Xml.Serialization;

namespace GameCore.MapGameCore;

/// <summary>A floor of a dungeon.</summary>
public class FloorData
{
    [XmlAttribute("floornum")] public uint FloorNum;
    [XmlAttribute("stageid")] public uint FloorStageID;
    [XmlAttribute("clear_cond")] public ClearCond ClearCondition;

    /// <summary>The last floor of the dungeon.</summary>
    [XmlAttribute("boss")] public Solution Boss;

    /// <summary>Enemies that stand on the floor; each run meets one of the ten groups.</summary>
    [XmlAttribute("enemygroup1")] public uint[] EnemyGroup1 = [];
    [XmlAttribute("enemygroup2")] public uint[] EnemyGroup2 = [];
    [XmlAttribute("enemygroup3")] public uint[] EnemyGroup3 = [];
    [XmlAttribute("enemygroup4")] public uint[] EnemyGroup4 = [];
    [XmlAttribute("enemygroup5")] public uint[] EnemyGroup5 = [];
    [XmlAttribute("enemygroup6")] public uint[] EnemyGroup6 = [];
    [XmlAttribute("enemygroup7")] public uint[] EnemyGroup7 = [];
    [XmlAttribute("enemygroup8")] public uint[] EnemyGroup8 = [];
    [XmlAttribute("enemygroup9")] public uint[] EnemyGroup9 = [];
    [XmlAttribute("enemygroup10")] public uint[] EnemyGroup10 = [];

    public enum ClearCond : byte
    {
        None = 0,
        [XmlEnum("必須")] Must = 1,
        [XmlEnum("擇一")] SelectOne = 2,
    }
}

using System.Xml.Serialization;

namespace GameCore.MonstersGameCore;

/// <summary>The items of which a helping monster brings more.</summary>
public enum AdditionType : byte
{
    none = 0,

    [XmlEnum("所有道具")]
    AllItem = 1,

    [XmlEnum("指定道具")]
    TargetItem = 2,
}

using System.Xml.Serialization;

namespace GameCore;

/// <summary>The yes/no columns of every table.</summary>
public enum Solution : byte
{
    [XmlEnum("否")]
    NO = 0,

    [XmlEnum("是")]
    YES = 1,
}

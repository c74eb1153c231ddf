using System.Xml.Serialization;

namespace GameCore.ActivityLoginGiftGameCore;

/// <summary>How many days a login-gift event pays.</summary>
public enum ActivityLoginGiftType : byte
{
    [XmlEnum("7日")]
    Day_7 = 0,

    [XmlEnum("14日")]
    Day_14 = 1,

    [XmlEnum("28日")]
    Day_28 = 2,
}

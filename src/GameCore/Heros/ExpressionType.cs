/*
 * Lists the expressions that an ExpressionGroup can stand for. XML data names them by the XmlEnum
 * texts, so changing a text breaks the reading of data that uses it.
 */
using System.Xml.Serialization;

namespace GameCore.HerosGameCore;

public enum ExpressionType : byte
{
    [XmlEnum("平靜")]
    Normal = 0,

    [XmlEnum("思考")]
    Think = 1,

    [XmlEnum("無言")]
    Ummm = 2,

    [XmlEnum("嘆氣")]
    Sigh = 3,

    [XmlEnum("微笑")]
    Smile = 4,

    [XmlEnum("燦笑")]
    Laugh = 5,

    [XmlEnum("難過")]
    Sad = 6,

    [XmlEnum("哭泣")]
    Cry = 7,

    [XmlEnum("害羞")]
    Shy = 8,

    [XmlEnum("受傷")]
    Hurt = 9,

    [XmlEnum("生氣")]
    Angry = 10,

    [XmlEnum("驚訝")]
    Surprised = 11,

    /// <summary>
    /// The special expressions count from 1 but follow on from 12, so Sp3 is 14.
    /// </summary>
    [XmlEnum("特殊1")]
    Sp1 = 12,

    [XmlEnum("特殊2")]
    Sp2 = 13,

    [XmlEnum("特殊3")]
    Sp3 = 14,

    [XmlEnum("特殊4")]
    Sp4 = 15,

    [XmlEnum("特殊5")]
    Sp5 = 16,

    [XmlEnum("特殊6")]
    Sp6 = 17,

    [XmlEnum("特殊7")]
    Sp7 = 18,

    [XmlEnum("特殊8")]
    Sp8 = 19,
}

/*
 * Separates main from scattered tutorials; a missing kind attribute means Main.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum TutorialKind : byte
{
    [XmlEnum("主導引")]
    Main = 0,

    [XmlEnum("分散式導引")]
    Dispersion = 1,
}

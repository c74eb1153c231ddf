/*
 * Picks how a tutorial step appears: portrait dialogue, small figure or head icon.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum TutorialType : byte
{
    None = 0,

    [XmlEnum("立繪對話")]
    Dialog = 1,

    [XmlEnum("小人導引")]
    SD = 2,

    [XmlEnum("頭像解說")]
    Head = 3,
}

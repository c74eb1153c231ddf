using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

/// <summary>What plays when a story flag clears.</summary>
public enum OtherEventType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("播放劇情")]
    ShowDialog = 1,

    [XmlEnum("顯示文字")]
    ShowText = 2,
}

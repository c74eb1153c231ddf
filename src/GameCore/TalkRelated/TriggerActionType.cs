using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

/// <summary>The moment that clears a story flag.</summary>
public enum TriggerActionType : byte
{
    None = 0,

    [XmlEnum("進入據點")]
    IntoStageArea = 1,

    [XmlEnum("進入村莊")]
    EnterTown = 2,

    [XmlEnum("離開村莊")]
    ExitTown = 3,

    [XmlEnum("通過關卡")]
    ClearStage = 4,
}

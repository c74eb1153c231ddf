using System.Xml.Serialization;

namespace GameCore.MapGameCore;

/// <summary>When a figure of a village says a line.</summary>
public enum DialogType : byte
{
    [XmlEnum("一般")] Normal = 0,
    [XmlEnum("承接任務")] AcceptQuest = 1,
    [XmlEnum("回報任務")] ReportQuest = 2,
    [XmlEnum("完成任務")] QuestFinish = 3,
}

using System.Xml.Serialization;

namespace GameCore.QuestsGameCore;

/// <summary>How many of the quests before it a quest waits for.</summary>
public enum PreQuestCondtion : byte
{
    [XmlEnum("單一完成")] FinishOne = 0,
    [XmlEnum("全部完成")] FinishAll = 1,
}

/*
 * Selects the extra condition of a MainFlagSetting; ClearStage makes it test ConditionValues.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum PreConditionType : byte
{
    [XmlEnum("無")]
    None = 0,

    [XmlEnum("通過關卡")]
    ClearStage = 1,
}

/*
 * Sorts review chapters by story kind; ReviewSetting.OnLoadFinished returns false for None.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum ReviewType : byte
{
    None = 0,

    [XmlEnum("主線劇情")]
    MainReview = 1,

    [XmlEnum("角色劇情")]
    CharaReview = 2,

    [XmlEnum("活動劇情")]
    EventReview = 3,
}

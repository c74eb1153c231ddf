/*
 * Tells whether the PlayReviewId of a GroupObj means a battle or a dialog.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

public enum PlayType : byte
{
    None = 0,

    [XmlEnum("戰鬥劇情")]
    BattleReview = 1,

    [XmlEnum("對話劇情")]
    DialogReview = 2,
}

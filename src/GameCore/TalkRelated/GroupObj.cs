/*
 * Holds one playable entry of a ReviewSetting chapter, read from a review_group element, with the
 * fields that tell what must come before it and what it plays.
 */
using System.Xml.Serialization;

namespace GameCore.TalkRelatedGameCore;

/// <summary>One story of a chapter.</summary>
public class GroupObj
{
    [XmlAttribute("review_id")]
    public uint Id;

    [XmlAttribute("open")]
    public Solution Open;

    /// <summary>
    /// Must not be empty: ReviewSetting.OnLoadFinished throws for the whole chapter otherwise.
    /// </summary>
    [XmlAttribute("review_name")]
    public string ReviewName = "";

    [XmlAttribute("review_pre_stage")]
    public uint ReviewPreStage;

    [XmlAttribute("review_pre_quest")]
    public uint ReviewPreQuest;

    [XmlAttribute("main_stage_pre_id")]
    public uint MainStagePreId;

    [XmlAttribute("play_type")]
    public PlayType PlayType;

    /// <summary>The battle or dialog to play.</summary>
    [XmlAttribute("play_review_id")]
    public uint PlayReviewId;

    [XmlIgnore]
    public bool OpenReview => Open == Solution.YES;
}

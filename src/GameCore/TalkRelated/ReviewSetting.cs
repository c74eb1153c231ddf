/*
 * Loads the chapters of replayable stories, each with its own conditions and a list of GroupObj
 * entries nested in the XML. OnLoadFinished checks the chapter and its groups together, so one bad
 * group fails the whole chapter.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

/// <summary>A chapter of stories that can be played again.</summary>
[XmlSettingFile("review.xml")]
public class ReviewSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("review_type")]
    public ReviewType ReviewType;

    [XmlAttribute("chapter_name")]
    public string ChapterName = "";

    [XmlAttribute("chapter_pic_id")]
    public uint ChapterPicId;

    [XmlAttribute("chapter_pre_stage")]
    public uint ChapterPreStage;

    [XmlAttribute("chapter_pre_quest")]
    public uint ChapterPreQuest;

    [XmlAttribute("main_stage_pre_id")]
    public uint MainStagePreId;

    [XmlElement("review_group")]
    public GroupObj[] GroupObjs = [];

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        // Comes before the checks that throw, so an entry without id or type returns false even
        // when its name or groups are missing too.
        if (Id == 0 || ReviewType == ReviewType.None)
            return false;
        if (string.IsNullOrEmpty(ChapterName))
            throw new ArgumentException($"{this}.{nameof(ChapterName)} is empty.");
        if (GroupObjs is not { Length: > 0 })
            throw new ArgumentException($"{this}.{nameof(ChapterName)}'s ableObjs is null");
        // Finds the first group without a name; null means that all are named, and the pattern
        // then does not match.
        if (GroupObjs.FirstOrDefault(entry => string.IsNullOrEmpty(entry.ReviewName)) is { } unnamed)
            throw new ArgumentException($"review_group value error , id = {unnamed.Id}");
        return true;
    }
}

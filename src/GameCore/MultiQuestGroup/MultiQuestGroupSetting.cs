/*
 * Holds one event as a row of multi_quest_group.xml, with its dates, day tabs and up to five award
 * tiers. The row is made usable in two steps: OnLoadFinished builds Awards from the tier columns,
 * and SetDateTime later parses the date texts of the event and its tabs. Before the second step
 * the DateTime properties hold their default, so IsRuning and IsShow are false. Errors that stop
 * the load for an open event are partly forgiven for one that is not open.
 */
using System.Globalization;
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MultiQuestGroupGameCore;

/// <summary>An event that bundles quests into day tabs and pays award tiers by score.</summary>
[XmlSettingFile("multi_quest_group.xml")]
public class MultiQuestGroupSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string XmlName = "";

    /// <summary>The player chooses one among the events of a group.</summary>
    [XmlAttribute("group_id")] public uint GroupId;
    /// <summary>
    /// False marks a draft: a wrong number of award values then drops the tier, and unreadable
    /// dates drop the tabs, where an open event would throw.
    /// </summary>
    [XmlAttribute("is_open")] public bool IsOpen;
    /// <summary>
    /// GetScore counts the finished quests whose setting carries this id; 0 makes that score 0.
    /// </summary>
    [XmlAttribute("quest_group_id")] public uint QuestGroupId;
    [XmlAttribute("pic_dir")] public string PicDir = "";
    [XmlAttribute("pic_bg")] public string PicBg = "";
    [XmlAttribute("use_hero_id")] public uint UseHeroId;
    [XmlAttribute("pic_icon")] public string PicIcon = "";
    [XmlAttribute("start_time")] public string _StartTime = "";
    [XmlAttribute("end_time")] public string _EndTime = "";

    /// <summary>Until then awards can still be claimed.</summary>
    [XmlAttribute("break_time")] public string _BreakTime = "";
    /// <summary>
    /// Each tier has a score to reach, an award and its type. The award is an id and a number for
    /// items and monsters, and an id alone for heroes.
    /// </summary>
    [XmlAttribute("tar_1_score")] public uint Tar_1_Score;
    [XmlAttribute("tar_1_award")] public uint[] Tar_1_Award = [];
    [XmlAttribute("tar_1_type")] public MultiQuestGroupAwardType Tar_1_Type;
    [XmlAttribute("tar_2_score")] public uint Tar_2_Score;
    [XmlAttribute("tar_2_award")] public uint[] Tar_2_Award = [];
    [XmlAttribute("tar_2_type")] public MultiQuestGroupAwardType Tar_2_Type;
    [XmlAttribute("tar_3_score")] public uint Tar_3_Score;
    [XmlAttribute("tar_3_award")] public uint[] Tar_3_Award = [];
    [XmlAttribute("tar_3_type")] public MultiQuestGroupAwardType Tar_3_Type;
    [XmlAttribute("tar_4_score")] public uint Tar_4_Score;
    [XmlAttribute("tar_4_award")] public uint[] Tar_4_Award = [];
    [XmlAttribute("tar_4_type")] public MultiQuestGroupAwardType Tar_4_Type;
    [XmlAttribute("tar_5_score")] public uint Tar_5_Score;
    [XmlAttribute("tar_5_award")] public uint[] Tar_5_Award = [];
    [XmlAttribute("tar_5_type")] public MultiQuestGroupAwardType Tar_5_Type;
    /// <summary>
    /// Order matters: for the starter event a tab's position is the day on which it opens, counted
    /// from 0.
    /// </summary>
    [XmlElement("date_multi_quests")] public DateMultiQuest[]? DateMultiQuests;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public DateTime StartTime { get; private set; }

    [XmlIgnore]
    public DateTime EndTime { get; private set; }

    [XmlIgnore]
    public DateTime BreakTime { get; private set; }

    /// <summary>The tiers that carry an award.</summary>
    [XmlIgnore]
    public IReadOnlyList<MultiQuestGroupAward> Awards { get; private set; } = [];

    /// <summary>
    /// Returns false for id 0 before reading the tiers. It leaves the dates alone, which
    /// SetDateTime reads.
    /// </summary>
    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        var tiers = new[]
        {
            (Tar_1_Score, Tar_1_Award, Tar_1_Type),
            (Tar_2_Score, Tar_2_Award, Tar_2_Type),
            (Tar_3_Score, Tar_3_Award, Tar_3_Type),
            (Tar_4_Score, Tar_4_Award, Tar_4_Type),
            (Tar_5_Score, Tar_5_Award, Tar_5_Type),
        };
        // Tiers without an award drop out, so positions in Awards can differ from tier numbers:
        // with only tiers 1 and 3 filled, tier 3 is at index 1. The number passed on is the one in
        // the column names, for use in errors.
        Awards = [.. tiers.Select((tier, i) => GetAward(i + 1, tier.Item1, tier.Item2, tier.Item3)).OfType<MultiQuestGroupAward>()];
        return true;
    }

    /// <summary>Reads the date texts. Runs once the table is complete, so that an error names the row.</summary>
    public void SetDateTime()
    {
        // Only unreadable dates of a draft are caught; for an open event the exception goes on to
        // the caller. Times read before the failure keep their values.
        try
        {
            ReadTimes();
        }
        catch (InvalidDataException) when (!IsOpen)
        {
            // A draft. Its quests may already count for other events, and its lost dates would open or close them there.
            DateMultiQuests = [];
        }
    }

    /// <summary>
    /// Stops at the first text that is no time. The starter event goes through the same parsing,
    /// though its tabs open by position, so its texts must be readable too.
    /// </summary>
    private void ReadTimes()
    {
        StartTime = ParseTime(_StartTime, "", "開始時間");
        EndTime = ParseTime(_EndTime, "", "結束時間");
        BreakTime = ParseTime(_BreakTime, "", "消失時間");
        // Missing tabs and missing quest lists become empty arrays here, so later readers find no
        // null once this has run through.
        DateMultiQuests ??= [];
        foreach (var tab in DateMultiQuests)
        {
            var place = $"_多任務群ID#{tab.DateMultiQuestId}";
            tab.DateStartTime = ParseTime(tab._DateStartTime, place, "群開始時間");
            tab.DateEndTime = ParseTime(tab._DateEndTime, place, "群結束時間");
            tab.QuestInfos ??= [];
        }
    }

    /// <summary>
    /// Both bounds are excluded: at exactly StartTime or EndTime the event is not running.
    /// </summary>
    public bool IsRuning(DateTime checkTime) => StartTime < checkTime && checkTime < EndTime;

    /// <summary>
    /// Lasts until BreakTime instead of EndTime, so an event that has stopped running can still be
    /// shown.
    /// </summary>
    public bool IsShow(DateTime checkTime) => StartTime < checkTime && checkTime < BreakTime;

    /// <summary>
    /// Gives the award of one tier, or null when there is none. An unknown type throws even for a
    /// draft, since the length check that spares drafts comes later.
    /// </summary>
    private MultiQuestGroupAward? GetAward(int tier, uint score, uint[]? award, MultiQuestGroupAwardType type)
    {
        var length = type switch
        {
            MultiQuestGroupAwardType.None => 0,
            MultiQuestGroupAwardType.Hero => 1,
            MultiQuestGroupAwardType.Item or MultiQuestGroupAwardType.Monster => 2,
            _ => throw new ArgumentException($"任務多日#{Id} 目標{tier}獎勵型態填寫錯誤 (tar_{tier}_type: there is no such kind)"),
        };
        if (length == 0)
            return null;
        // The length must match exactly; a surplus value is as wrong as a missing one.
        if (award?.Length != length)
            return !IsOpen ? null
                : throw new ArgumentException($"任務多日#{Id} 目標{tier}獎勵內容填寫錯誤 (tar_{tier}_award needs {(length == 1 ? "an id" : "an id and a number")})");
        // A hero has no number column and counts as 1. An item tier with the values 501 and 20
        // gives 20 of item 501.
        return new MultiQuestGroupAward(score, type, award[0], length == 1 ? 1 : award[1]);
    }

    /// <summary>
    /// Parses with the invariant culture, so a text means the same date on every machine. The
    /// exception type matters: SetDateTime catches just this one for drafts.
    /// </summary>
    private DateTime ParseTime(string text, string place, string name) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time)
            ? time
            : throw new InvalidDataException($"任務多日#{Id}{place} {name} 填寫錯誤. (multi_quest_group.xml #{Id}: '{text}' is no time)");

    /// <summary>One day tab.</summary>
    public class DateMultiQuest
    {
        /// <summary>
        /// Names the tab in date errors; the day comes from the tab's position instead.
        /// </summary>
        [XmlAttribute("date_multi_quest_id")] public uint DateMultiQuestId;
        [XmlAttribute("tab_name")] public string TabName = "";
        [XmlAttribute("date_start_time")] public string _DateStartTime = "";
        [XmlAttribute("date_end_time")] public string _DateEndTime = "";
        [XmlElement("quest_infos")] public QuestInfo[]? QuestInfos;

        /// <summary>
        /// Set by ReadTimes from the text above; both ends belong to the tab when scores and quests
        /// are checked.
        /// </summary>
        [XmlIgnore]
        public DateTime DateStartTime { get; internal set; }

        [XmlIgnore]
        public DateTime DateEndTime { get; internal set; }
    }

    public class QuestInfo
    {
        [XmlAttribute("quest_id")] public uint QuestId;
        [XmlAttribute("quest_sort")] public int QuestSort;
        /// <summary>
        /// Added up by GetTotalMultiQuestScore for finished quests, whereas GetScore counts one
        /// point for each quest.
        /// </summary>
        [XmlAttribute("quest_score")] public int QuestScore;
    }
}

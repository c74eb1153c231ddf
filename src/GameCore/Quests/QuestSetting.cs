using System.Globalization;
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.QuestsGameCore;

/// <summary>A task, who hands it out, what it waits for, what it asks for and what it pays.</summary>
[XmlSettingFile("quest.xml")]
public class QuestSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;

    /// <summary>Finished quests are counted by group.</summary>
    [XmlAttribute("quest_group")] public uint QuestGroupId;
    [XmlAttribute("open")] public Solution Open;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("quest_condition_str")] public string QuestConditionStr = "";
    [XmlAttribute("accept_npc")] public uint AcceptNpc;
    [XmlAttribute("finish_npc")] public uint FinishNpc;

    /// <summary>A string id.</summary>
    [XmlAttribute("quest_desc")] public uint QuestDesc;
    [XmlAttribute("quest_stage")] public uint QuestStage;
    [XmlAttribute("quest_dialog")] public uint QuestDialog;
    [XmlAttribute("accept_dialog")] public uint AcceptDialog;
    [XmlAttribute("reject_dialog")] public uint RejectDialog;
    [XmlAttribute("schedule_dialog")] public uint ScheduleDialog;
    [XmlAttribute("finish_dialog")] public uint FinishDialog;
    [XmlAttribute("end_dialog")] public uint EndDialog;
    [XmlAttribute("npc_end_dialog")] public uint NpcEndDialog;

    /// <summary>Without the column there is no condition; an empty one under "one of" can never be met.</summary>
    [XmlAttribute("pre_quest")] public uint[]? PreQuests;
    [XmlAttribute("prequest_condition")] public PreQuestCondtion PreQuestCondition;
    [XmlAttribute("pre_stage")] public uint[]? PreStages;
    [XmlAttribute("pre_level")] public int PreLevel;
    [XmlAttribute("pre_hero")] public uint PreHero;
    [XmlAttribute("classification")] public QuestPlace QuestPlace;
    [XmlAttribute("quest_type1")] public QuestType QuestType;

    /// <summary>A stage, an item, a hero, a figure, a group, a village or an hour, by the kind of the quest.</summary>
    [XmlAttribute("finish_target1")] public uint FinishTarget1;
    [XmlAttribute("finish_target2")] public uint FinishTarget2;
    [XmlAttribute("finish_num1")] public int FinishNum;
    [XmlAttribute("get_character_exp")] public int CharExp;
    [XmlAttribute("get_ap")] public int GetAp;

    /// <summary>Items and their counts, joined by "#", separated by "/".</summary>
    [XmlAttribute("get_item")] public string QuestGetItemInfo = "";
    [XmlAttribute("start_time")] public string StartTimeInfo = "";
    [XmlAttribute("end_time")] public string EndTimeInfo = "";

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public QuestCondition QuestCondition { get; private set; } = new(QuestType.None, 0, 0, 0);

    [XmlIgnore]
    public QuestGetItem[] QuestGetItems { get; private set; } = [];

    [XmlIgnore]
    public DateTime StartTime { get; private set; }

    [XmlIgnore]
    public DateTime EndTime { get; private set; }

    public bool OnLoadFinished()
    {
        StartTime = ParseTime(StartTimeInfo);
        EndTime = ParseTime(EndTimeInfo);
        QuestCondition = new QuestCondition(QuestType, FinishTarget1, FinishTarget2, FinishNum);
        QuestGetItems = [.. RewardText.Parse(QuestGetItemInfo).Select(reward => new QuestGetItem(reward.Id, reward.Count))];
        return Id != 0;
    }

    public bool IsOpen(DateTime nowTime) => Open == Solution.YES && SaleTime.IsOpen(StartTime, EndTime, nowTime);

    /// <summary>Whether the player's present state decides about a quest of this kind, instead of a counter.</summary>
    public static bool IsDocumentary(QuestType type) => type is
        QuestType.ClearOrderStage or QuestType.FinishDailyQuest or QuestType.PlayerRank or QuestType.HaveMoney or QuestType.TotalHeroFiveStar
        or QuestType.TotalFinishHeroQuest or QuestType.FinishHeroQuest or QuestType.FinishTownQuest or QuestType.TotalRateStar
        or QuestType.TotalFirstClear or QuestType.RarityHeroQuantity or QuestType.HaveHeroQuantity or QuestType.TimeToTarget
        or QuestType.GetTargetChara or QuestType.ForBattleEvent or QuestType.IsJoinGuild or QuestType.ClearStageMulitHistory;

    private static DateTime ParseTime(string? text) =>
        string.IsNullOrEmpty(text) ? default : DateTime.Parse(text, CultureInfo.InvariantCulture);
}

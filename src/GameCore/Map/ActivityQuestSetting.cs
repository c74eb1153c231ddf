using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A reward for an amount of an event's item.</summary>
[XmlSettingFile("activity_quest.xml")]
public class ActivityQuestSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("weekly_activity_id")] public uint WeeklyActivityId;
    [XmlAttribute("open")] public Solution Open;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("quest_condition_str")] public string QuestConditionStr = "";

    /// <summary>Collecting it counts, even when it is spent again.</summary>
    [XmlAttribute("item_id")] public uint ItemId;
    [XmlAttribute("finish_num")] public uint FinishNum;

    /// <summary>Items and their counts, joined by "#", separated by "/".</summary>
    [XmlAttribute("get_item")] public string GetItem = "";

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public ActivityQuestGetItem[] QuestGetItems { get; private set; } = [];

    public bool OnLoadFinished()
    {
        QuestGetItems = [.. RewardText.Parse(GetItem).Select(reward => new ActivityQuestGetItem(reward.Id, reward.Count))];
        return Id != 0;
    }
}

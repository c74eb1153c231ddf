using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

/// <summary>A step of the main story: what must come before it, what clears it and what plays then.</summary>
[XmlSettingFile("main_flag.xml")]
public class MainFlagSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("show_hero_icon")]
    public uint ShowHeroIcon;

    [XmlAttribute("pre_mainflag")]
    public string PreMainFlagID = "";

    [XmlAttribute("pre_condition")]
    public PreConditionType PreCondition;

    [XmlAttribute("condition_value")]
    public string ConditionValue = "";

    [XmlAttribute("trigger_action")]
    public TriggerActionType TriggerAction;

    [XmlAttribute("trigger_value")]
    public uint TriggerValue;

    [XmlAttribute("other_event")]
    public OtherEventType OtherEvent;

    [XmlAttribute("event_value")]
    public uint EventValue;

    [XmlIgnore]
    public uint[] PreMainFlagIDs { get; private set; } = [];

    [XmlIgnore]
    public uint[] ConditionValues { get; private set; } = [];

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>Whether everything that must come before this step is done.</summary>
    /// <param name="reached">The last step that the player has cleared.</param>
    public bool IsMainFlagsPreAllOK(uint reached, Func<uint, bool> stageIsPass) =>
        PreMainFlagIDs.All(id => id <= reached) && (PreCondition != PreConditionType.ClearStage || ConditionValues.All(stageIsPass));

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        if (TriggerAction == TriggerActionType.None)
            throw new ArgumentException($"{this}.{nameof(Id)} is Error Data.");
        PreMainFlagIDs = IdText.Parse(PreMainFlagID);
        ConditionValues = IdText.Parse(ConditionValue);
        return true;
    }
}

/*
 * Holds one row of battle_event.xml, found by its id. The XML attributes fill the public fields,
 * two sets of trigger fields for two units and three numbered bonus slots. OnLoadFinished then
 * gathers the slots into three parallel arrays, so that code can loop over the bonuses. It has to
 * run before the arrays are read.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.BattleGameCore;

/// <summary>A scripted event of a stage: what sets it off, what it counts for and what it gives.</summary>
[XmlSettingFile("battle_event.xml")]
public partial class BattleEventSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("stage")] public uint StageID;
    [XmlAttribute("cond_type")] public ConditionType Conditiontype;
    [XmlAttribute("round")] public int Round;
    /// <summary>
    /// The fields ending in 1 describe the first unit's trigger, those ending in 2 the second's.
    /// </summary>
    [XmlAttribute("trig_npc1")] public uint TrigNPC1;
    [XmlAttribute("trig_type1")] public TriggerType TrigType1;
    [XmlAttribute("trigger_param1a")] public int TriggerParam1A;
    [XmlAttribute("trigger_param1b")] public int TriggerParam1B;
    [XmlAttribute("target_npc1")] public uint TargetNPC1;
    [XmlAttribute("trig_npc2")] public uint TrigNPC2;
    /// <summary>
    /// Uses an enum of its own, because the second unit's action is also ordered before or after
    /// the first's.
    /// </summary>
    [XmlAttribute("trig_type2")] public OppoTriggerType TrigType2;
    [XmlAttribute("trigger_param2a")] public int TriggerParam2A;
    [XmlAttribute("trigger_param2b")] public int TriggerParam2B;
    [XmlAttribute("target_npc2")] public uint TargetNPC2;
    [XmlAttribute("comment")] public uint CommentID;
    [XmlAttribute("before_dialog")] public uint BeforeDialog;
    [XmlAttribute("after_dialog")] public uint AfterDialog;
    [XmlAttribute("quest")] public uint CompleteQuest;
    /// <summary>
    /// A slot that the row leaves out keeps type None and parameters 0, and still takes its place
    /// in the arrays.
    /// </summary>
    [XmlAttribute("bonus1type")] public BonusType Bonus1Type;
    [XmlAttribute("bonus1param1")] public int Bonus1Param1;
    [XmlAttribute("bonus1param2")] public int Bonus1Param2;
    [XmlAttribute("bonus2type")] public BonusType Bonus2Type;
    [XmlAttribute("bonus2param1")] public int Bonus2Param1;
    [XmlAttribute("bonus2param2")] public int Bonus2Param2;
    [XmlAttribute("bonus3type")] public BonusType Bonus3Type;
    [XmlAttribute("bonus3param1")] public int Bonus3Param1;
    [XmlAttribute("bonus3param2")] public int Bonus3Param2;

    [XmlIgnore]
    public uint Index => Id;

    // The three bonuses side by side.
    [XmlIgnore]
    public BonusType[] BonusTypeAry { get; private set; } = [];

    /// <summary>
    /// Shares its index with BonusTypeAry and BonusParam2Ary: index 1 holds Bonus2Param1, which
    /// belongs to Bonus2Type.
    /// </summary>
    [XmlIgnore]
    public int[] BonusParam1Ary { get; private set; } = [];

    [XmlIgnore]
    public int[] BonusParam2Ary { get; private set; } = [];

    /// <summary>
    /// The arrays are empty until this has run and have three entries afterwards.
    /// </summary>
    public bool OnLoadFinished()
    {
        // The values are copied, so a later change to a numbered field does not reach the arrays
        // unless this runs again. All three lists must keep the same slot order.
        BonusTypeAry = [Bonus1Type, Bonus2Type, Bonus3Type];
        BonusParam1Ary = [Bonus1Param1, Bonus2Param1, Bonus3Param1];
        BonusParam2Ary = [Bonus1Param2, Bonus2Param2, Bonus3Param2];
        // The arrays are filled even for a row without an id, which is then reported as not valid.
        return Id != 0;
    }

    public override string ToString() => $"[battle_event#{Id} ]";
}

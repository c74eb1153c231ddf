/*
 * Lists the words that battle_event.xml may use for the conditions, triggers and bonuses of an
 * event. XmlEnum ties each Chinese text to its member, so the texts must match the data exactly,
 * while code works with the numbers. The first unit of an event uses TriggerType and the second
 * OppoTriggerType; each of the three bonus slots uses BonusType.
 */
using System.Xml.Serialization;

namespace GameCore.BattleGameCore;

public partial class BattleEventSetting
{
    /// <summary>What the event counts for.</summary>
    public enum ConditionType : byte
    {
        /// <summary>
        /// Has a text of its own, unlike the None of the other enums here, whose XML text is the
        /// member name.
        /// </summary>
        [XmlEnum("通用")] None = 0,
        [XmlEnum("勝利條件")] WinCond = 1,
        [XmlEnum("失敗條件")] LoseCond = 2,
        [XmlEnum("挑戰條件")] ChallengeCond = 3,
        [XmlEnum("隱藏條件")] HiddenCond = 4,
        [XmlEnum("其他")] Other = 5,
    }

    public enum TriggerType : byte
    {
        None = 0,
        [XmlEnum("登場")] Debut = 1,
        [XmlEnum("相鄰")] Adjacent = 2,
        [XmlEnum("攻擊")] Attack = 3,
        [XmlEnum("相鄰或攻擊")] AdjacentOrAttack = 4,
        [XmlEnum("擊退")] Repel = 5,
        [XmlEnum("血量以上")] HPRateUp = 6,
        [XmlEnum("血量低於")] HPRateDown = 7,
        [XmlEnum("存活")] Alive = 8,
        [XmlEnum("抵達")] GoTo = 9,
        /// <summary>
        /// The text says "has reached", where GoTo says "reaches": a past arrival as against a
        /// present one.
        /// </summary>
        [XmlEnum("抵達過")] GoToed = 10,
    }

    /// <summary>What the second unit must do, before or after the first.</summary>
    public enum OppoTriggerType : byte
    {
        None = 0,
        [XmlEnum("先相鄰")] Before_Adjacent = 1,
        [XmlEnum("再相鄰")] After_Adjacent = 2,
        [XmlEnum("先攻擊")] Before_Attack = 3,
        [XmlEnum("再攻擊")] After_Attack = 4,
        [XmlEnum("先擊退")] Before_Repel = 5,
        [XmlEnum("再擊退")] After_Repel = 6,
        /// <summary>
        /// The numbers differ from TriggerType, where HPRateUp is 6 and not 7, so a cast between
        /// the two enums gives the wrong trigger.
        /// </summary>
        [XmlEnum("血量以上")] HPRateUp = 7,
        [XmlEnum("血量低於")] HPRateDown = 8,
        [XmlEnum("存活")] Alive = 9,
        [XmlEnum("先抵達")] Before_GoTo = 10,
        [XmlEnum("再抵達")] After_GoTo = 11,
    }

    public enum BonusType : byte
    {
        None = 0,
        /// <summary>
        /// By the XML texts, "Trigger" in these names means the target unit and "Triggered" the
        /// unit that sets the event off.
        /// </summary>
        [XmlEnum("對目標角色施放技能")] GetSkillForTrigger = 1,
        [XmlEnum("對觸發角色施放技能")] GetSkillForTriggered = 2,
        [XmlEnum("對目標角色施放buff")] GetBuffForTrigger = 3,
        [XmlEnum("對觸發角色施放buff")] GetBuffForTriggered = 4,
        [XmlEnum("目標退場")] TriggerRetreat = 5,
        [XmlEnum("觸發角色退場")] TriggeredRetreat = 6,
        /// <summary>
        /// Means a unit that is named explicitly, not the target unit, which TriggerRetreat covers.
        /// </summary>
        [XmlEnum("指定角色退場")] TargetRetreat = 7,
        [XmlEnum("增援")] AddReinforceEvent = 8,
        [XmlEnum("目標移動到指定格")] TriggerMovePos = 9,
        [XmlEnum("觸發角色移動到指定格")] TriggeredMovePos = 10,
        [XmlEnum("對指定角色施放技能")] GetSkillForOther = 11,
    }
}

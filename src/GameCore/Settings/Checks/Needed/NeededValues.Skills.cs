/*
 * Reports missing values in skills, in the effects they carry and in buffs. FindLostOfSkills
 * checks the skill itself and passes the table to FindLostOfEffects, which goes through the
 * numbered effects before and after the damage; FindLostOfEffect holds the rules that both share.
 * FindLostOfBuffs sorts buffs by kind with IsHarmful, IsShare and IsFlat to tell which values to
 * ask for.
 */
using GameCore.SkillGameCore;

namespace GameCore;

/// <remarks>Skills and the states that they bring about.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfSkills(GameSettingContext tables)
    {
        // Holds the ids as the monsters name them, which the rule for data_type compares with the
        // id of a skill's first level.
        var wild = tables.Monsters.SelectMany(monster => monster.AllRandomSkills).Select(skill => skill.SkillId).ToHashSet();
        var active = tables.Skills.Where(skill => skill.Skilltype == SkillType.ACTIVE).ToArray();
        // Id - Level + 1 leads back to the first level: a skill with id 1005 and level 5 gives
        // 1001. This needs the levels of a skill to have consecutive ids. If 1001 is in the set,
        // the higher levels must write data_type too.
        return
        [
            .. Lacking(tables.Skills, "skill_group_id", "name", "icon", "skill_type", "atk_type"),
            .. Lacking(tables.Skills.Where(skill => wild.Contains(skill.Id - skill.Level + 1)), "data_type"),
            .. Together(tables.Skills, "strengthen_cost_money", "strengthen_cost_item"),
            .. Lacking(active, "skpic_id", "cost", "element"),
            .. Lacking(active.Where(skill => skill.SpreadShape != SpreadShape.FillMap), "cast_distance"),
            .. Lacking(active.Where(skill => skill.ATKScaleGrow != 0 || (skill.IsAtk && skill.ATKAdd == 0)), "atk_scale"),
            .. Lacking(active.Where(skill => skill.ATKAddGrow != 0), "atk_add"),
            .. Together(tables.Skills.Where(skill => skill.SpreadShape is SpreadShape.Square or SpreadShape.Diamond), "spread_shape", "spread_range"),
            .. Lacking(tables.Skills.Where(skill => skill.Skilltype == SkillType.Territory), "target"),
            .. FindLostOfEffects(tables.Skills),
        ];
    }

    /// <summary>
    /// Both lists of a skill need at least BONUS_IF_EFFECT_LENGTH entries. Index 0 goes with the
    /// names that end in 1, so the number is passed as index + 1.
    /// </summary>
    private IEnumerable<string> FindLostOfEffects(IEnumerable<SkillSetting> skills) =>
        from index in Enumerable.Range(0, SkillSetting.BONUS_IF_EFFECT_LENGTH)
        from lost in FindLostOfEffect(skills, "bonus_then_dmg", index + 1, skill => skill.BonusThenDmgDataS[index])
            .Concat(FindLostOfEffect(skills, "dmg_then_bonus", index + 1, skill => skill.DmgThenBonusDataS[index]))
        select lost;

    /// <summary>
    /// The names are put together from phase and number, such as bonus_then_dmg_effect_val1. Effect
    /// and value check each other, as do condition and value, but kinds up to RemoveGroupBuff,
    /// apart from Buff, may go without a value. That bound follows the numeric order of
    /// BonusEffect.
    /// </summary>
    private IEnumerable<string> FindLostOfEffect(IEnumerable<SkillSetting> skills, string phase, int number, Func<SkillSetting, BonusData> effectOf) =>
    [
        .. Lacking(skills.Where(skill => effectOf(skill).pBonusEffectVal != ""), $"{phase}_effect{number}"),
        .. Lacking(skills.Where(skill => effectOf(skill).bonusEffect is BonusEffect.Buff or > BonusEffect.RemoveGroupBuff), $"{phase}_effect_val{number}"),
        // What a passive skill does lasts as long as its condition holds.
        .. Lacking(skills.Where(skill => effectOf(skill).bonusEffect == BonusEffect.Buff && skill.Skilltype == SkillType.ACTIVE), $"{phase}_dur{number}"),
        .. Lacking(skills.Where(skill => effectOf(skill).pIFVal != ""), $"{phase}_if{number}"),
        .. Lacking(skills.Where(skill => effectOf(skill).bonusIF != BonusIF.SkillNone), $"{phase}_if_val{number}"),
    ];

    /// <summary>Where a number can be a share or flat, the one that is usual for its kind is asked for.</summary>
    private IEnumerable<string> FindLostOfBuffs(IEnumerable<BuffSetting> buffs) =>
    [
        .. Lacking(buffs, "name", "icon", "buff_type", "comment"),
        .. Together(buffs, "group", "weights"),
        .. Lacking(buffs.Where(IsHarmful), "debuff"),
        .. Lacking(buffs.Where(buff => buff.BuffAdd == 0 && IsShare(buff.Buff_type)), "buff_scale"),
        .. Lacking(buffs.Where(buff => buff.BuffScale == 0 && IsFlat(buff.Buff_type)), "buff_add"),
        .. Lacking(buffs.Where(buff => buff.Buff_type == BuffType.BLEED), "buff_scale", "buff_add"),
        .. Lacking(buffs.Where(buff => buff.Buff_type == BuffType.ABLE_MAX_LOCK), "able_convert_from"),
        .. Lacking(buffs.Where(buff => buff.Buff_type == BuffType.ABLE_TRANSFORM),
            "able_convert_from", "able_convert_ratio_from", "able_convert_to", "able_convert_ratio_to"),
    ];

    /// <summary>
    /// These kinds must write debuff, whatever its value. ABLE_MAX_LOCK is also in IsFlat, so it
    /// can be asked for buff_add as well.
    /// </summary>
    private static bool IsHarmful(BuffSetting buff) => buff.Buff_type is BuffType.CANNOT_MOVE or BuffType.CANNOT_ACT or BuffType.CANNOT_SKILL
        or BuffType.FREEZE or BuffType.POISONING or BuffType.FORCE_TARGET or BuffType.BLEED or BuffType.ABLE_MAX_LOCK;

    /// <summary>
    /// Asked for buff_scale only while BuffAdd is 0, so a flat number will do instead. The ranges
    /// follow the numeric order of BuffType, and a kind inserted between their ends is taken in.
    /// </summary>
    private static bool IsShare(BuffType type) => type is (>= BuffType.HP_MAX_ADD and <= BuffType.MDEF_ADD) or BuffType.ALL_STATUS_ADD or BuffType.LIFESTEAL
        or BuffType.HP_SHIELD or BuffType.POISONING or (>= BuffType.TACTIC_CHANGE_ADD and <= BuffType.CLEAREXP_ADD);

    /// <summary>
    /// The counterpart of IsShare: buff_add is asked for only while BuffScale is 0. A kind matched
    /// by neither method needs no number unless a rule of its own asks, as for BLEED.
    /// </summary>
    private static bool IsFlat(BuffType type) => type is (>= BuffType.CRI_ADD and <= BuffType.JUMP_ADD)
        or (>= BuffType.TURN_END_HP_RECOVERY and <= BuffType.KILL_AOYI_RECOVERY) or BuffType.ANTI_DEBUFF or BuffType.PBLOCK_RATE
        or BuffType.INSTANT_KILL_ATTACK or BuffType.IMMUNITY or BuffType.ABLE_MAX_LOCK or BuffType.GUARD or BuffType.CAPTURE_ADD;
}

/*
 * Reports chances and shares that exceed the whole, which is 1, 100 or 1000 depending on the
 * field. FindMoreThanAll picks the fields that hold a share and states their scale, and Above
 * compares the values and writes the notes. Where the type of a row gives a field another meaning,
 * the row supplies an empty list and so gets no note. SharesOf does this for the effects of
 * skills, but supplies 0 instead of leaving the entry out.
 */
using System.Globalization;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.SkillGameCore;
using Norv.Settings;
using static GameCore.BattleGameCore.BattleEventSetting;
using static GameCore.SysValSetting;

namespace GameCore;

/// <remarks>Chances and shares above the whole, mostly without their point. What counts only against others may be any number.</remarks>
public static partial class SettingNotes
{
    /// <summary>
    /// The scale passed to Above must be that of the value handed over, which may differ from the
    /// one in the table. The chances of monster skills are divided by 1000 first: 1000 becomes 1
    /// and passes, while 1500 becomes 1.5 and is reported against 1. A new field goes here with its
    /// scale and, if a type decides its meaning, with a condition on that type.
    /// </summary>
    private static IEnumerable<string> FindMoreThanAll(GameSettingContext tables) =>
    [
        .. Above(1, tables.Enemys, enemy => [("dropprob", enemy.DropProb), .. enemy.DropDropQuestItemDatas.Select(drop => ("drop_quest_itemprob", drop.fProb))]),
        .. Above(1, tables.Monsters, monster => monster.AllRandomSkills.Select(skill => ($"chance of skill {skill.SkillId}", skill.Prob / 1000f))),
        .. Above(1, tables.Buffs, buff => buff.Buff_type switch
        {
            BuffType.COUNTER or BuffType.SUPPORT => [("buff_scale", buff.BuffScale)],
            // These add up, and something over makes up for buffs that take from them.
            BuffType.ANTI_DEBUFF or BuffType.PBLOCK_RATE or BuffType.INSTANT_KILL_ATTACK when buff.BuffAdd > 2 => [("buff_add", buff.BuffAdd)],
            _ => [],
        }),
        .. Above(1, tables.Skills, skill =>
        [
            ("cost_hp_percent", skill.CostHpPercent),
            .. SharesOf("bonus_then_dmg", skill.BonusThenDmgDataS), .. SharesOf("dmg_then_bonus", skill.DmgThenBonusDataS),
        ]),
        // For some bonuses the same field names a unit.
        .. Above(100, tables.BattleEvents.Where(row => !Array.Exists(row.BonusTypeAry, NeededValues.IsForCauser)),
            row => row.TrigType1 is TriggerType.HPRateUp or TriggerType.HPRateDown ? [("trigger_param1a", row.TriggerParam1A)] : []),
        .. Above(100, tables.StageOpinions, goal => goal.actType == ActType.TargetEnemyIDHPRate ? [("act_val2", ReadNumber(goal.ActVal2))] : []),
        .. Above(1000, tables.BattleAis, rule => rule.AiCond switch
        {
            AiCondRandomComp chance => [("cond_param2", chance.Value)],
            AiCondRateValComp share => [("cond_param2", share.Rate1000)],
            _ => [],
        }),
        .. Above(1000, tables.SysValS, value => (ID)value.Id is ID.MonsterFusion_NormalSkillProb or ID.MonsterFusion_UniqueSkillProb ? [("sp_val", ReadNumber(value.pSpVal))] : []),
    ];

    /// <summary>
    /// Each effect gives two entries, one for its condition and one for its effect. Where the type
    /// makes a field no share, its null becomes 0, which exceeds no whole. The names count effects
    /// from 1, so the condition of the second one in bonus_then_dmg is called
    /// bonus_then_dmg_if_val2.
    /// </summary>
    private static IEnumerable<(string Field, float Value)> SharesOf(string phase, IEnumerable<BonusData> effects) =>
        from effect in effects.Index()
        from share in ((string Field, float? Value)[])
        [
            ("if_val", effect.Item.bonusIF is BonusIF.SkillProb or BonusIF.SkillHPRateUp or BonusIF.SkillHPRateDown ? effect.Item.ReadCondition<float>() : null),
            ("effect_val", effect.Item.bonusEffect == BonusEffect.ImmediateKillRate ? effect.Item.ReadEffect<float>() : null),
        ]
        select ($"{phase}_{share.Field}{effect.Index + 1}", share.Value ?? 0);

    /// <summary>
    /// Text that is no number becomes 0 and so gets no note from Above. The culture is fixed, so
    /// that a decimal point reads the same on any machine.
    /// </summary>
    private static float ReadNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// With a whole of 1 there is no margin, so 1.01 is reported. The larger scales leave a margin
    /// of one: of 100, 101 passes and 102 is reported, and of 1000, 1001 passes and 1002 is
    /// reported. For a row without shares sharesOf must return an empty list, as null would throw.
    /// </summary>
    private static IEnumerable<string> Above<TRow>(int whole, IEnumerable<TRow> rows, Func<TRow, IEnumerable<(string Field, float Value)>> sharesOf)
        where TRow : ISettingEntry =>
        from row in rows
        from share in sharesOf(row)
        // Below 101 of 100 is always.
        where share.Value > (whole == 1 ? 1 : whole + 1)
        select FormattableString.Invariant($"{SettingDataException.PlaceOf(row)}, {share.Field}: {share.Value} is too much. Here {whole} is 100%.");
}

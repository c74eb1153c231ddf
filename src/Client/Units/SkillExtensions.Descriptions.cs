/*
 * Builds the text that describes a skill out of numbered strings in the settings. GetSkillComment
 * picks the form by the kind of skill. SkillDesc then joins labels, the effects before the hit,
 * the hit itself and the effects after it, while TalentSkillDesc has effects only. A comment
 * written in the skill's own data replaces all of this. The name of the last target travels
 * through the calls as "named", so that neighbouring parts with the same target name it once.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;

namespace Vyr.Units;

public static partial class SkillExtensions
{
    /// <summary>So many turns stand for an effect that never ends.</summary>
    private const int Forever = 999;

    /// <summary>
    /// Only the first two badge kinds leave out the label that tells a special skill from an
    /// ordinary one. Talents take no damage type, because their text has no part for a hit.
    /// </summary>
    public static string GetSkillComment(this SkillSetting skill, DamageType damageType, BSKType kind, GameSettingContext settings) => kind switch
    {
        BSKType.BadgeSkill1 or BSKType.BadgeSkill2 => skill.SkillDesc(damageType, settings, false, true),
        BSKType.TalentSKill => skill.TalentSkillDesc(settings),
        _ => skill.SkillDesc(damageType, settings, kind == BSKType.SPSKill, false),
    };

    public static string SkillDesc(this SkillSetting skill, DamageType damageType, GameSettingContext settings, bool isSpSkill, bool isEquipSkill)
    {
        if (!string.IsNullOrEmpty(skill.Comment))
            return skill.Comment;
        // Both labels go through the same template, 7025: the first holds 7001 or 7002, the second
        // the kind of attack.
        var head = isEquipSkill ? "" : settings.Strings.Format(7025, settings.GetString(isSpSkill ? 7001u : 7002));
        var kind = settings.Strings.Format(7025, settings.GetString(skill.Atktype switch
        {
            AtkType.Cure => 7009,
            AtkType.Dmg => damageType == DamageType.Physic ? 7007u : 7008,
            _ => 7006,
        }));
        // Whoever has been named is not named again until somebody else has been.
        var target = TargetDesc(skill, settings);
        // Must be passed on in reading order. If the effects before the hit end on the skill's own
        // target, PowerDesc gets an empty target and the sentence starts without it. If they end
        // on somebody else, the target is named again.
        var named = "";
        var before = EffectsDesc(skill.BonusThenDmgDataS, target, ref named, settings);
        var power = PowerDesc(skill, named == target ? "" : target, settings);
        // Without a hit nobody new was named, so the effects after it still compare with the last
        // target from before it.
        if (power.Length > 0)
            named = target;
        var rest = Capitalize(power) + EffectsDesc(skill.DmgThenBonusDataS, target, ref named, settings);
        // TrimEnd takes away the space after the last full stop, and also the line break when no
        // effect and no hit gave any words.
        return $"{head}{kind}\n{before}{rest}".TrimEnd();
    }

    public static string TalentSkillDesc(this SkillSetting skill, GameSettingContext settings)
    {
        if (!string.IsNullOrEmpty(skill.Comment))
            return skill.Comment;
        var named = "";
        // Both lists make one sentence here, since there is no hit to part them. The skill's
        // target is passed as "", so effects that rely on it name nobody. The text ends with one
        // line break, even when there are no effects.
        return EffectsDesc([.. skill.BonusThenDmgDataS, .. skill.DmgThenBonusDataS], "", ref named, settings).TrimEnd() + "\n";
    }

    /// <summary>
    /// For a bonus shown alone: no skill target is known, so only a target set in the bonus itself
    /// is named.
    /// </summary>
    public static string SetEffectDesc(this BonusData bonus, GameSettingContext settings) => SetEffectDesc(bonus, TargetDesc(bonus, "", settings), settings);

    private static string SetEffectDesc(BonusData bonus, string target, GameSettingContext settings)
    {
        // Without words of its own, an effect would leave a chance or a duration of nothing.
        if (EffectDesc(bonus, target, settings) is not { Length: > 0 } effect)
            return "";
        // The chance is told only when the condition is SkillProb and its value can be read: 0.25
        // becomes 25 in string 7023.
        var condition = bonus.bonusIF == BonusIF.SkillProb && bonus.ReadCondition<float>() is { } chance
            ? settings.Strings.Format(7023, Percent(chance))
            : "";
        // A duration of 0 or 999 adds no words; 3 is put into string 7024.
        var duration = bonus.Bonus_dur is >= 1 and not Forever ? settings.Strings.Format(7024, bonus.Bonus_dur) : "";
        return condition + effect + duration;
    }

    /// <summary>One sentence that, like that of the power, brings its full stop and the space after it along.</summary>
    /// <param name="skillTarget">Whom the skill itself reaches.</param>
    /// <param name="named">Who was named last.</param>
    private static string EffectsDesc(IEnumerable<BonusData> bonuses, string skillTarget, ref string named, GameSettingContext settings)
    {
        // Two effects "a" and "b" come out as "A; b. ", and an empty list as "".
        var effects = new List<string>();
        foreach (var bonus in bonuses)
        {
            var target = TargetDesc(bonus, skillTarget, settings);
            // An effect without words is skipped before "named" changes, because a target that was
            // not written must not count as named.
            if (SetEffectDesc(bonus, target == named ? "" : target, settings) is not { Length: > 0 } effect)
                continue;
            effects.Add(effect);
            named = target;
        }
        return effects.Count == 0 ? "" : Capitalize(string.Join("; ", effects)) + ". ";
    }

    /// <summary>An effect that names no target begins in the middle of a sentence.</summary>
    private static string Capitalize(string words) => words is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : words;

    /// <summary>
    /// Targets that the bonus sets itself come first; any other value falls back to whom the skill
    /// reaches.
    /// </summary>
    private static string TargetDesc(BonusData bonus, string skillTarget, GameSettingContext settings) => bonus.bonusTar switch
    {
        BonusTar.Self => settings.GetString(7020),
        BonusTar.AllyAll => settings.GetString(7011),
        BonusTar.EnemyAll => settings.GetString(7012),
        BonusTar.SelfAround8Ally => settings.GetString(7014),
        BonusTar.SeflAround8Enemy => settings.GetString(7015),
        _ => skillTarget,
    };

    /// <summary>
    /// Gives "" whenever there is nothing to tell: for an unknown effect, a value that cannot be
    /// read or a buff that is not in the table. SetEffectDesc relies on this to drop the chance and
    /// the duration too.
    /// </summary>
    private static string EffectDesc(BonusData bonus, string target, GameSettingContext settings)
    {
        // Newer tables may know more.
        if (!Enum.IsDefined(bonus.bonusEffect))
            return "";
#pragma warning disable CS8524 // Without a default, the compiler asks for the words of a new effect.
        // There is no default arm, so a value outside the enum would throw here; the check above
        // keeps such values out.
        return bonus.bonusEffect switch
#pragma warning restore CS8524
        {
            BonusEffect.None or BonusEffect.RemoveGroupBuff or BonusEffect.MonsterCaptureRate1K => "",
            BonusEffect.Buff => FindBuff(bonus, settings) is { } buff ? settings.Strings.Format(7034, target, buff.Name, buff.Comment) : "",
            BonusEffect.ImmediateKillRate => bonus.ReadEffect<float>() is { } rate ? settings.Strings.Format(7042, target, Percent(rate)) : "",
            BonusEffect.RemoveLastBuff => Count(7035),
            BonusEffect.RemoveLastDebuff => Count(7036),
            BonusEffect.Knock => Count(7039),
            BonusEffect.RapSteal => Count(7040),
            BonusEffect.AoyiPowerSteal => Count(7041),
            BonusEffect.RapGet => Gain(7044),
            BonusEffect.AoyiPowerGet => Gain(7045),
        };

        // These strings take the target as their first argument and the number as the second.
        string Count(uint text) => bonus.ReadEffect<int>() is { } count ? settings.Strings.Format(text, target, count) : "";

        // These strings take only the number, so the target is put in front of them.
        string Gain(uint text) => bonus.ReadEffect<int>() is { } gain ? target + settings.Strings.Format(text, gain) : "";
    }

    /// <summary>What the hit itself does, and to whom.</summary>
    private static string PowerDesc(SkillSetting skill, string target, GameSettingContext settings)
    {
        // A share or a fixed amount of 0 or less is left out. The plus sign stands only between
        // two parts: a scale of 1.5 and an addition of 20.7 give string 7021 with 150, "+", and
        // string 7022 with 20.
        var scale = skill.ATKScale > 0 ? settings.Strings.Format(7021, Percent(skill.ATKScale)) : "";
        var add = skill.ATKAdd > 0 ? settings.Strings.Format(7022, MathF.Floor(skill.ATKAdd)) : "";
        if (scale.Length > 0 && add.Length > 0)
            add = "+" + add;
        var power = scale + add;
        if (power.Length == 0)
            return "";
        // A dash has its own sentence without a target, so it is settled before the kind of attack
        // is looked at.
        if (skill.SpreadShape.IsDash())
            return settings.Strings.Format(7031, power);
        return skill.Atktype switch
        {
            AtkType.Dmg => settings.Strings.Format(7032, target, power),
            AtkType.Cure => settings.Strings.Format(7033, target, power),
            _ => "",
        };
    }

    private static string TargetDesc(SkillSetting skill, GameSettingContext settings)
    {
        // The number of the target is added to the first id of a block of strings: 1 gives 7012,
        // 7015 or 7018. The order of the enum and that of the strings must therefore agree.
        var side = (uint)skill.aTarget;
        // The first fitting arm wins, so a line or a whole map is told by its shape even if it has
        // a range. The width of a line is 1 + 2 * range: a range of 1 makes 3. With neither range
        // nor distance, string 7020 is used, as for an effect on oneself.
        return skill switch
        {
            { SpreadShape: SpreadShape.Line } =>
                settings.Strings.Format(skill.SpreadRange > 0 ? 7046u : 7043, skill.CastDistance, 1 + (2 * skill.SpreadRange)) + settings.GetString(7014 + side),
            { SpreadShape: SpreadShape.FillMap } => settings.GetString(7011 + side),
            { SpreadRange: > 0 } => settings.GetString(7014 + side),
            { CastDistance: > 0 } => settings.GetString(7017 + side),
            _ => settings.GetString(7020),
        };
    }

    /// <summary>Counted in decimals: a share of 0.53 is a little less than that as a float, and players would read 52.</summary>
    private static int Percent(float share) => (int)Math.Floor((decimal)share * 100);

    /// <summary>
    /// Null if the bonus holds no readable id or the table has no buff with it.
    /// </summary>
    private static BuffSetting? FindBuff(BonusData bonus, GameSettingContext settings) =>
        bonus.ReadEffect<uint>() is { } id ? settings.Buffs.Find(id) : null;
}

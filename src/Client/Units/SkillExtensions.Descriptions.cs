using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;

namespace Vyr.Units;

public static partial class SkillExtensions
{
    /// <summary>So many turns stand for an effect that never ends.</summary>
    private const int Forever = 999;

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
        var head = isEquipSkill ? "" : settings.Strings.Format(7025, settings.GetString(isSpSkill ? 7001u : 7002));
        var kind = settings.Strings.Format(7025, settings.GetString(skill.Atktype switch
        {
            AtkType.Cure => 7009,
            AtkType.Dmg => damageType == DamageType.Physic ? 7007u : 7008,
            _ => 7006,
        }));
        // Whoever has been named is not named again until somebody else has been.
        var target = TargetDesc(skill, settings);
        var named = "";
        var before = EffectsDesc(skill.BonusThenDmgDataS, target, ref named, settings);
        var power = PowerDesc(skill, named == target ? "" : target, settings);
        if (power.Length > 0)
            named = target;
        var rest = Capitalize(power) + EffectsDesc(skill.DmgThenBonusDataS, target, ref named, settings);
        return $"{head}{kind}\n{before}{rest}".TrimEnd();
    }

    public static string TalentSkillDesc(this SkillSetting skill, GameSettingContext settings)
    {
        if (!string.IsNullOrEmpty(skill.Comment))
            return skill.Comment;
        var named = "";
        return EffectsDesc([.. skill.BonusThenDmgDataS, .. skill.DmgThenBonusDataS], "", ref named, settings).TrimEnd() + "\n";
    }

    public static string SetEffectDesc(this BonusData bonus, GameSettingContext settings) => SetEffectDesc(bonus, TargetDesc(bonus, "", settings), settings);

    private static string SetEffectDesc(BonusData bonus, string target, GameSettingContext settings)
    {
        var condition = bonus.bonusIF == BonusIF.SkillProb && bonus.ReadCondition<float>() is { } chance
            ? settings.Strings.Format(7023, Percent(chance))
            : "";
        var duration = bonus.Bonus_dur is >= 1 and not Forever ? settings.Strings.Format(7024, bonus.Bonus_dur) : "";
        return condition + EffectDesc(bonus, target, settings) + duration;
    }

    /// <summary>One sentence that, like that of the power, brings its full stop and the space after it along.</summary>
    /// <param name="skillTarget">Whom the skill itself reaches.</param>
    /// <param name="named">Who was named last.</param>
    private static string EffectsDesc(IEnumerable<BonusData> bonuses, string skillTarget, ref string named, GameSettingContext settings)
    {
        var effects = new List<string>();
        foreach (var bonus in bonuses.Where(bonus => bonus.bonusEffect != BonusEffect.None))
        {
            var target = TargetDesc(bonus, skillTarget, settings);
            effects.Add(SetEffectDesc(bonus, target == named ? "" : target, settings));
            named = target;
        }
        return effects.Count == 0 ? "" : Capitalize(string.Join("; ", effects)) + ". ";
    }

    /// <summary>An effect that names no target begins in the middle of a sentence.</summary>
    private static string Capitalize(string words) => words is [var first, .. var rest] ? char.ToUpperInvariant(first) + rest : words;

    private static string TargetDesc(BonusData bonus, string skillTarget, GameSettingContext settings) => bonus.bonusTar switch
    {
        BonusTar.Self => settings.GetString(7020),
        BonusTar.AllyAll => settings.GetString(7011),
        BonusTar.EnemyAll => settings.GetString(7012),
        BonusTar.SelfAround8Ally => settings.GetString(7014),
        BonusTar.SeflAround8Enemy => settings.GetString(7015),
        _ => skillTarget,
    };

    private static string EffectDesc(BonusData bonus, string target, GameSettingContext settings)
    {
        switch (bonus.bonusEffect)
        {
            case BonusEffect.Buff:
                return FindBuff(bonus, settings) is { } buff ? settings.Strings.Format(7034, target, buff.Name, buff.Comment) : "";
            case BonusEffect.ImmediateKillRate:
                return bonus.ReadEffect<float>() is { } rate ? settings.Strings.Format(7042, target, Percent(rate)) : "";
        }
        if (bonus.ReadEffect<int>() is not { } value)
            return "";
        return bonus.bonusEffect switch
        {
            BonusEffect.RemoveLastBuff => settings.Strings.Format(7035, target, value),
            BonusEffect.RemoveLastDebuff => settings.Strings.Format(7036, target, value),
            BonusEffect.Knock => settings.Strings.Format(7039, target, value),
            BonusEffect.RapSteal => settings.Strings.Format(7040, target, value),
            BonusEffect.AoyiPowerSteal => settings.Strings.Format(7041, target, value),
            BonusEffect.RapGet => target + settings.Strings.Format(7044, value),
            BonusEffect.AoyiPowerGet => target + settings.Strings.Format(7045, value),
            _ => "",
        };
    }

    /// <summary>What the hit itself does, and to whom.</summary>
    private static string PowerDesc(SkillSetting skill, string target, GameSettingContext settings)
    {
        var scale = skill.ATKScale > 0 ? settings.Strings.Format(7021, Percent(skill.ATKScale)) : "";
        var add = skill.ATKAdd > 0 ? settings.Strings.Format(7022, MathF.Floor(skill.ATKAdd)) : "";
        if (scale.Length > 0 && add.Length > 0)
            add = "+" + add;
        var power = scale + add;
        if (power.Length == 0)
            return "";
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
        var side = (uint)skill.aTarget;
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

    private static BuffSetting? FindBuff(BonusData bonus, GameSettingContext settings) =>
        bonus.ReadEffect<uint>() is { } id ? settings.Buffs.Find(id) : null;
}

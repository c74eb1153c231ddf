/*
 * Tests a loaded skill against the rules for combining its columns and throws at the first one
 * broken. Check goes through the rules for the whole skill and hands each bonus to the method for
 * its side of the damage. It relies on the arrays that SkillSetting.OnLoadFinished builds just
 * before calling it. Each rule goes through Require, which puts the skill's id into the message.
 */
namespace GameCore.SkillGameCore;

/// <summary>Refuses skills whose columns the battle rules cannot combine.</summary>
internal static class SkillSettingCheck
{
    public static void Check(SkillSetting skill)
    {
        // Only the three values together are refused; a passive damage skill for Player passes,
        // and so does an active cure.
        Require(skill, skill is not { Skilltype: SkillType.ACTIVE, aTarget: SkillEffectTarget.Player, Atktype: AtkType.Dmg }, "技能類型為 主動 並且 目標對象為 我方 攻擊類型不能為 傷害 (an ACTIVE skill for Player can't have the atk_type Dmg)");
        // Reads as "if it is a dash, then at least 2": a dash with distance 1 throws, while other
        // shapes pass with any distance.
        Require(skill, !skill.SpreadShape.IsDash() || skill.CastDistance >= 2, "擴散形狀為 位移斬時 射程必須 >= 2. (a dash needs a cast_distance of at least 2)");
        foreach (var bonus in skill.BonusThenDmgDataS)
            CheckBeforeDamage(skill, bonus.bonusEffect);
        foreach (var bonus in skill.DmgThenBonusDataS)
            CheckAfterDamage(skill, bonus);
        // NaN fails this comparison as well, so it is refused along with negative rates.
        Require(skill, skill.CriticalRate >= 0, "爆擊率 不可為負數. (the rate of critical hits can't be negative)");
        Require(skill, skill.LifeStealRate >= 0, "吸血率 不可為負數. (the rate of stolen life can't be negative)");
    }

    /// <summary>
    /// Needs only the effect, because these three are barred before the damage whatever their
    /// target or condition.
    /// </summary>
    private static void CheckBeforeDamage(SkillSetting skill, BonusEffect effect)
    {
        Require(skill, effect != BonusEffect.MonsterCaptureRate1K, "附加效果為 魔獸捕捉時 只能是 傷害後追加. (MonsterCaptureRate1K can only follow the damage)");
        Require(skill, effect != BonusEffect.ImmediateKillRate, "附加效果為 致死率 攻擊類型只能是 傷害後追加. (ImmediateKillRate can only follow the damage)");
        Require(skill, effect != BonusEffect.Knock, "附加效果為 擊退 攻擊類型只能是 傷害後追加. (Knock can only follow the damage)");
    }

    /// <summary>
    /// The effects barred before the damage are allowed here, but only on a damage skill and aimed
    /// at the skill's own target. Other effects, None included, match no case and pass.
    /// </summary>
    private static void CheckAfterDamage(SkillSetting skill, BonusData bonus)
    {
        var aimsAtTarget = bonus.bonusTar == BonusTar.SkillTar;
        switch (bonus.bonusEffect)
        {
            case BonusEffect.MonsterCaptureRate1K:
                Require(skill, aimsAtTarget, "附加效果為 魔獸捕捉時 附加對象只能是 技能目標. (MonsterCaptureRate1K must be for SkillTar)");
                Require(skill, skill.IsAtk, "附加效果為 魔獸捕捉時 攻擊類型只能是 傷害. (MonsterCaptureRate1K needs the atk_type Dmg)");
                break;
            case BonusEffect.ImmediateKillRate:
                Require(skill, skill.IsAtk, "附加效果為 致死率 攻擊類型只能是 傷害後追加. (ImmediateKillRate needs the atk_type Dmg)");
                Require(skill, aimsAtTarget, "附加效果為 致死率 附加對象只能是 技能目標. (ImmediateKillRate must be for SkillTar)");
                break;
            case BonusEffect.Knock:
                Require(skill, skill.IsAtk, "附加效果為 擊退 攻擊類型只能是 傷害後追加. (Knock needs the atk_type Dmg)");
                Require(skill, aimsAtTarget, "附加效果為 擊退 附加對象只能是 技能目標. (Knock must be for SkillTar)");
                // Knock alone also restricts the area, so its shape and range are checked last.
                CheckKnockArea(skill);
                break;
        }
    }

    /// <summary>
    /// Leaves two valid areas: Diamond with range 1 and Line with range 0.
    /// </summary>
    private static void CheckKnockArea(SkillSetting skill)
    {
        Require(skill, skill.SpreadShape is SpreadShape.Diamond or SpreadShape.Line, "附加效果為 擊退 擴散形狀只能是 直線或是菱形 (Knock needs the spread_shape Line or Diamond)");
        // The shape test in front limits the rule to Diamond; without it a valid Line with range 0
        // would be refused here.
        Require(skill, skill.SpreadShape != SpreadShape.Diamond || skill.SpreadRange == 1, "附加效果為 擊退 並且擴散形狀為 菱形 時擴散範圍只能是1. (Knock with Diamond needs the spread_range 1)");
        Require(skill, skill.SpreadShape != SpreadShape.Line || skill.SpreadRange == 0, "附加效果為 擊退 並且擴散形狀為 直線 時擴散範圍只能是0. (Knock with Line needs the spread_range 0)");
    }

    /// <summary>
    /// Takes the condition that must hold, not the error case, so a new rule has to be phrased
    /// positively.
    /// </summary>
    private static void Require(SkillSetting skill, bool holds, string reason)
    {
        if (!holds)
            throw new ArgumentException($"技能#{skill.Id} {reason}");
    }
}

/*
 * Compares two levels of a skill and writes a line for each value that differs.
 * SkillDifferenceDesc goes through the numbers of the skill and then, through AddEffects, through
 * the bonuses before and after the hit. The lines are gathered in one StringBuilder, where
 * AddDifference leaves out differences of zero. The heading is added last, once it is known that
 * there is anything below it.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using GameCore;
using GameCore.SkillGameCore;

namespace Vyr.Units;

public static partial class SkillExtensions
{
    /// <summary>What the next level changes, a line for each change; nothing when there is no change or no next level.</summary>
    public static string SkillDifferenceDesc(this SkillSetting skill, SkillSetting? next, GameSettingContext settings, bool isSpSkill)
    {
        if (next == null)
            return "";
        // The kind of the next level decides the wording of the two lines on power.
        var isDamage = next.Atktype == AtkType.Dmg;
        var lines = new StringBuilder();
        // Each share is turned into a whole percent before the subtraction, so the difference fits
        // the percents in the descriptions: 1.205 and 1.219 are shown as 120 and 121, which makes
        // +1.
        AddDifference(lines, settings, isDamage ? 1628u : 1658, Percent(next.ATKScale) - Percent(skill.ATKScale));
        AddDifference(lines, settings, isDamage ? 1657u : 1659, next.ATKAdd - skill.ATKAdd);
        // Costs are compared only if both levels have a fixed one.
        if (skill.costType == CostType.Fixed && next.costType == CostType.Fixed)
            AddDifference(lines, settings, isSpSkill ? 1629u : 1630, next.Cost - skill.Cost);
        AddDifference(lines, settings, 1631, Percent(next.CostHpPercent) - Percent(skill.CostHpPercent));
        AddDifference(lines, settings, 1632, next.CostHp - skill.CostHp);
        // The casts come before the subtraction so that a shorter reach gives a negative number:
        // from 3 to 2 is -1.
        AddDifference(lines, settings, 1622, (int)next.CastDistance - (int)skill.CastDistance);
        AddDifference(lines, settings, 1633, (int)next.SpreadRange - (int)skill.SpreadRange);
        AddEffects(lines, settings, 1642, skill.BonusThenDmgDataS, next.BonusThenDmgDataS);
        AddEffects(lines, settings, 1643, skill.DmgThenBonusDataS, next.DmgThenBonusDataS);
        return lines.Length == 0 ? "" : $"{settings.Strings.Format(1627, next.Level)}\n{lines}";
    }

    /// <summary>
    /// Goes by the new bonuses and looks for the old counterpart of each, so an effect found only
    /// in the old list gives no line. Unknown effects are filtered out first, because the switch
    /// below would throw on them.
    /// </summary>
    public static string GetBonusDifference(GameSettingContext settings, BonusData[] oldBonuses, BonusData[] newBonuses)
    {
        var lines = new StringBuilder();
        foreach (var bonus in newBonuses.Where(bonus => Enum.IsDefined(bonus.bonusEffect)))
        {
#pragma warning disable CS8524 // As for the descriptions, the compiler asks for what is missing.
            // 0 means that there is no line with a number: buffs are compared by name further
            // down, and the other two are passed over.
            uint text = bonus.bonusEffect switch
#pragma warning restore CS8524
            {
                BonusEffect.None or BonusEffect.Buff or BonusEffect.RemoveGroupBuff => 0,
                BonusEffect.RemoveLastBuff => 1640,
                BonusEffect.RemoveLastDebuff => 1641,
                BonusEffect.Knock => 1637,
                BonusEffect.RapSteal => 1639,
                BonusEffect.AoyiPowerSteal => 1635,
                BonusEffect.RapGet => 7044,
                BonusEffect.AoyiPowerGet => 7045,
                BonusEffect.ImmediateKillRate => 1636,
                BonusEffect.MonsterCaptureRate1K => 1638,
            };
            // The first old bonus with the same effect is the counterpart. If there is none,
            // ValueOf gives 0 and the whole new value counts as gain: 3 is shown as +3.
            var old = oldBonuses.FirstOrDefault(old => old.bonusEffect == bonus.bonusEffect);
            if (bonus.bonusEffect == BonusEffect.Buff)
                AddBuffChange(lines, settings, oldBonuses, bonus);
            else if (bonus.bonusEffect is BonusEffect.ImmediateKillRate or BonusEffect.MonsterCaptureRate1K)
                AddDifference(lines, settings, text, (ValueOf<float>(bonus) - ValueOf<float>(old)) * 100);
            else if (text != 0)
                AddDifference(lines, settings, text, ValueOf<int>(bonus) - ValueOf<int>(old));
        }
        return lines.ToString();
    }

    /// <summary>
    /// The title is written only above actual changes. The line break before it leaves an empty
    /// line after the preceding text, which already ends with one.
    /// </summary>
    private static void AddEffects(StringBuilder lines, GameSettingContext settings, uint title, BonusData[] oldBonuses, BonusData[] newBonuses)
    {
        var changes = GetBonusDifference(settings, oldBonuses, newBonuses);
        if (changes.Length > 0)
            lines.Append('\n').Append(settings.GetString(title)).Append('\n').Append(changes);
    }

    /// <summary>
    /// Buffs count as levels of one another if they share a Group. A line appears only when the old
    /// list has a buff of that group with another id, so a buff from a new group or an unchanged
    /// one adds nothing.
    /// </summary>
    private static void AddBuffChange(StringBuilder lines, GameSettingContext settings, BonusData[] oldBonuses, BonusData bonus)
    {
        if (FindBuff(bonus, settings) is not { } buff)
            return;
        var old = oldBonuses.Where(old => old.bonusEffect == BonusEffect.Buff).Select(old => FindBuff(old, settings))
            .FirstOrDefault(old => old?.Group == buff.Group);
        if (old != null && old.Id != buff.Id)
            lines.Append(settings.Strings.Format(1634, old.Name, buff.Name)).Append('\n');
    }

    private static void AddDifference<T>(StringBuilder lines, GameSettingContext settings, uint text, T difference)
        where T : struct, INumber<T>
    {
        if (T.IsZero(difference))
            return;
        // Seven digits hide the rounding errors of floats: 0.05 to 0.08, times 100, falls a hair
        // short of 3 and is still written as 3. A negative number brings its own sign; only the
        // plus has to be added.
        var number = difference.ToString(difference is float ? "G7" : null, CultureInfo.InvariantCulture);
        lines.Append(settings.Strings.Format(text, T.IsPositive(difference) ? "+" + number : number)).Append('\n');
    }

    /// <summary>
    /// A missing bonus and one that cannot be read both count as zero.
    /// </summary>
    private static T ValueOf<T>(BonusData? bonus)
        where T : struct, ISpanParsable<T> => bonus?.ReadEffect<T>() ?? default;
}

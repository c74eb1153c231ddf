/*
 * Carries one line of an ability list as text that is ready to show, with its kind kept beside it.
 * The factory methods turn a number or a skill into an entry and do the rounding there, so Value
 * is for display and not for further sums. Whoever shows the entry then asks it for a name and an
 * icon and passes the bearer's damage type, because attack is named and drawn differently for
 * magic.
 */
using GameCore;
using GameCore.SkillGameCore;

namespace Vyr.Units;

/// <summary>One line of what a thing gives its bearer: a number, or a skill.</summary>
public readonly record struct AbleEntry(AbleType Type, string Value, SkillSetting? Skill = null, bool IsAttached = false)
{
    /// <summary>Something that nobody knows yet.</summary>
    public static readonly AbleEntry Unknown = new(AbleType.None, UnknownValue);

    /// <summary>
    /// Has to stay a constant: Unknown is initialized above it, and a static readonly field would
    /// still be null at that point.
    /// </summary>
    private const string UnknownValue = "???";

    /// <summary>
    /// The type stays None, so GetName gives an empty text and GetIcon null; the display has to go
    /// by Skill instead.
    /// </summary>
    public static AbleEntry Of(SkillSetting skill) => new(AbleType.None, skill.Name, skill);

    public static AbleEntry Of(AbleType type, float value) => new(type, Write(type, value));

    /// <param name="next">What it will be after the next strengthening.</param>
    public static AbleEntry Growing(AbleType type, float value, float next) => new(type, IsPercent(type)
        ? $"{Write(type, value)} + {Write(type, next - value)}"
        : $"{Write(type, value)} + {MathF.Floor(next) - MathF.Floor(value):G7}");

    /// <param name="grows">Nobody knows by how much.</param>
    public static AbleEntry Attached(AbleType type, float value, bool grows) =>
        new(type, grows ? $"{Write(type, value)} + {UnknownValue}" : Write(type, value), IsAttached: true);

    /// <summary>
    /// Chooses the notation: a share is kept as a fraction, so 0.125 is written as 12.5%.
    /// BadgeAbles asks here too, before it cuts attached amounts down to whole numbers.
    /// </summary>
    public static bool IsPercent(AbleType type) =>
        type is AbleType.Luck or AbleType.HpPercent or AbleType.AtkPercent or AbleType.PhysicalDefPercent or AbleType.MagicDefPercent;

    /// <summary>A share as players read it. Sums of drawn values have more digits than there is room for.</summary>
    public static string WritePercent(float share) => $"{Math.Round(share * 100, 1)}%";

    /// <summary>
    /// None returns before the lookup, and the other members have their own case, so text 0 is
    /// asked for only by a value outside the enum.
    /// </summary>
    public string GetName(DamageType damageType, GameSettingContext settings) => Type == AbleType.None ? ""
        : settings.GetString(Type switch
        {
            AbleType.Hp => 301,
            AbleType.Atk => damageType switch { DamageType.Physic => 302, DamageType.Magic => 303, _ => 328u },
            AbleType.Power => 325,
            AbleType.PhysicalDef => 304,
            AbleType.MagicDef => 305,
            AbleType.Luck => 308,
            AbleType.Move => 310,
            AbleType.Jump => 311,
            AbleType.HpPercent => 314,
            AbleType.AtkPercent => 315,
            AbleType.PhysicalDefPercent => 316,
            AbleType.MagicDefPercent => 318,
            AbleType.AddRapLimit => 319,
            AbleType.AddRapRecover => 320,
            AbleType.Skill1_LessCD => 321,
            AbleType.Skill2_LessCD => 322,
            AbleType.SpSkillSpCost => 323,
            AbleType.BadgeSkill_LessCD => 324,
            _ => 0,
        });

    /// <summary>The sign of the ability, or nothing.</summary>
    public string? GetIcon(DamageType damageType) => Type switch
    {
        AbleType.Hp or AbleType.HpPercent => "08",
        AbleType.Atk or AbleType.AtkPercent => damageType == DamageType.Magic ? "02" : "01",
        AbleType.Power => "10",
        AbleType.PhysicalDef or AbleType.PhysicalDefPercent => "03",
        AbleType.MagicDef or AbleType.MagicDefPercent => "04",
        AbleType.Luck => "05",
        AbleType.Move => "06",
        AbleType.Jump => "07",
        AbleType.AddRapLimit => "00",
        AbleType.AddRapRecover => "09",
        _ => null,
    } is { } icon ? $"GUI_Common/HeroDetailIcon/HeroDetailIcon{icon}" : null;

    /// <summary>
    /// Flat numbers are cut down, not rounded: 120.9 becomes 120. Growing subtracts floored values
    /// to match: from 10.6 to 11.4 it writes 10 + 1, and 11 is what the next level shows.
    /// </summary>
    private static string Write(AbleType type, float value) => IsPercent(type) ? WritePercent(value) : $"{MathF.Floor(value):G7}";
}

/*
 * Maps system value ids to a badge size group and an ability, and collects their numbers into one
 * table per group. SysValSetting asks MustBeNumber as each row finishes loading and throws if a
 * number in that range can't be read. Build goes over the whole table and skips rows that have no
 * meaning here or can't be parsed. The id is the only link between a row and its ability, so
 * Meanings has to agree with the numbering in sysval.xml.
 */
using GameCore.BadgesGameCore;
using Norv.Settings;

namespace GameCore;

/// <summary>Turns the badge values among the system values into the multipliers of attached badge abilities.</summary>
internal static class BadgeValueGroups
{
    private const uint FirstSize = 201;
    /// <summary>
    /// Ids 229 to 234 have a meaning below but lie outside this range, so an unreadable text there
    /// doesn't stop the loading; Build just skips it.
    /// </summary>
    private const uint LastSize = 228;

    /// <summary>
    /// 203, 209, 215, 220 and 226 have no entry: they must be numbers, yet Build ignores them. The
    /// Small group has no percent abilities.
    /// </summary>
    private static readonly Dictionary<uint, (BadgeAbleData.ValueGroup Group, BadgeAbleData.AbleType Able)> Meanings = new()
    {
        [201] = (BadgeAbleData.ValueGroup.Small, BadgeAbleData.AbleType.Hp),
        [202] = (BadgeAbleData.ValueGroup.Small, BadgeAbleData.AbleType.Atk),
        [204] = (BadgeAbleData.ValueGroup.Small, BadgeAbleData.AbleType.PhysicalDef),
        [205] = (BadgeAbleData.ValueGroup.Small, BadgeAbleData.AbleType.MagicDef),
        [206] = (BadgeAbleData.ValueGroup.Small, BadgeAbleData.AbleType.Luck),
        [207] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.Hp),
        [208] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.Atk),
        [210] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.PhysicalDef),
        [211] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.MagicDef),
        [212] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.Luck),
        [213] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.HpPercent),
        [214] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.AtkPercent),
        [216] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.PhysicalDefPercent),
        [217] = (BadgeAbleData.ValueGroup.Medium, BadgeAbleData.AbleType.MagicDefPercent),
        [218] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.Hp),
        [219] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.Atk),
        [221] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.PhysicalDef),
        [222] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.MagicDef),
        [223] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.Luck),
        [224] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.HpPercent),
        [225] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.AtkPercent),
        [227] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.PhysicalDefPercent),
        [228] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.MagicDefPercent),

        // A battle only counts these, but without a multiplier a badge's description leaves them out.
        [229] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.AddRapLimit),
        [230] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.AddRapRecover),
        [231] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.Skill1_LessCD),
        [232] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.Skill2_LessCD),
        [233] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.SpSkillSpCost),
        [234] = (BadgeAbleData.ValueGroup.Large, BadgeAbleData.AbleType.BadgeSkill_LessCD),
    };

    /// <summary>These ids must hold numbers, the few among them that mean nothing included.</summary>
    public static bool MustBeNumber(uint id) => id is >= FirstSize and <= LastSize;

    /// <summary>
    /// The result has all three groups even when no row fills them, so a lookup by one of these
    /// groups finds its key. For an ability whose row is absent or unreadable, nothing is written
    /// to AbleDatas, not even a 0.
    /// </summary>
    public static Dictionary<BadgeAbleData.ValueGroup, BadgeValueGroupData> Build(SettingDictionary<uint, SysValSetting> values)
    {
        var groups = new Dictionary<BadgeAbleData.ValueGroup, BadgeValueGroupData>
        {
            [BadgeAbleData.ValueGroup.Small] = new(),
            [BadgeAbleData.ValueGroup.Medium] = new(),
            [BadgeAbleData.ValueGroup.Large] = new(),
        };
        foreach (var value in values)
        {
            // Row 207 with the text 2 sets Hp of the Medium group to 2, while row 203 fails the
            // first test and is not parsed. The group index can't fail, as Meanings uses only the
            // three groups made above.
            if (Meanings.TryGetValue(value.Id, out var meaning) && NumberText.TryParse(value.pSpVal, out float factor))
                groups[meaning.Group].AbleDatas[meaning.Able] = factor;
        }
        return groups;
    }
}

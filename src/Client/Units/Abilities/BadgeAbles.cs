/*
 * Builds the list of what a badge gives, by joining its stored abilities with the game data's
 * tables. GetAbles adds the skills first, then the main ability, then the attached ones summed by
 * type, and last a line for what is still unknown. That order matters, because the unknown line
 * depends on how many entries came before it.
 */
using GameCore;
using GameCore.BadgesGameCore;
using DataType = GameCore.BadgesGameCore.BadgeAbleData.AbleType;

namespace Vyr.Units;

public static class BadgeAbles
{
    /// <summary>The last level raises an ability that is there; every third one before it adds another.</summary>
    private const int LastLevel = 12;

    /// <summary>The lines of a badge's list. What is still unknown stands in one that nothing else needs.</summary>
    private const int Lines = 6;

    /// <summary>
    /// Translates the game data's types by name, so the two enums needn't share numbers. Attached
    /// abilities without an entry here are left out, but the main one is looked up directly and
    /// would throw.
    /// </summary>
    private static readonly Dictionary<DataType, AbleType> Types = new()
    {
        [DataType.Hp] = AbleType.Hp,
        [DataType.Atk] = AbleType.Atk,
        [DataType.PhysicalDef] = AbleType.PhysicalDef,
        [DataType.MagicDef] = AbleType.MagicDef,
        [DataType.HpPercent] = AbleType.HpPercent,
        [DataType.AtkPercent] = AbleType.AtkPercent,
        [DataType.PhysicalDefPercent] = AbleType.PhysicalDefPercent,
        [DataType.MagicDefPercent] = AbleType.MagicDefPercent,
        [DataType.AddRapLimit] = AbleType.AddRapLimit,
        [DataType.AddRapRecover] = AbleType.AddRapRecover,
        [DataType.Skill1_LessCD] = AbleType.Skill1_LessCD,
        [DataType.Skill2_LessCD] = AbleType.Skill2_LessCD,
        [DataType.SpSkillSpCost] = AbleType.SpSkillSpCost,
        [DataType.BadgeSkill_LessCD] = AbleType.BadgeSkill_LessCD,
    };

    /// <summary>What a badge gives: its skills, its main ability, and what it has gained on its way, oldest first.</summary>
    /// <param name="showsNext">Tells what the next strengthening brings as well.</param>
    public static List<AbleEntry> GetAbles(this BadgeData badge, GameSettingContext settings, bool showsNext)
    {
        // A badge without a group gives no skills, and ids that the game data don't know are
        // dropped.
        var entries = (badge.GetGroupSetting(settings)?.AllSkill ?? []).Select(settings.Skills.Find).Where(skill => skill != null).Select(skill => AbleEntry.Of(skill!)).ToList();
        if (badge.BadgeAbleDatas.FirstOrDefault(able => able?.ableClass == (byte)BadgeAbleData.AbleClass.Main) is { } main
            && BadgeAbleData.DataAbleTransToSettingAble((DataType)main.ableType, out var mainType))
            entries.Add(GetMain(badge.Level, Types[(DataType)main.ableType], settings.BadgeMainAbles.FirstOrDefault(row => row.ableType == mainType), showsNext));

        // True only for an SSR badge at level 11, where the next step raises an attached ability
        // instead of adding one.
        var isRaise = showsNext && badge.Level == LastLevel - 1 && badge.GetSetting(settings)?.Rare == BadgeRare.SSR;
        // Several abilities of one type become a single line, placed by the oldest of them; equal
        // times fall back on the type's number.
        var attached = badge.BadgeAbleDatas
            .Where(able => able?.ableClass == (byte)BadgeAbleData.AbleClass.Attach && Types.ContainsKey((DataType)able.ableType))
            .GroupBy(able => (DataType)able.ableType)
            .OrderBy(ables => ables.Min(able => able.CreateTime)).ThenBy(ables => ables.Key);
        foreach (var ables in attached)
        {
            var type = Types[ables.Key];
            // Flat amounts are cut down one by one before they are added: 2.7 and 2.7 give 4, not
            // 5. Shares are added as they are.
            var sum = ables.Sum(able => AbleEntry.IsPercent(type) ? GetAmount(able, settings) : MathF.Truncate(GetAmount(able, settings)));
            if (sum > 0)
                entries.Add(AbleEntry.Attached(type, sum, isRaise && ables.Key < DataType.MagicDefPercent));
        }

        // Levels 2, 5 and 8 come just before a new ability, and so does 11 when the badge isn't
        // SSR.
        if (showsNext && !isRaise && badge.Level % 3 == 2 && entries.Count < Lines)
            entries.Add(AbleEntry.Unknown);
        return entries;
    }

    /// <summary>
    /// The list is indexed by level. With 10, 12.6 and 15.3 at level 1, a flat ability reads 12 +
    /// 3. Without a row, or past its end, the value is 0 and no growth is shown.
    /// </summary>
    private static AbleEntry GetMain(int level, AbleType type, BadgeMainAbleSetting? row, bool showsNext)
    {
        var now = MathF.Truncate(row?.ValueList.ElementAtOrDefault(level) ?? 0);
        return showsNext && level + 1 < row?.ValueList.Count
            ? AbleEntry.Growing(type, now, MathF.Truncate(row.ValueList[level + 1]))
            : AbleEntry.Of(type, now);
    }

    /// <summary>
    /// The product is taken before the fallback, so a missing group gives 0, as does a type that
    /// the group doesn't hold.
    /// </summary>
    private static float GetAmount(BadgeAbleData able, GameSettingContext settings) =>
        settings.BadgeValueGroupDatas.GetValueOrDefault((BadgeAbleData.ValueGroup)able.valueGroup)?.AbleDatas
            .GetValueOrDefault((DataType)able.ableType) * able.Value ?? 0;
}

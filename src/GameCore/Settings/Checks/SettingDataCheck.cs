namespace GameCore;

/// <summary>
/// What no row can check by itself: that the rows of different tables fit together.
/// The first mistake ends a load; the texts are for the designers who fill the tables.
/// </summary>
internal static partial class SettingDataCheck
{
    public static void Check(GameSettingContext settings)
    {
        if (Find(settings).FirstOrDefault() is { } first)
            throw first;
    }

    public static IEnumerable<SettingDataException> Find(GameSettingContext settings) =>
        CheckMultiQuestGroups(settings)
            .Concat(CheckHeros(settings))
            .Concat(CheckImmunityBuffs(settings))
            .Concat(CheckSkillEffectValues(settings))
            .Concat(CheckEquipsAndBadges(settings))
            .Concat(CheckTalents(settings))
            .Concat(CheckMonstersAndStages(settings))
            .Concat(CheckBadgeMainAbles(settings))
            .Concat(CheckSkillRanges(settings))
            .Concat(CheckMonsterPvp(settings));
}

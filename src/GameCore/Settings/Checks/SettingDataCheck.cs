namespace GameCore;

/// <summary>
/// What no row can check by itself: that the rows of different tables fit together.
/// The first mistake ends the load; its text is for the designers who fill the tables.
/// </summary>
internal static partial class SettingDataCheck
{
    public static void Check(GameSettingContext settings)
    {
        CheckMultiQuestGroups(settings);
        CheckHeros(settings);
        CheckImmunityBuffs(settings);
        CheckSkillEffectValues(settings);
        CheckEquipsAndBadges(settings);
        CheckTalents(settings);
        CheckMonstersAndStages(settings);
        CheckBadgeMainAbles(settings);
        CheckSkillRanges(settings);
        CheckMonsterPvp(settings);
    }
}

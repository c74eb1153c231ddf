/*
 * Compares the awards of each quest group with the points that its quests can give, and notes
 * quests that are listed more than once. What FindClosedQuests returns is left out of the count.
 */
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>Whether the quests of an event lead to its awards.</remarks>
public static partial class SettingNotes
{
    /// <summary>
    /// Quests placed in the group count only if the group has them, others by their group id alone.
    /// With 10 such quests, an award for 12 points is noted. Missing lists of days or quests count
    /// as empty.
    /// </summary>
    private static IEnumerable<string> FindLostPoints(GameSettingContext tables) =>
        from side in tables.MultiQuestGroups
        let closed = FindClosedQuests(tables, side)
        // Each quest is one point, however often it is listed.
        let points = tables.Quests.Count(quest => quest.QuestGroupId == side.QuestGroupId && (quest.QuestPlace != QuestPlace.Group || side.Has(quest.Id))
            && !closed.Contains(quest.Id))
        from lack in (string[])
        [
            .. (side.DateMultiQuests ?? []).SelectMany(day => day.QuestInfos ?? []).CountBy(info => info.QuestId).Where(quest => quest.Value > 1)
                .Select(quest => $"quest {quest.Key} is listed {quest.Value} times."),
            .. side.Awards.Where(award => award.Score > points).Select(award => $"nobody gets the award for {award.Score} points. All its quests give {points}."),
        ]
        select $"{SettingDataException.PlaceOf(side)}: {lack}";
}

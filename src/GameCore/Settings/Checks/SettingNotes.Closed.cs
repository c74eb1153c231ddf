using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>
/// What is switched off while players are still asked for it. Whatever only waits behind it is held back with it, and that is
/// mostly meant: a chapter to come, or quests that rest for a while.
/// </remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindClosed(GameSettingContext tables)
    {
        var open = tables.Quests.Where(quest => quest.Open == Solution.YES && !IsOver(quest.EndTimeInfo)).ToArray();
        var people = tables.Villages.SelectMany(village => village.NpcObjs).ToLookup(npc => npc.Id);
        return
        [
            .. from side in tables.MultiQuestGroups from id in FindClosedQuests(tables, side) select AsksFor(side, id),
            .. from quest in open let id = TargetOf(quest, QuestType.FinishHeroQuest) where IsClosed(tables, id) select AsksFor(quest, id),
            .. from quest in open
               let asked = TargetOf(quest, QuestType.FinishDailyQuest, QuestType.TotalFinishHeroQuest)
               let others = tables.Quests.Count(other => other.Open == Solution.YES && other.QuestGroupId == asked)
               where asked != 0 && others < quest.FinishNum
               select $"{SettingDataException.PlaceOf(quest)}: nobody can finish {quest.FinishNum} quests of group {asked}. Only {others} are open.",
            .. from quest in open
               let id = TargetOf(quest, QuestType.TalkToNPC)
               // Who waits for the report is there in any case, and without its giver nobody has the quest.
               where id != quest.FinishNpc && IsHidden(id) && !IsHidden(quest.AcceptNpc)
               select $"{SettingDataException.PlaceOf(quest)}: nobody meets {people[id].First().Name}, npc_id {id}, without show=\"true\" in village.xml.",
        ];

        bool IsHidden(uint id) => people[id].Any() && people[id].All(npc => !npc.Show);

        static string AsksFor(ISettingEntry row, uint quest) =>
            $"{SettingDataException.PlaceOf(row)}: it asks for quest {quest}, which is closed to all without open=\"YES\".";
    }

    /// <summary>Finds the closed quests of an event that goes on without them. Where all are closed, it is put away or still to come.</summary>
    private static uint[] FindClosedQuests(GameSettingContext tables, MultiQuestGroupSetting side)
    {
        // The dates of the first days are counted from the creation of the character.
        var isDated = !side.IsFromCreation();
        if (!side.IsOpen || (isDated && IsOver(side._EndTime)))
            return [];
        uint[] asked = [.. (side.DateMultiQuests ?? []).Where(day => !isDated || !IsOver(day._DateEndTime)).SelectMany(day => day.QuestInfos ?? [])
            .Select(info => info.QuestId).Distinct()];
        uint[] closed = [.. asked.Where(id => IsClosed(tables, id))];
        return closed.Length < asked.Length ? closed : [];
    }

    private static bool IsClosed(GameSettingContext tables, uint quest) => tables.Quests.Find(quest) is { Open: Solution.NO };

#pragma warning disable RS0030 // Whoever fills the tables does so today.
    private static bool IsOver(string? end) => SaleTime.Parse(end) is var time && time != default && time <= DateTime.Now;
#pragma warning restore RS0030
}

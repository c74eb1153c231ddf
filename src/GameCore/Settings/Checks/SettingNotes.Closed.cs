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
        var open = tables.Quests.Where(quest => quest.Open == Solution.YES).ToArray();
        var people = tables.Villages.SelectMany(village => village.NpcObjs).ToLookup(npc => npc.Id);
        return
        [
            .. from side in tables.MultiQuestGroups from id in FindClosedQuests(tables, side) select AsksFor(side, id),
            .. from quest in open let id = TargetOf(quest, QuestType.FinishHeroQuest) where IsClosed(tables, id) select AsksFor(quest, id),
            .. from quest in open
               let asked = TargetOf(quest, QuestType.FinishDailyQuest, QuestType.TotalFinishHeroQuest)
               let others = open.Count(other => other.QuestGroupId == asked)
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

    /// <summary>Finds the closed quests of an event that is open itself.</summary>
    private static uint[] FindClosedQuests(GameSettingContext tables, MultiQuestGroupSetting side) => !side.IsOpen ? [] :
        [.. (side.DateMultiQuests ?? []).SelectMany(day => day.QuestInfos ?? []).Select(info => info.QuestId).Distinct().Where(id => IsClosed(tables, id))];

    private static bool IsClosed(GameSettingContext tables, uint quest) => tables.Quests.Find(quest) is { Open: Solution.NO };
}

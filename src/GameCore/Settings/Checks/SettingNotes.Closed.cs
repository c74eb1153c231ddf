using GameCore.MapGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>
/// What is switched off while something that is open still asks for it. Where both are off, that is meant, and a thing that was
/// taken back alone is only gone.
/// </remarks>
public static partial class SettingNotes
{
    private static IEnumerable<string> FindClosed(GameSettingContext tables)
    {
        var open = tables.Quests.Where(quest => quest.Open == Solution.YES).ToArray();
        var people = tables.Villages.SelectMany(village => village.NpcObjs).ToLookup(npc => npc.Id);
        // Who waits for a report is there in any case, and may have more to ask.
        var visitors = open.Where(quest => quest.FinishNpc != quest.AcceptNpc).Select(quest => quest.FinishNpc).ToHashSet();
        return
        [
            .. tables.Stages.Where(stage => !stage.Open && !IsPutAway(tables, stage))
                .Select(stage => $"{SettingDataException.PlaceOf(stage)}: it is closed to all without open=\"true\"."),
            .. Closed(tables.MultiQuestGroups.Where(side => side.IsOpen), side => (side.DateMultiQuests ?? []).SelectMany(day => day.QuestInfos ?? []).Select(info => info.QuestId)),
            .. Closed(open, quest => quest.PreQuestCondition == PreQuestCondtion.FinishOne && quest.PreQuests?.All(IsClosed) == false ? [] : quest.PreQuests ?? []),
            .. Closed(open, quest => [TargetOf(quest, QuestType.FinishHeroQuest)]),
            .. Closed(tables.Stages.Where(stage => stage.Open), stage => [stage.PreQuestId]),
            .. from quest in open
               let asked = TargetOf(quest, QuestType.FinishDailyQuest, QuestType.TotalFinishHeroQuest)
               let others = open.Count(other => other.QuestGroupId == asked)
               where asked != 0 && others < quest.FinishNum
               select $"{SettingDataException.PlaceOf(quest)}: nobody can finish {quest.FinishNum} quests of group {asked}. Only {others} are open.",
            .. from quest in open
               from id in new[] { quest.AcceptNpc, TargetOf(quest, QuestType.TalkToNPC) }.Distinct()
               where people[id].Any() && people[id].All(npc => !npc.Show) && !visitors.Contains(id)
               select $"{SettingDataException.PlaceOf(quest)}: nobody meets {people[id].First().Name}, npc_id {id}, without show=\"true\" in village.xml.",
            // Areas without a link have no place on the map.
            .. from area in tables.StageAreas
               where !area.Show && area.AllLinkIds.Count > 0
               let step = tables.MainFlag.FirstOrDefault(step => LeadsTo(tables, step, area))
               where step != null
               select $"{SettingDataException.PlaceOf(area)}: main_flag.xml #{step.Id} leads here, and nobody finds it on the map without show=\"true\".",
        ];

        bool IsClosed(uint id) => tables.Quests.Find(id) is { Open: Solution.NO };

        IEnumerable<string> Closed<TRow>(IEnumerable<TRow> rows, Func<TRow, IEnumerable<uint>> asked)
            where TRow : ISettingEntry =>
            from row in rows
            from id in asked(row).Distinct()
            where IsClosed(id)
            select $"{SettingDataException.PlaceOf(row)}: it asks for quest {id}, which is closed to all without open=\"YES\".";
    }

    private static bool LeadsTo(GameSettingContext tables, MainFlagSetting step, StageAreaSetting area) =>
        TriggerOf(step, TriggerActionType.IntoStageArea) == area.Id
        || (area.VillageID != 0 && TriggerOf(step, TriggerActionType.EnterTown, TriggerActionType.ExitTown) == area.VillageID)
        || tables.Stages.Find(TriggerOf(step, TriggerActionType.ClearStage)) is { StageType: StageType.Main_Simple } stage && stage.StageAreaId == area.Id;

    /// <summary>Whether the stage belongs to a dungeon, an event or a quest that is closed too.</summary>
    private static bool IsPutAway(GameSettingContext tables, StageSetting stage) =>
        tables.Dungeons.Any(dungeon => dungeon.Open == Solution.NO && dungeon.DungeonFloorDatas.Any(floor => floor.FloorStageID == stage.Id))
        || tables.WeeklyActivitys.Any(activity => !activity.Show && activity.StageAreaId == stage.StageAreaId)
        || tables.Quests.Any(quest => quest.Open == Solution.NO && quest.QuestStage == stage.Id);
}

/*
 * Works out which areas and stages the player is offered and sorts them. AreasOf gives the areas
 * of a shortcut, OfArea the stages of one area under the same mode, and OfEvent those of an event
 * point. The class stores nothing: services are fetched at each read and each call builds a new
 * list. Stages are asked for by id alone in some filters and with the hero and his level in
 * others, so check which form a filter uses before changing it.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using Vyr.World;

namespace MapSpace;

/// <summary>Which areas and stages the map offers the player, in the order in which it lists them.</summary>
public static class StageLists
{
    private static GameSettingContext Settings => GData.Instance.GetRequiredService<GameSettingContext>();

    private static MapManager Maps => GData.Instance.GetRequiredService<MapManager>();

    private static Character Character => GData.Instance.GetRequiredService<Character>();

    public static bool KnowsHard => StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Difficult_Open_Need_MainTrigger);

    public static List<StageAreaSetting> AreasOf(ShortCutMode mode, MapScreen map)
    {
        var open = MapScreen.GetOpenAreas();
        // Town is empty while the hero stands on no point, and also drops areas to which no track
        // leads. HardStage searches all areas, not just the open ones. None and EventPoint list
        // stages, not areas, and end in the empty default.
        var areas = mode switch
        {
            ShortCutMode.Town => open.Where(area => area.VillageID != 0
                && map.FindPoint(area.Id) is { } point && map.StandingPoint is { } hero && map.FindTrack(hero, point).Count > 0),
            ShortCutMode.Stage => open.Where(area => area.Show && area.AreaType != AreaType.Arena
                && OpenToday(area).Any(stage => stage.StageType == StageType.Repeat)),
            ShortCutMode.HardStage => Settings.StageAreas.Where(area => area.AreaType == AreaType.ChapterStage && HardOf(area).Any(IsOpen)),
            ShortCutMode.DaliyStage => open.Where(area => area.AreaType == AreaType.DailyStage && OpenToday(area).Any()),
            _ => [],
        };
        // The filters above are lazy and run here, while the list is filled.
        return [.. areas.OrderBy(area => area.Id)];
    }

    public static List<StageSetting> OfArea(StageAreaSetting area, ShortCutMode mode)
    {
        // The plain list of an area ignores the level, so main and repeat stages that are still
        // too high appear, sorted behind those within reach.
        var open = Maps.GetOpenStages(area.Id, Character, IgnoreLevel: mode == ShortCutMode.None);
        // HardStage leaves the open list aside, since its stages are found by chapter. Main_Simple
        // stages drop out once passed, and difficult ones need both KnowsHard and a sufficient
        // level.
        return mode switch
        {
            ShortCutMode.Stage => NewestFirst(open.Where(stage => stage.StageType == StageType.Repeat)),
            ShortCutMode.HardStage => EasiestFirst(HardOf(area).Where(stage => Maps.StageIsOpen(stage.Id))),
            ShortCutMode.DaliyStage => EasiestFirst(open.Where(stage => stage.StageType == StageType.Daily)),
            _ => NewestFirst(open.Where(stage => stage.StageType switch
            {
                StageType.Main_Simple => !Maps.StageIsPass(stage.Id),
                StageType._Difficult => KnowsHard && !IsTooHigh(stage),
                _ => stage.StageType == StageType.Repeat,
            })),
        };
    }

    /// <summary>An event's stage, and its difficult form for those who may try it.</summary>
    public static List<StageSetting> OfEvent(EventPointSetting row)
    {
        // Ids that find no stage become null and are dropped by OfType. If the difficult form is
        // not open to the hero, one stage at most remains, and a tap on the event opens it without
        // the page.
        StageSetting?[] stages = [Settings.Stages.Find(row.Param1), Settings.Stages.Find(row.Param2) is { } hard && KnowsHard && IsOpen(hard) ? hard : null];
        return NewestFirst(stages.OfType<StageSetting>().Where(stage => stage.Open));
    }

    /// <summary>How many quests can be reported in a village; else -1 if a new one waits there, else 0.</summary>
    public static int CountTownQuests(uint villageId)
    {
        var quests = GData.Instance.GetRequiredService<QuestManager>();
        var ready = quests.GetAll().Count(quest => quest.Step == QuestData.Status.COMPLETE && LivesThere(Settings.Quests.Find(quest.QuestXid)?.FinishNpc ?? 0));
        // Quests to report win over new ones: two ready and one new give 2, none ready and one new
        // give -1.
        return ready > 0 ? ready
            : Settings.Quests.Any(quest => LivesThere(quest.AcceptNpc) && quests.GetQuestData(quest.Id) == null && quests.CheckQuestData(Character, quest)) ? -1 : 0;

        // Compares the first village that holds the npc, so one listed in two villages counts for
        // the first. A quest without a setting arrives as 0 and lives nowhere.
        bool LivesThere(uint npc) => npc != 0 && Settings.Villages.FirstOrDefault(village => village.NpcObjs.Any(one => one.Id == npc))?.Id == villageId;
    }

    private static bool IsOpen(StageSetting stage) => Maps.StageIsOpen(stage.Id, Character, IgnoreLevel: false);

    /// <summary>
    /// The limit itself is enough: with LimitLv 20, level 20 may enter and level 19 is too low.
    /// </summary>
    private static bool IsTooHigh(StageSetting stage) => Character.Level < stage.LimitLv;

    /// <summary>
    /// An area without an entry in the table gives an empty sequence instead of an exception.
    /// </summary>
    private static IEnumerable<StageSetting> OpenToday(StageAreaSetting area) =>
        (Settings.StagesOfStageArea.GetValueOrDefault(area.Id) ?? []).Where(stage => Maps.StageIsOpen(stage.Id));

    /// <summary>A chapter's number stands where other areas name their village.</summary>
    private static IEnumerable<StageSetting> HardOf(StageAreaSetting chapter) =>
        Settings.Stages.Where(stage => stage.StageType == StageType._Difficult && stage.Chapter == chapter.VillageID);

    /// <summary>
    /// False sorts before true, so difficult stages lead, then those within the hero's level. A
    /// repeat stage of priority 5 within reach thus stands before one of priority 9 that is too
    /// high. The higher id breaks the last tie.
    /// </summary>
    private static List<StageSetting> NewestFirst(IEnumerable<StageSetting> stages) =>
    [
        .. stages.OrderBy(stage => stage.StageType != StageType._Difficult).ThenBy(IsTooHigh)
            .ThenByDescending(stage => stage.Priority).ThenBy(stage => stage.StageType).ThenByDescending(stage => stage.Id),
    ];

    /// <summary>
    /// Priority and id rise here, the reverse of NewestFirst, but stages above the hero's level
    /// still go last.
    /// </summary>
    private static List<StageSetting> EasiestFirst(IEnumerable<StageSetting> stages) =>
        [.. stages.OrderBy(IsTooHigh).ThenBy(stage => stage.Priority).ThenBy(stage => stage.Id)];
}

/*
 * Reports missing values in the map, dungeons, villages, quests, the main story's steps, reviews
 * and texts. FindLostOfPlaces holds the simple rules and calls a method of its own for the map,
 * the villages and the quests. Rows with parts inside them, such as dungeon floors or people in a
 * village, go through LackingParts, which names the part behind its row. Parts are looked up by
 * reference, so the selectors must hand over the very objects that were passed to NoteWritten.
 */
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;

namespace GameCore;

/// <remarks>The map, villages, quests, events and texts.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// Steps are sorted by id before the first is skipped, so the order in the table doesn't
    /// matter: of the steps 3, 1 and 2, only 2 and 3 need a pre_mainflag. Score, award and type of
    /// a tier are asked for once one of them is written, so unused tiers stay silent. A group
    /// without DateMultiQuests counts as having no days. A system value needs sp_val only if its id
    /// is not a member of the enum.
    /// </summary>
    private IEnumerable<string> FindLostOfPlaces(GameSettingContext tables) =>
    [
        .. FindLostOfMap(tables),
        .. Lacking(tables.MainFlag, "trigger_value"),
        .. Lacking(tables.MainFlag.OrderBy(step => step.Id).Skip(1), "pre_mainflag"),
        .. Together(tables.MainFlag, "other_event", "event_value"),
        .. Together(tables.MainFlag, "pre_condition", "condition_value"),
        .. FindLostOfVillages(tables),
        .. FindLostOfQuests(tables),
        .. Lacking(tables.MultiQuestGroups, "name", "group_id", "is_open", "quest_group_id", "pic_dir", "pic_bg", "pic_icon", "use_hero_id"),
        .. Enumerable.Range(1, 5).SelectMany(tier => Together(tables.MultiQuestGroups, $"tar_{tier}_score", $"tar_{tier}_award", $"tar_{tier}_type")),
        .. LackingParts(tables.MultiQuestGroups, side => (side.DateMultiQuests ?? []).Select(day => ($"date_multi_quest_id {day.DateMultiQuestId}", (object)day)),
            "tab_name"),
        .. Lacking(Written<ReviewSetting>(), "review_type"),
        .. Lacking(tables.ReviewS.Where(chapter => chapter.ReviewType == ReviewType.CharaReview), "chapter_pic_id"),
        .. LackingParts(tables.ReviewS, chapter => chapter.GroupObjs.Select(story => ($"review_id {story.Id}", (object)story)),
            "open", "play_type", "play_review_id"),
        .. Lacking(Written<FilterSetting>(), "text"),
        .. Lacking(Written<ReservedSetting>(), "text"),
        .. Lacking(tables.Tips, "text"),
        .. Lacking(tables.SysValS.Where(value => !Enum.IsDefined((SysValSetting.ID)value.Id)), "sp_val"),
    ];

    /// <summary>
    /// An area without links counts as lost if it is hidden and has no event stage; one with links,
    /// if it has neither village nor stages. Lost areas are asked for an area_type, and one that
    /// writes it is no longer reported as lost.
    /// </summary>
    private IEnumerable<string> FindLostOfMap(GameSettingContext tables)
    {
        // An event stage saves an area that is hidden and has no links; other stages don't.
        var areasOfEvents = tables.Stages.Where(stage => stage.StageType == StageType.Event).Select(stage => stage.StageAreaId).ToHashSet();
        // Used twice: to find linked areas with nothing to do, and to split the lost ones by
        // whether stages name them.
        var areasOfStages = tables.Stages.Select(stage => stage.StageAreaId).ToHashSet();
        // Nobody gets there, or finds nothing to do.
        var lost = tables.StageAreas.Where(area => area.AllLinkIds.Count == 0
            ? !area.Show && !areasOfEvents.Contains(area.Id)
            : area.VillageID == 0 && !areasOfStages.Contains(area.Id)).ToLookup(area => areasOfStages.Contains(area.Id));
        // Only areas without links can be in lost[true], since a linked area with stages is not
        // lost: a hidden one with nothing but ordinary stages lands there. The others are in
        // lost[false] and get a hint, as the fault may lie in the stages. A key without areas
        // gives an empty sequence.
        return
        [
            .. Lacking(tables.StageAreas, "name"),
            .. Lacking(tables.StageAreas.Where(area => area.Show || area.AllLinkIds.Count > 0),
                "show", "point_pic", "position_x", "position_y", "rotation_x", "stage_area_pic", "stage_area_word"),
            .. Lacking(tables.StageAreas.Where(area => area.AreaType is AreaType.DailyStage or AreaType.ChapterStage),
                "point_pic", "stage_area_pic", "stage_area_word"),
            .. Lacking(tables.StageAreas.Where(area => area.AreaType is AreaType.GuildWar or AreaType.FantasyHuntingSeason),
                "point_pic", "position_x", "position_y"),
            .. Lacking(tables.StageAreas.Where(area => area.AreaType == AreaType.History), "point_pic"),
            .. Lacking(tables.StageAreas.Where(area => area.AreaType == AreaType.ChapterStage), "village_id"),
            .. Lacking(lost[true], "area_type"),
            .. Lacking(lost[false], "area_type").Select(lack => $"{lack} If stages belong here, name it in their stage_area_id instead."),
            .. Lacking(tables.EventPoints, "groupid", "icon", "name", "from", "to", "type", "param1"),
            .. Lacking(tables.Dungeons, "name", "pic", "background", "clearanim", "open", "difficuly_text", "first_bonus", "comment"),
            .. LackingParts(tables.Dungeons, dungeon => dungeon.DungeonFloorDatas.Select(floor => ($"floornum {floor.FloorNum}", (object)floor)),
                "floornum", "stageid", "clear_cond"),
        ];
    }

    /// <summary>
    /// A layer and its scale need each other: bg calls for bg_move_scale, and the scale alone calls
    /// for bg. Layers that aren't used need neither.
    /// </summary>
    private IEnumerable<string> FindLostOfVillages(GameSettingContext tables) =>
    [
        .. Lacking(tables.Villages, "name", "folder", "sky", "road"),
        .. new[] { "bg", "long_shot1", "long_shot2", "close_shot" }.SelectMany(layer => Together(tables.Villages, layer, $"{layer}_move_scale")),
        .. LackingParts(tables.Villages, village => village.NpcObjs.Select(npc => ($"npc_id {npc.Id}", (object)npc)),
            "npc_id", "show", "name", "hero_group_id", "pos", "normal_dialog"),
        .. Lacking(tables.VillageDialogs, "name", "talk"),
    ];

    /// <summary>
    /// A quest taken from somebody needs quest_stage if it clears several stages, or if it clears
    /// one whose type is Quest_Stage. If the target stage isn't in the table, the comparison with
    /// null is false and this rule says nothing.
    /// </summary>
    private IEnumerable<string> FindLostOfQuests(GameSettingContext tables) =>
    [
        .. Lacking(tables.Quests, "open", "name", "quest_condition_str", "classification", "quest_type1", "finish_num1", "get_item"),
        .. Lacking(tables.Quests.Where(quest => quest.QuestPlace == QuestPlace.BranchLine), "accept_npc", "finish_npc"),
        .. Lacking(tables.Quests.Where(quest => quest.QuestPlace is QuestPlace.Daily or QuestPlace.Group), "quest_group"),
        .. Lacking(tables.Quests.Where(quest => HasTarget(quest.QuestType)), "finish_target1"),
        .. Lacking(tables.Quests.Where(quest => quest.QuestType == QuestType.TalkToNPC), "finish_target2"),
        .. Lacking(tables.Quests.Where(quest => quest.AcceptNpc != 0 && (quest.QuestType == QuestType.ClearOrderStageMulit
            || (quest.QuestType == QuestType.ClearOrderStage && tables.Stages.Find(quest.FinishTarget1)?.StageType == StageType.Quest_Stage))), "quest_stage"),
    ];

    /// <summary>
    /// Here the kinds with a target are listed, so a new kind goes unchecked until it is added.
    /// TalkToNPC belongs here although it has a rule of its own, because that one asks only for the
    /// second target.
    /// </summary>
    private static bool HasTarget(QuestType type) => type is QuestType.ConsignQuestItem or QuestType.HaveItemQuantity or QuestType.RewardItemQuantity
        or QuestType.ClearOrderStage or QuestType.ClearOrderStageMulit or QuestType.ClearStageMulitHistory or QuestType.ClearGuideStage
        or QuestType.ClearStageArea or QuestType.DefeatTargetAreaEnemy or QuestType.TalkToNPC or QuestType.FinishDailyQuest
        or QuestType.TotalFinishHeroQuest or QuestType.FinishHeroQuest or QuestType.FinishTownQuest or QuestType.RarityHeroQuantity
        or QuestType.TimeToTarget or QuestType.GetTargetChara or QuestType.TargetCharaLaunch or QuestType.TargetCharaLevel;
}

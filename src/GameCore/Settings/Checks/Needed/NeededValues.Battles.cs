/*
 * Lists the columns that the tables for skills, buffs, battle AI, events, objects, stages, goals
 * and lessons have to fill. FindLostOfBattles is the entry: it joins the findings of one method
 * for each larger table with its own checks of objects and goals. The checks overlap on purpose of
 * the data: a row is tested by each rule whose filter it passes, so one row can yield several
 * findings.
 */
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.TalkRelatedGameCore;
using Norv.Settings;
using static GameCore.BattleGameCore.BattleObjSetting;

namespace GameCore;

/// <remarks>Skills, stages, and what happens in them.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// A CollectQuest object passes two filters and needs pic_name as well as name and param. Goals
    /// need act_val1 unless their kind is None, AllEnemyDead or AllAllyAlive, so a new ActType
    /// needs it by default; act_val2 is asked only of the four kinds listed.
    /// </summary>
    private IEnumerable<string> FindLostOfBattles(GameSettingContext tables) =>
    [
        .. FindLostOfSkills(tables),
        .. FindLostOfBuffs(tables.Buffs),
        .. FindLostOfAis(tables),
        .. FindLostOfEvents(tables.BattleEvents),
        .. Lacking(tables.BattleObjs, "pictype", "alwayshow", "cellpass", "objtype"),
        .. Lacking(tables.BattleObjs.Where(thing => thing.ObjType is BattleObjType.CollectQuest or BattleObjType.Box or BattleObjType.FloorObj), "pic_name"),
        .. Lacking(tables.BattleObjs.Where(thing => thing.ObjType == BattleObjType.FloorObj), "pic_folder"),
        .. Lacking(tables.BattleObjs.Where(thing => thing.ObjType == BattleObjType.CollectQuest), "name", "param"),
        .. FindLostOfStages(tables),
        .. Lacking(tables.StageOpinions, "act_type"),
        .. Lacking(tables.StageOpinions.Where(goal => goal.actType is not (ActType.None or ActType.AllEnemyDead or ActType.AllAllyAlive)), "act_val1"),
        .. Lacking(tables.StageOpinions.Where(goal => goal.actType is ActType.TargetEnemyDeadInTurn or ActType.KillTargetAttrNumUp
            or ActType.TargetEnemyIDHPRate or ActType.TargetEnemyIDAliveNum), "act_val2"),
        .. FindLostOfLessons(tables.TutorialS),
    ];

    /// <summary>
    /// In the check of cond_param2, the test for an empty _CondParam3 applies to TargetHP and
    /// SelfHP alike: either parameter is enough. A skill action with SkillID 0 is taken as one
    /// whose act_param2 is lacking.
    /// </summary>
    private IEnumerable<string> FindLostOfAis(GameSettingContext tables) =>
    [
        .. Lacking(Written<BattleAiSetting>(), "group", "act_type"),
        .. Lacking(tables.BattleAis.Where(rule => rule._CondParam1 != ""), "cond_type"),
        .. Lacking(tables.BattleAis.Where(rule => rule.CondType is AiCondType.TargetSide or AiCondType.TargetDistance or AiCondType.UnitCount), "cond_param1"),
        .. Lacking(tables.BattleAis.Where(rule => rule.CondType is AiCondType.TargetHP or AiCondType.SelfHP && rule._CondParam3 == ""), "cond_param2"),
        .. Lacking(tables.BattleAis.Where(rule => rule.AiAct is AiActSkill { SkillID: 0 }), "act_param2"),
    ];

    /// <summary>
    /// Some rules work in both directions. A stage with CostAp above 0 needs char_exp_reward, and
    /// one with CharExp above 0 needs cost_ap, so CharExp 50 with CostAp 0 is checked for cost_ap.
    /// </summary>
    private IEnumerable<string> FindLostOfStages(GameSettingContext tables)
    {
        // A stage whose area is not found does not count as a guild war, so it is held to the
        // rules for ordinary stages. The array saves searching the areas again, as the result is
        // used twice.
        var wars = tables.Stages.Where(stage => tables.StageAreas.Find(stage.StageAreaId)?.AreaType == AreaType.GuildWar).ToArray();
        // Guild war stages are excused from stage_type and icon but need their own three columns.
        // The last line pairs drop_prob1 with drop_count_prob1, and so on up to 5; a sixth group
        // would need the range extended.
        return
        [
            .. Lacking(tables.Stages, "open", "name", "battle_info", "stage_info", "can_retreat", "recommend_lv", "win_text", "fault_text"),
            .. Lacking(tables.Stages.Except(wars), "stage_type", "icon"),
            .. Lacking(wars, "guild_war_max_honor", "guild_war_reward", "guild_war_all_kill_reward"),
            .. Lacking(tables.Stages.Where(stage => !stage.CanNonStageArea), "stage_area_id"),
            .. Lacking(tables.Stages.Where(stage => stage.StageType == StageType.Main_Simple), "short_name"),
            .. Lacking(tables.Stages.Where(stage => stage.StageType == StageType._Difficult), "chapter"),
            .. Lacking(tables.Stages.Where(stage => stage.StageType == StageType.History), "posx", "posy", "rotex"),
            .. Lacking(tables.Stages.Where(stage => stage.CostAp > 0), "alert_monster", "char_exp_reward", "hero_exp_reward"),
            .. Lacking(tables.Stages.Where(stage => stage.CharExp > 0), "cost_ap"),
            .. Together(tables.Stages, "activity_item_id_required", "activity_number_of_items_required"),
            .. Enumerable.Range(1, 5).SelectMany(group => Together(tables.Stages, $"drop_prob{group}", $"drop_count_prob{group}")),
        ];
    }

    /// <summary>
    /// Comment and side require each other, so a step with either one is checked for the other. An
    /// SD step needs its four frame columns in any case, but sd_side only if HeroPic is not 0. A
    /// Dialog or Head step needs click_page when it has a mask and FrameWidth is 0.
    /// </summary>
    private IEnumerable<string> FindLostOfLessons(IEnumerable<TutorialSetting> steps) =>
    [
        .. Lacking(steps, "kind", "group_id"),
        .. Lacking(steps.Where(step => step.Comment != ""), "tutorial_type", "side"),
        .. Lacking(steps.Where(step => step.TutorialType == TutorialType.Dialog), "hero_pic"),
        .. Lacking(steps.Where(step => step.Side != SideType.None), "comment"),
        .. Lacking(steps.Where(step => step.TutorialType == TutorialType.SD), "frame_position_x", "frame_position_y", "frame_width", "frame_height"),
        .. Lacking(steps.Where(step => step.TutorialType == TutorialType.SD && step.HeroPic != 0), "sd_side"),
        // Nothing else leads on.
        .. Lacking(steps.Where(step => step.TutorialType is TutorialType.Dialog or TutorialType.Head
            && step is { Mask: not MaskType.None, FrameWidth: 0 }), "click_page"),
    ];
}

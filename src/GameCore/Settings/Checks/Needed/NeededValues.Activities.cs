/*
 * Lists the columns that the tables for login gifts, activity quests, shops and weekly activities
 * have to fill. FindLostOfActivities hands rows and column names to Lacking and joins the findings
 * into one sequence. Some columns are asked of all rows, others only of rows where another value
 * makes them necessary.
 */
namespace GameCore;

/// <remarks>Gifts for logins, and events with a shop.</remarks>
internal sealed partial class NeededValues
{
    /// <summary>
    /// The last four checks depend on the row: an activity with LevelSd 12 and CharacterSdPic 0
    /// needs level_character_dialogue but not main_character_dialogue. Column names are plain
    /// strings, so the compiler does not notice when one is renamed in a setting class.
    /// </summary>
    private IEnumerable<string> FindLostOfActivities(GameSettingContext tables) =>
    [
        .. Lacking(tables.ActivityLoginGift,
            "special_value_id", "login_gift_type", "show", "mail_title", "mail_text", "title_pic", "bg_pic", "title_text", "title_text_color_code",
            "window_title_pic", "window_title_text", "window_title_text_color_code", "window_bg_pic", "create_object_bg_pic", "create_object_text",
            "create_object_text_color_code", "receive_button_pic"),
        .. Lacking(tables.ActivityQuest, "weekly_activity_id", "open", "name", "quest_condition_str", "item_id", "finish_num", "get_item"),
        .. Lacking(tables.ActivityShopSets, "name", "shop_id", "background"),
        .. Lacking(tables.WeeklyActivitys,
            "name", "show", "stage_area_id", "item_id", "point_pic", "banner_pic", "banner_big_pic", "main_back_ground", "table_pic",
            "achievement_and_shop_line", "level_btn_pic", "cumulative_achievement_btn_pic", "cumulative_item_pic", "shop_btn_pic", "item_bg_pic",
            "recommended_role", "recommended_bg_pic", "activity_shop_set_id", "level_background", "reward_background"),
        .. Lacking(tables.WeeklyActivitys.Where(activity => activity.CloseTime != ""), "time_bg_pic"),
        .. Lacking(tables.WeeklyActivitys.Where(activity => activity.CharacterSdPic != 0), "main_character_dialogue"),
        .. Lacking(tables.WeeklyActivitys.Where(activity => activity.LevelSd != 0), "level_character_dialogue"),
        .. Lacking(tables.WeeklyActivitys.Where(activity => activity.RewardSd != 0), "reward_character_dialogue"),
    ];
}

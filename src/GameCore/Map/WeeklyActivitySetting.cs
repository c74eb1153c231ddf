/*
 * Holds the settings of a timed event: its texts and pictures, the ids it refers to and three
 * moments that bound it. OnLoadFinished turns the three time texts into DateTime values once, and
 * the two open checks use only those values. Stages are measured against the end time and the
 * event as a whole against the close time, so the event can outlast its battles. Both checks need
 * a loaded entry and take the current time from the caller.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A timed event with stages of its own, a counted item, quests and a shop.</summary>
[XmlSettingFile("weekly_activity_table.xml")]
public class WeeklyActivitySetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    /// <summary>
    /// When false, both open checks answer no, whatever the times say.
    /// </summary>
    [XmlAttribute("show")] public bool Show;
    [XmlAttribute("stage_area_id")] public uint StageAreaId;
    /// <summary>
    /// Read only while loading; changing the text afterwards does not move OpenDateTime.
    /// </summary>
    [XmlAttribute("open_time")] public string OpenTime = "";

    /// <summary>No more battles from then on.</summary>
    [XmlAttribute("end_time")] public string EndTime = "";

    /// <summary>Quests and shop close too.</summary>
    [XmlAttribute("close_time")] public string CloseTime = "";

    /// <summary>The item that the event is about.</summary>
    [XmlAttribute("item_id")] public uint ItemId;

    /// <summary>The story before the first visit.</summary>
    [XmlAttribute("leading_plot_id")] public uint LeadingPlotId;
    [XmlAttribute("point_pic")] public string PointPic = "";
    [XmlAttribute("banner_pic")] public string BannerPic = "";
    [XmlAttribute("banner_big_pic")] public string BannerBigPic = "";
    [XmlAttribute("main_character_sd")] public uint CharacterSdPic;
    [XmlAttribute("main_character_dialogue")] public uint CharacterDialogue;
    [XmlAttribute("main_character_expression")] public ExpressionType CharacterExpression;
    [XmlAttribute("main_back_ground")] public string BackGround = "";
    [XmlAttribute("table_pic")] public string TablePic = "";
    [XmlAttribute("time_bg_pic")] public string TimeBGPic = "";
    [XmlAttribute("achievement_and_shop_line")] public string AchievementAndShopLine = "";
    [XmlAttribute("level_btn_pic")] public string LevelBtnPic = "";
    [XmlAttribute("cumulative_achievement_btn_pic")] public string CumulativeAchievementBtnPic = "";
    [XmlAttribute("cumulative_item_pic")] public string CumulativeItemPic = "";
    [XmlAttribute("shop_btn_pic")] public string ShopBtnPic = "";
    [XmlAttribute("item_bg_pic")] public string ItemBGPic = "";
    [XmlAttribute("recommended_role")] public string RecommendedRole = "";
    [XmlAttribute("recommended_bg_pic")] public string RecommendedBGPic = "";
    [XmlAttribute("activity_shop_set_id")] public uint ActivityShopSetId;
    [XmlAttribute("level_sd")] public uint LevelSd;
    [XmlAttribute("level_background")] public string LevelBackground = "";
    [XmlAttribute("level_character_dialogue")] public uint LevelCharacteDialogue;
    [XmlAttribute("level_character_expression")] public ExpressionType LevelCharacteExpression;
    [XmlAttribute("reward_sd")] public uint RewardSd;
    [XmlAttribute("reward_background")] public string RewardBackground = "";
    [XmlAttribute("reward_character_dialogue")] public uint RewardDialogue;
    [XmlAttribute("reward_character_expression")] public ExpressionType RewardExpression;

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Shared by both open checks as their start; it holds the default DateTime until
    /// OnLoadFinished has run.
    /// </summary>
    [XmlIgnore]
    public DateTime OpenDateTime { get; private set; }

    /// <summary>
    /// Bounds the stages only; ActivityIsOpen does not look at it.
    /// </summary>
    [XmlIgnore]
    public DateTime EndDateTime { get; private set; }

    /// <summary>
    /// Bounds the event as a whole; StageIsOpen does not look at it.
    /// </summary>
    [XmlIgnore]
    public DateTime CloseDateTime { get; private set; }

    /// <summary>
    /// Must run before either open check is asked, as it alone sets the three moments. It returns
    /// false for id 0, but only after the times have been parsed.
    /// </summary>
    public bool OnLoadFinished()
    {
        OpenDateTime = SaleTime.Parse(OpenTime);
        EndDateTime = SaleTime.Parse(EndTime);
        CloseDateTime = SaleTime.Parse(CloseTime);
        return Id != 0;
    }

    /// <summary>Whether the event's stages can be played.</summary>
    public bool StageIsOpen(DateTime now) => Show && SaleTime.IsOpen(OpenDateTime, EndDateTime, now);

    /// <summary>
    /// Differs from StageIsOpen only in its end. For an event that opens on day 1, ends on day 8
    /// and closes on day 10, day 9 still passes here while the stages are already shut.
    /// </summary>
    public bool ActivityIsOpen(DateTime now) => Show && SaleTime.IsOpen(OpenDateTime, CloseDateTime, now);
}

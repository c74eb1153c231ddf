/*
 * Describes one login-gift event, read from the attributes of a row in activity_login_gift.xml.
 * The opening and closing times arrive as text, and OnLoadFinished turns them into the two
 * DateTime properties that IsOpen compares, so it has to run before IsOpen is asked.
 * ActivityLoginGiftManageBase then uses Id, IsOpen and Days to count a player's logins.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.ActivityLoginGiftGameCore;

[XmlSettingFile("activity_login_gift.xml")]
public class ActivityLoginGiftSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("special_value_id")]
    public uint SpecialValueId;

    /// <summary>
    /// Days is derived from this. A row without the attribute keeps the zero value, Day_7, and so
    /// pays seven days.
    /// </summary>
    [XmlAttribute("login_gift_type")]
    public ActivityLoginGiftType ActivityLoginGiftType;

    [XmlAttribute("show")]
    public Solution Show;

    [XmlAttribute("open_time")]
    public string OpenTime = "";

    [XmlAttribute("close_time")]
    public string CloseTime = "";

    [XmlAttribute("mail_title")]
    public string MailTitle = "";

    [XmlAttribute("mail_text")]
    public string MailText = "";

    [XmlAttribute("character_id")]
    public uint CharacterId;

    [XmlAttribute("character_dialogue")]
    public uint CharacterDialogue;

    [XmlAttribute("character_expression")]
    public ExpressionType CharacterExpression;

    [XmlAttribute("title_pic")]
    public string TitlePic = "";

    [XmlAttribute("bg_pic")]
    public string BgPic = "";

    [XmlAttribute("title_text")]
    public string TitleText = "";

    [XmlAttribute("title_text_color_code")]
    public string TitleTextColorCode = "";

    [XmlAttribute("window_title_pic")]
    public string WindowTitlePic = "";

    [XmlAttribute("window_title_text")]
    public string WindowTitleText = "";

    [XmlAttribute("window_title_text_color_code")]
    public string WindowTitleTextColorCode = "";

    [XmlAttribute("window_bg_pic")]
    public string WindowBgPic = "";

    [XmlAttribute("create_object_bg_pic")]
    public string CreateObjectBgPic = "";

    [XmlAttribute("create_object_text")]
    public string CreateObjectText = "";

    [XmlAttribute("create_object_text_color_code")]
    public string CreateObjectTextColorCode = "";

    [XmlAttribute("receive_button_pic")]
    public string ReceiveBtnPic = "";

    /// <summary>
    /// Stays at DateTime.MinValue until OnLoadFinished fills it from OpenTime.
    /// </summary>
    [XmlIgnore]
    public DateTime OpenDateTime { get; private set; }

    [XmlIgnore]
    public DateTime CloseDateTime { get; private set; }

    /// <summary>
    /// The same number that a player's record keeps as ActivityLoginGiftId, which ties the progress
    /// to this event.
    /// </summary>
    [XmlIgnore]
    public uint Index => Id;

    /// <summary>How many days pay a reward.</summary>
    [XmlIgnore]
    public uint Days => ActivityLoginGiftType switch
    {
        ActivityLoginGiftType.Day_7 => 7,
        ActivityLoginGiftType.Day_14 => 14,
        ActivityLoginGiftType.Day_28 => 28,
        _ => 0,
    };

    /// <summary>
    /// Parses both times before it judges the row. The result is false only for Id 0, which is also
    /// what a row without an id has.
    /// </summary>
    public bool OnLoadFinished()
    {
        OpenDateTime = SaleTime.Parse(OpenTime);
        CloseDateTime = SaleTime.Parse(CloseTime);
        return Id != 0;
    }

    /// <summary>
    /// Both conditions must hold: a row whose Show is not YES is closed even between its times, and
    /// CountLogin then returns null.
    /// </summary>
    public bool IsOpen(DateTime now) => Show == Solution.YES && SaleTime.IsOpen(OpenDateTime, CloseDateTime, now);
}

/*
 * Describes tutorial steps as flat XML entries: the speaker's picture and text, the framed area,
 * and how the step goes on. The enum fields are spelt in XML by the XmlEnum texts of their types.
 * LastTutorialGroup is taken from the highest TutorialGroup value, now 10, so a new last step
 * moves the end of the main tutorial by itself, as long as its number fits a byte.
 */
using System.Xml.Serialization;
using GameCore.HerosGameCore;
using Norv.Settings;

namespace GameCore.TalkRelatedGameCore;

/// <summary>One step of a tutorial: who says what, and which part of the screen is framed.</summary>
[XmlSettingFile("tutorial.xml")]
public class TutorialSetting : IIndexableSettingEntry<uint>
{
    /// <summary>The main tutorial is over once this group is finished.</summary>
    public static byte LastTutorialGroup { get; } = (byte)Enum.GetValues<TutorialGroup>().Max();

    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("kind")] public TutorialKind Kind;
    [XmlAttribute("group_id")] public uint GroupId;
    [XmlAttribute("tutorial_type")] public TutorialType TutorialType;
    [XmlAttribute("hero_pic")] public uint HeroPic;
    [XmlAttribute("side")] public SideType Side;
    [XmlAttribute("expression")] public ExpressionType Expression;
    [XmlAttribute("sd_side")] public SideType SDSide;
    [XmlAttribute("comment")] public string Comment = "";
    [XmlAttribute("tutorial_pic")] public string TutorialPic = "";
    [XmlAttribute("frame_adaptive")] public FrameAdaptiveType FrameAdaptive;
    [XmlAttribute("special_adaptive")] public SpecialAdaptiveType SpecialAdaptive;
    /// <summary>
    /// Signed, so a position can also be negative.
    /// </summary>
    [XmlAttribute("frame_position_x")] public int FramePositionX;
    [XmlAttribute("frame_position_y")] public int FramePositionY;
    [XmlAttribute("frame_width")] public int FrameWidth;
    [XmlAttribute("frame_height")] public int FrameHeight;
    [XmlAttribute("delay_time")] public float DelayTime;
    /// <summary>
    /// Read through IsClickPage, which is true for YES alone.
    /// </summary>
    [XmlAttribute("click_page")] public Solution ClickPage;
    [XmlAttribute("mask")] public MaskType Mask;
    [XmlAttribute("voice")] public string Voice = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>A click anywhere goes on.</summary>
    [XmlIgnore]
    public bool IsClickPage => ClickPage == Solution.YES;

    /// <summary>
    /// The id is the only field checked, so a step without text or frame size is accepted as well.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;
}

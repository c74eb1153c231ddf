/*
 * Maps one entry of the draw settings to a hero, its weight and its group, by which entries are
 * gathered into pools.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.DrawCardGameCore;

/// <summary>One hero of a draw pool.</summary>
[XmlSettingFile("draw_card.xml")]
public class DrawCardSetting : IGroupingSettingEntry<uint>
{
    [XmlAttribute("hero_xid")]
    public uint HeroXid;

    [XmlAttribute("group")]
    public uint GroupId;

    /// <summary>The hero's weight in its pool.</summary>
    [XmlAttribute("probability")]
    public int Probability;

    /// <summary>
    /// An entry without the attribute keeps 99999.
    /// </summary>
    [XmlAttribute("order")]
    public int Order = 99999;

    [XmlAttribute("main")]
    public Solution MainPush;

    [XmlIgnore]
    public bool IsMainPush => MainPush == Solution.YES;

    [XmlIgnore]
    public uint GroupKey => GroupId;

    /// <summary>
    /// False for group 0, the value left when the attribute is absent.
    /// </summary>
    public bool OnLoadFinished() => GroupId != 0;
}

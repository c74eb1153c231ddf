/*
 * Describes one challenge condition by its type, two text values and an optional reward, which
 * stays text until GetRewardItem reads it.
 */
using System.Globalization;
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>A challenge condition, shown as a star of its stage.</summary>
[XmlSettingFile("stage_opinion.xml")]
public class StageOpinionSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("act_type")] public ActType actType;
    [XmlAttribute("act_val1")] public string ActVal1 = "";
    [XmlAttribute("act_val2")] public string ActVal2 = "";

    /// <summary>An item and its count, joined by "#".</summary>
    [XmlAttribute("reward_item")] public string RewardItemStr = "";

    [XmlIgnore]
    public uint Index => Id;

    public OpinionRewardItem? GetRewardItem()
    {
        // No text means no reward, which is not an error.
        if (string.IsNullOrEmpty(RewardItemStr))
            return null;
        // An unreadable part becomes 0, and the next line rejects that: "12#5" gives 5 of item 12,
        // while "12", "12#x" and "0#5" throw.
        var numbers = RewardItemStr.Split('#').Select(part => uint.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0).ToArray();
        return numbers is [not 0, not 0] ? new OpinionRewardItem(numbers[0], numbers[1]) : throw new InvalidDataException("GetRewardItem");
    }

    /// <summary>
    /// The reward text is not checked here.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[stage#{Id} ]";
}

/*
 * Reads one row of the rank rewards from XML: a span of ranks and up to four items. OnLoadFinished
 * gathers the item columns into ItemCnts, which is empty before that.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.GuildsGameCore;

/// <summary>A reward for the guilds from one rank to another.</summary>
[XmlSettingFile("war_rank_reward.xml")]
public class WarRankRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("start_rank")] public uint StartRank;
    [XmlAttribute("end_rank")] public uint EndRank;
    /// <summary>
    /// Each item_id column belongs to the item_num column of the same number; OnLoadFinished pairs
    /// them by hand, so a new pair must be added there too.
    /// </summary>
    [XmlAttribute("item_id1")] public uint ItemId1;
    [XmlAttribute("item_id2")] public uint ItemId2;
    [XmlAttribute("item_id3")] public uint ItemId3;
    [XmlAttribute("item_id4")] public uint ItemId4;
    [XmlAttribute("item_num1")] public uint ItemNum1;
    [XmlAttribute("item_num2")] public uint ItemNum2;
    [XmlAttribute("item_num3")] public uint ItemNum3;
    [XmlAttribute("item_num4")] public uint ItemNum4;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> ItemCnts { get; private set; } = [];

    public bool OnLoadFinished()
    {
        // Pairs with a zero are left out and the rest move up: with only the first and third
        // filled the list has two entries, so a position in it is not a column number.
        ItemCnts = WarRewards.List((ItemId1, ItemNum1), (ItemId2, ItemNum2), (ItemId3, ItemNum3), (ItemId4, ItemNum4));
        return Id != 0;
    }

    public override string ToString() => $"[GuildIcon#{Id} {new { }}]";
}

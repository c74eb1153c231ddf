/*
 * Reads one row of the honor rewards from XML and turns its item columns into ItemCnts once the
 * row is loaded.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.GuildsGameCore;

/// <summary>A reward for honor gathered in the guild war.</summary>
[XmlSettingFile("war_honor_reward.xml")]
public class WarHonorRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    /// <summary>
    /// The honor that earns the row. WarRules.GetWarHonorRewards picks it when the honor rises from
    /// below this to at least this: from 100 to 300 earns a row at 300, but not one at 100.
    /// </summary>
    [XmlAttribute("honor")] public ulong Honor;
    [XmlAttribute("item_id1")] public uint ItemId1;
    [XmlAttribute("item_num1")] public uint ItemNum1;

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> ItemCnts { get; private set; } = [];

    /// <summary>
    /// ItemCnts stays empty until this has run. A row with id 0 is reported as false.
    /// </summary>
    public bool OnLoadFinished()
    {
        ItemCnts = WarRewards.List((ItemId1, ItemNum1));
        return Id != 0;
    }

    public override string ToString() => $"[GuildIcon#{Id} {new { }}]";
}

/*
 * Describes one row of the accumulation rewards, for kills or for win points. The XML attributes
 * fill the raw columns first; OnLoadFinished then turns them into items, so the item properties
 * stay empty until it has run.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.PvpGameCore;

/// <summary>A reward for points that were gathered in the monster arena.</summary>
[XmlSettingFile("monster_pvp_accumulation_reward.xml")]
public class MonsterPvpAccumulationRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("data_type")] public DataType dataType;
    [XmlAttribute("pic_folder_not_get")] public string PicFloder_NotGet = "";
    [XmlAttribute("pic_name_not_get")] public string PicName_NotGet = "";
    [XmlAttribute("pic_folder_got")] public string PicFloder_Got = "";
    [XmlAttribute("pic_name_got")] public string PicName_Got = "";
    [XmlAttribute("point_cnt")] public uint PointCnt;
    [XmlAttribute("honor_reward1")] public uint[] HonorReward1 = [];
    [XmlAttribute("honor_reward2")] public uint[] HonorReward2 = [];
    [XmlAttribute("basic_reward")] public uint[] BasicReward = [];

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> HonorItems { get; private set; } = [];

    [XmlIgnore]
    public ItemCnt? BasicItem { get; private set; }

    /// <summary>
    /// Honor items come first and the basic item last. The two are not merged, so an item named in
    /// both appears twice.
    /// </summary>
    [XmlIgnore]
    public IEnumerable<ItemCnt> AllItems => BasicItem == null ? HonorItems : HonorItems.Append(BasicItem);

    /// <summary>
    /// Returns false for a row whose id or point count is 0. Honor columns {7, 10} and {7, 5}
    /// become one item 7 with count 15.
    /// </summary>
    public bool OnLoadFinished()
    {
        HonorItems = RewardColumns.Merge(HonorReward1, HonorReward2);
        BasicItem = RewardColumns.Read(BasicReward);
        return Id != 0 && PointCnt != 0;
    }

    public override string ToString() => $"[Item#{Id} {new { Id }}]";

    public enum DataType : byte
    {
        [XmlEnum("擊殺")] Kill = 0,
        [XmlEnum("勝利點數")] WinPoint = 1,
    }
}

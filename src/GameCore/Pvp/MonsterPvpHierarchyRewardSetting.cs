/*
 * Describes one step of the arena: its tier and sub-step, the honor threshold and three kinds of
 * reward. The raw columns come from XML, and OnLoadFinished builds the reward lists from them.
 * MonsterPvpExtension finds a player's row by tier and sub-step, and sums the thresholds of the
 * rows up to it for the total honor.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.PvpGameCore;

/// <summary>What a step of the monster arena needs and pays.</summary>
[XmlSettingFile("monster_pvp_hierarchy_reward.xml")]
public class MonsterPvpHierarchyRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("name")] public string Name = "";
    [XmlAttribute("pic_name")] public string PicName = "";
    /// <summary>
    /// Together with subHierarchy this is the lookup key of GetTier, which takes the first match; a
    /// second row with the same pair would still add its threshold to the total honor.
    /// </summary>
    [XmlAttribute("hierarchy")] public Hierarchy hierarchy;
    [XmlAttribute("sub_hierarchy")] public SubHierarchy subHierarchy;

    /// <summary>Ranked steps only: a rank, or the first and the last rank.</summary>
    [XmlAttribute("rank")] public int[] Rank = [];

    /// <summary>Honor that passes this step.</summary>
    [XmlAttribute("threshold")] public uint Threshold;

    [XmlAttribute("daily_reward1")] public uint[] DailyReward1 = [];
    [XmlAttribute("daily_reward2")] public uint[] DailyReward2 = [];
    [XmlAttribute("settlement_reward1")] public uint[] SettlementReward1 = [];
    [XmlAttribute("settlement_reward2")] public uint[] SettlementReward2 = [];
    [XmlAttribute("achieve_reward1")] public uint[] AchieveReward1 = [];
    [XmlAttribute("achieve_reward2")] public uint[] AchieveReward2 = [];

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> DailyRewards { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> SettlementRewards { get; private set; } = [];

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> AchieveRewards { get; private set; } = [];

    /// <summary>
    /// Each pair of columns is merged on its own, so the same item may appear in several lists.
    /// Columns with fewer than two values are skipped. Returns false when the id is 0.
    /// </summary>
    public bool OnLoadFinished()
    {
        DailyRewards = RewardColumns.Merge(DailyReward1, DailyReward2);
        SettlementRewards = RewardColumns.Merge(SettlementReward1, SettlementReward2);
        AchieveRewards = RewardColumns.Merge(AchieveReward1, AchieveReward2);
        return Id != 0;
    }

    public override string ToString() => $"[Item#{Id} {new { Name }}]";
}

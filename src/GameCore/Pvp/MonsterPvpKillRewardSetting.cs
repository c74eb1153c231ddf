/*
 * Describes one reward for a number of kills. OnLoadFinished builds the honor items and the basic
 * item from the raw XML columns, so both are empty before it runs.
 */
using System.Xml.Serialization;
using GameCore.ItemsGameCore;
using Norv.Settings;

namespace GameCore.PvpGameCore;

/// <summary>A reward for monsters defeated in the arena. Only the server loads this table.</summary>
[XmlSettingFile("monster_pvp_kill_reward.xml")]
public class MonsterPvpKillRewardSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("kill_count")] public uint KillCount;
    [XmlAttribute("honor_reward1")] public uint[] HonorReward1 = [];
    [XmlAttribute("honor_reward2")] public uint[] HonorReward2 = [];
    [XmlAttribute("basic_reward")] public uint[] BasicReward = [];

    [XmlIgnore]
    public uint Index => Id;

    [XmlIgnore]
    public IReadOnlyList<ItemCnt> HonorItems { get; private set; } = [];

    /// <summary>
    /// Null when the basic_reward column has fewer than two values.
    /// </summary>
    [XmlIgnore]
    public ItemCnt? BasicItem { get; private set; }

    /// <summary>
    /// Honor columns that name the same item are added together. Returns false when the id or the
    /// kill count is 0.
    /// </summary>
    public bool OnLoadFinished()
    {
        HonorItems = RewardColumns.Merge(HonorReward1, HonorReward2);
        BasicItem = RewardColumns.Read(BasicReward);
        return Id != 0 && KillCount != 0;
    }

    public override string ToString() => $"[Item#{Id} {new { Id }}]";
}

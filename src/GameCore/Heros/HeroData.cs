/*
 * Holds the state of one owned hero, which HeroGrowth changes in place. UpdateSkillData keeps
 * SkillDatas to one entry for the group it writes, and GetSkillData relies on that by taking the
 * first match.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

/// <summary>A hero that the player owns.</summary>
public class HeroData : ProtocolBase
{
    public Guid Id;
    public uint SettingId;
    public Guid CharacterId;
    public int Star;
    public int Level;
    public uint Exp;
    public uint VictoriousBattle;
    public uint flag;
    public DateTime LevelUpTime;
    public DateTime CreateTime;
    public DateTime UpdateTime;
    public HeroSkillData[] SkillDatas = [];

    public HeroData()
    {
    }

    /// <summary>
    /// HeroGrowth.Exceed uses this copy to keep the star count from before the raise.
    /// </summary>
    public HeroData(HeroData other) => RecordCopy.Fill(this, other);

    public HeroData(Guid id, Guid characterId, uint settingId, int star)
    {
        Id = id;
        CharacterId = characterId;
        SettingId = settingId;
        Star = star;
    }

    /// <summary>
    /// Null means that the group has no record yet; null entries in the array are passed over.
    /// </summary>
    public HeroSkillData? GetSkillData(uint skillGroupId) =>
        SkillDatas.FirstOrDefault(skill => skill?.SkillGroupId == skillGroupId);

    /// <summary>Puts the skill in place of its group's former level.</summary>
    public void UpdateSkillData(HeroSkillData? skill)
    {
        // Builds a new array with the skill at its end and drops null entries on the way; a null
        // skill changes nothing.
        if (skill != null)
            SkillDatas = [.. SkillDatas.Where(old => old != null && old.SkillGroupId != skill.SkillGroupId), skill];
    }

    public enum Flag : uint
    {
        NONE = 0,
        MAIN = 2,
    }
}

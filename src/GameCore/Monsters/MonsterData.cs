/*
 * Holds a monster's fields and the changes to its skills and genes. The Add, Update and Remove
 * methods build a new array and assign it, so an array read earlier is not altered by them. Skills
 * are told apart by SkillId and genes by Id, and a null argument leaves the arrays untouched.
 * State holds a MonsterState as a byte, which MonsterCare and MonsterFusion cast and compare.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>A monster that the player owns.</summary>
public class MonsterData : ProtocolBase
{
    public Guid Id;
    public uint SettingId;
    public Guid CharacterId;
    public string Name = "";
    public int Level;
    public uint Exp;
    public uint ReinHp;
    public uint ReinMp;
    public uint ReinAtk;
    public uint ReinPhysicalDef;
    public uint ReinMagicDef;
    public uint ReinHit;
    public uint ReinDodge;
    public uint ReinLuck;
    public DateTime LevelUpTime;
    public byte State;
    public uint InactiveEnchantmentId;
    public uint ActiveEnchantmentId;
    public int Star;
    public uint FeedTimes;
    public uint Gene;
    public byte IsNew;
    public DateTime UpdateTime;
    public DateTime CreateTime;
    public MonsterSkillData[] SkillDatas = [];
    public MonsterGeneData[] GeneDatas = [];

    public MonsterData()
    {
    }

    /// <summary>
    /// Sets the ids alone; MonsterCreation.Create fills in level, star, gene and times.
    /// </summary>
    public MonsterData(Guid id, Guid characterId, uint settingId)
    {
        Id = id;
        CharacterId = characterId;
        SettingId = settingId;
    }

    public MonsterData(MonsterData other) => RecordCopy.Fill(this, other);

    /// <summary>
    /// Null means that the monster lacks the skill, which MonsterFusion.SelectSkill uses to refuse
    /// a choice.
    /// </summary>
    public MonsterSkillData? GetSkillData(uint skillId) => SkillDatas.FirstOrDefault(skill => skill?.SkillId == skillId);

    // Lists from the wire may have empty entries; no change keeps or adds one.

    public void AddSkillData(IEnumerable<MonsterSkillData?>? skills)
    {
        if (skills == null)
            return;
        var known = SkillDatas.OfType<MonsterSkillData>().ToArray();
        // ExceptBy drops skills already known and also repeats among the new ones: known 5 with 5,
        // 7, 7 added gives 5, 7. The first entry wins, so a known skill's record is not replaced.
        SkillDatas = [.. known, .. skills.OfType<MonsterSkillData>().ExceptBy(known.Select(skill => skill.SkillId), skill => skill.SkillId)];
    }

    public void RemoveSkillData(IEnumerable<MonsterSkillData?>? skills)
    {
        if (skills == null)
            return;
        var removed = skills.OfType<MonsterSkillData>().Select(skill => skill.SkillId).ToHashSet();
        // Only SkillId is compared, so the passed records need not be the same objects as the
        // stored ones.
        SkillDatas = [.. SkillDatas.Where(skill => skill != null && !removed.Contains(skill.SkillId))];
    }

    /// <summary>Replaces genes in place by their id and appends new ones.</summary>
    public void UpdateGeneData(IEnumerable<MonsterGeneData?>? genes)
    {
        if (genes == null)
            return;
        // Writing to an existing key keeps its position: genes A, B updated with C and a new B end
        // as A, new B, C. A plain remove and append would change the order.
        var result = new OrderedDictionary<Guid, MonsterGeneData>();
        foreach (var gene in GeneDatas.Concat(genes).OfType<MonsterGeneData>())
            result[gene.Id] = gene;
        GeneDatas = [.. result.Values];
    }

    public void RemoveGeneData(IEnumerable<MonsterGeneData?>? genes)
    {
        if (genes == null)
            return;
        var removed = genes.OfType<MonsterGeneData>().Select(gene => gene.Id).ToHashSet();
        GeneDatas = [.. GeneDatas.Where(gene => gene != null && !removed.Contains(gene.Id))];
    }

    /// <summary>
    /// MonsterCare.ToggleLock moves only between Normal and Locked; MonsterFusion sets OnFusion and
    /// returns the monster to Normal once the skills are chosen.
    /// </summary>
    public enum MonsterState : byte
    {
        Normal = 0,
        Locked = 1,

        /// <summary>Made by a fusion whose inherited skills are still to be chosen.</summary>
        OnFusion = 2,

        /// <summary>Used up by such a fusion, kept until the choice is made.</summary>
        Material = 3,
    }
}

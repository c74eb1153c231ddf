using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

/// <summary>A skill that a monster knows; each level of a skill is a row of its own.</summary>
public class MonsterSkillData : ProtocolBase
{
    public Guid MonsterId;
    public uint SkillId;

    public MonsterSkillData()
    {
    }

    public MonsterSkillData(MonsterSkillData other) => RecordCopy.Fill(this, other);

    public MonsterSkillData(Guid monsterId, uint skillId)
    {
        MonsterId = monsterId;
        SkillId = skillId;
    }
}

using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

/// <summary>A learned skill: the row of its group at the level reached.</summary>
public class HeroSkillData : ProtocolBase
{
    public Guid HeroId;
    public uint SkillGroupId;
    public uint SkillId;

    public HeroSkillData()
    {
    }

    public HeroSkillData(Guid heroId, uint skillGroupId, uint skillId)
    {
        HeroId = heroId;
        SkillGroupId = skillGroupId;
        SkillId = skillId;
    }
}

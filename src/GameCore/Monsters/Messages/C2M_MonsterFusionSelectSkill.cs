/*
 * Carries the chosen skills, of which MonsterFusion.SelectSkill reads only the SkillId.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterFusionSelectSkill : ProtocolBase
{
    public Guid MonsterId;
    public MonsterSkillData[] TargetSkills = [];
}

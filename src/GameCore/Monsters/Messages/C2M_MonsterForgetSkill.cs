/*
 * Names the monster and the id of the skill to forget.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_MonsterForgetSkill : ProtocolBase
{
    public Guid MonsterId;
    public uint SkillId;
}

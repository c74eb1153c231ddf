/*
 * Picks the skill to strengthen by its monster and skill id.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_StrengthenMonsterSkill : ProtocolBase
{
    public Guid MonsterId;
    public uint SkillId;
}

/*
 * Names a hero and the skill group to raise, without a target level.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class C2M_StrengthenHeroSkill : ProtocolBase
{
    public Guid HeroId;
    public uint SkillGroupId;
}

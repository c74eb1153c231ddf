/*
 * Passes the answer to SendStrengthenHeroSkill on to HeroManager, which stores the hero and raises
 * recvStrengthenHeroSkill.
 */
using GameCore.HerosGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenHeroSkill>))]
public class M2C_StrengthenHeroSkillHandler(HeroManager heros) : ProtocolHandler<M2C_StrengthenHeroSkill>
{
    public override void Handle(M2C_StrengthenHeroSkill protocol) => heros.Receive(protocol);
}

/*
 * Passes the reply to the choice of skills after a fusion to the monster manager, which updates
 * the monster and tells listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterFusionSelectSkill>))]
public class M2C_MonsterFusionSelectSkillHandler(MonsterManager monsters) : ProtocolHandler<M2C_MonsterFusionSelectSkill>
{
    public override void Handle(M2C_MonsterFusionSelectSkill protocol) => monsters.Receive(protocol);
}

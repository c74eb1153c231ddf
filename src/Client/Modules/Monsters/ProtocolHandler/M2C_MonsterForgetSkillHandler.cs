/*
 * Updates the skill frags before the monster, because the monster manager raises the signal and
 * its listeners should find both up to date.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterForgetSkill>))]
public class M2C_MonsterForgetSkillHandler(MonsterManager monsters, SkillFragManager skillFrags) : ProtocolHandler<M2C_MonsterForgetSkill>
{
    public override void Handle(M2C_MonsterForgetSkill protocol)
    {
        skillFrags.UpdateSkillFrag(protocol.UpdateSkillFragData);
        monsters.Receive(protocol);
    }
}

/*
 * Updates the skill frags before the monster, so that listeners to the learning signal, raised by
 * the monster manager, find both up to date.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterLearnSkill>))]
public class M2C_MonsterLearnSkillHandler(MonsterManager monsters, SkillFragManager skillFrags) : ProtocolHandler<M2C_MonsterLearnSkill>
{
    public override void Handle(M2C_MonsterLearnSkill protocol)
    {
        skillFrags.UpdateSkillFrag(protocol.UpdateSkillFrag);
        monsters.Receive(protocol);
    }
}

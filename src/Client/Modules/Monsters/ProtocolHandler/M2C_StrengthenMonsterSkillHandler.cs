/*
 * Updates the skill frags before the monster, so that listeners to the strengthening signal, which
 * the monster manager raises last, find both up to date.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenMonsterSkill>))]
public class M2C_StrengthenMonsterSkillHandler(MonsterManager monsters, SkillFragManager skillFrags) : ProtocolHandler<M2C_StrengthenMonsterSkill>
{
    public override void Handle(M2C_StrengthenMonsterSkill protocol)
    {
        skillFrags.UpdateSkillFrag(protocol.UpdateSkillFrag);
        monsters.Receive(protocol);
    }
}

/*
 * Updates the skill frags before the monsters are deleted, because the deletion is followed at
 * once by the signal for listeners.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ReleaseMonster>))]
public class M2C_ReleaseMonsterHandler(MonsterManager monsters, SkillFragManager skillFrags) : ProtocolHandler<M2C_ReleaseMonster>
{
    public override void Handle(M2C_ReleaseMonster protocol)
    {
        skillFrags.UpdateSkillFrag(protocol.UpdateSkillFragDatas);
        monsters.Receive(protocol);
    }
}

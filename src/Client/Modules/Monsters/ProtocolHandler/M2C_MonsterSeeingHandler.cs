/*
 * Passes the reply to SendSeeing to the monster manager, which updates the monster but raises no
 * signal.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterSeeing>))]
public class M2C_MonsterSeeingHandler(MonsterManager monsters) : ProtocolHandler<M2C_MonsterSeeing>
{
    public override void Handle(M2C_MonsterSeeing protocol) => monsters.Receive(protocol);
}

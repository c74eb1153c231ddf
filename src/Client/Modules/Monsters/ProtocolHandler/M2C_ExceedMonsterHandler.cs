/*
 * Passes the exceed reply to the monster manager, which updates one monster, deletes the other and
 * tells listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ExceedMonster>))]
public class M2C_ExceedMonsterHandler(MonsterManager monsters) : ProtocolHandler<M2C_ExceedMonster>
{
    public override void Handle(M2C_ExceedMonster protocol) => monsters.Receive(protocol);
}

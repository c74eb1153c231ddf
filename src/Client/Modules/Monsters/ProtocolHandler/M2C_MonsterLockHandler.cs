/*
 * Passes the lock reply to the monster manager, which stores the monster's new state and tells
 * listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterLock>))]
public class M2C_MonsterLockHandler(MonsterManager monsters) : ProtocolHandler<M2C_MonsterLock>
{
    public override void Handle(M2C_MonsterLock protocol) => monsters.Receive(protocol);
}

/*
 * Passes a general monster update to the monster manager, which applies all its monsters before it
 * tells listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateMonster>))]
public class M2C_UpdateMonsterHandler(MonsterManager monsters) : ProtocolHandler<M2C_UpdateMonster>
{
    public override void Handle(M2C_UpdateMonster protocol) => monsters.Receive(protocol);
}

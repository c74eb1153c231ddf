/*
 * Passes the answer to a monster's strengthening to MonsterManager; despite the namespace,
 * HeroManager takes no part.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Heros.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_StrengthenMonster>))]
public class M2C_StrengthenMonsterHandler(MonsterManager monsters) : ProtocolHandler<M2C_StrengthenMonster>
{
    public override void Handle(M2C_StrengthenMonster protocol) => monsters.Receive(protocol);
}

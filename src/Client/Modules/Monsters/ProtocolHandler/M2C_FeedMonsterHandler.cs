/*
 * Passes the feeding reply to the monster manager, which updates the fed monster and then tells
 * listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_FeedMonster>))]
public class M2C_FeedMonsterHandler(MonsterManager monsters) : ProtocolHandler<M2C_FeedMonster>
{
    public override void Handle(M2C_FeedMonster protocol) => monsters.Receive(protocol);
}

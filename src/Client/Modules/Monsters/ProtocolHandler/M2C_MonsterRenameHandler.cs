/*
 * Passes the rename reply to the monster manager, which stores the monster it carries and then
 * tells listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterRename>))]
public class M2C_MonsterRenameHandler(MonsterManager monsters) : ProtocolHandler<M2C_MonsterRename>
{
    public override void Handle(M2C_MonsterRename protocol) => monsters.Receive(protocol);
}

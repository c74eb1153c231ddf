/*
 * Passes the reply to a confirmed gene change to the monster manager, which updates the monster
 * and tells listeners.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ConfirmChangeGene>))]
public class M2C_ConfirmChangeGeneHandler(MonsterManager monsters) : ProtocolHandler<M2C_ConfirmChangeGene>
{
    public override void Handle(M2C_ConfirmChangeGene protocol) => monsters.Receive(protocol);
}

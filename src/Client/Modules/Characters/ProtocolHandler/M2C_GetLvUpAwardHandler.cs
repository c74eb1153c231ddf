/*
 * Passes the award answer to the character, which keeps the index on success and signals either
 * way.
 */
using GameCore.ProtocolHandler;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetLvUpAward>))]
public class M2C_GetLvUpAwardHandler(Character character) : ProtocolHandler<M2C_GetLvUpAward>
{
    public override void Handle(M2C_GetLvUpAward protocol) => character.Receive(protocol);
}

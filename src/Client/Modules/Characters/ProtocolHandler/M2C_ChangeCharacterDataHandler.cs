/*
 * Hands the answer to a character change to Character.Receive, which tells success from refusal.
 */
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ChangeCharacterData>))]
public class M2C_ChangeCharacterDataHandler(Character character) : ProtocolHandler<M2C_ChangeCharacterData>
{
    public override void Handle(M2C_ChangeCharacterData protocol) => character.Receive(protocol);
}

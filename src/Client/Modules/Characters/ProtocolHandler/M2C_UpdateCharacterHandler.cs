/*
 * Applies character data sent by the server; a message without data is dropped, so nothing changes
 * and no signal is raised.
 */
using GameCore.CharactersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateCharacter>))]
public class M2C_UpdateCharacterHandler(Character character) : ProtocolHandler<M2C_UpdateCharacter>
{
    public override void Handle(M2C_UpdateCharacter protocol)
    {
        if (protocol.CharacterData != null)
            character.UpdateData(protocol.CharacterData);
    }
}

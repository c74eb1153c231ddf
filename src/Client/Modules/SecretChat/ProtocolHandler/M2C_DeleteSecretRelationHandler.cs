/*
 * Passes the answer to a deleted relation to SecretChatManager, along with the player's id, which
 * the message is not asked for.
 */
using Assets.Modules.Characters;
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_DeleteSecretRelation>))]
public class M2C_DeleteSecretRelationHandler(Character character, SecretChatManager chats) : ProtocolHandler<M2C_DeleteSecretRelation>
{
    public override void Handle(M2C_DeleteSecretRelation protocol) => chats.Receive(protocol, character.Id);
}

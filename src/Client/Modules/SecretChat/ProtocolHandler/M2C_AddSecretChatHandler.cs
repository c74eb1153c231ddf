/*
 * Passes the answer to a sent private message to SecretChatManager, which stores it unless
 * refused.
 */
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_AddSecretChat>))]
public class M2C_AddSecretChatHandler(SecretChatManager chats) : ProtocolHandler<M2C_AddSecretChat>
{
    public override void Handle(M2C_AddSecretChat protocol) => chats.Receive(protocol);
}

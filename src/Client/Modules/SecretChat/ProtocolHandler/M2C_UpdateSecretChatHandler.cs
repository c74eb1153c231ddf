/*
 * Passes changed private chats to SecretChatManager, which stores them and then raises the signal
 * for them.
 */
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateSecretChat>))]
public class M2C_UpdateSecretChatHandler(SecretChatManager chats) : ProtocolHandler<M2C_UpdateSecretChat>
{
    public override void Handle(M2C_UpdateSecretChat protocol) => chats.Receive(protocol);
}

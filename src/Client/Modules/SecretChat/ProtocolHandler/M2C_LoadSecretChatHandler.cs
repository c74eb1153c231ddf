/*
 * Passes the private chats loaded from the server to SecretChatManager, which fills its store.
 */
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadSecretChat>))]
public class M2C_LoadSecretChatHandler(SecretChatManager chats) : ProtocolHandler<M2C_LoadSecretChat>
{
    public override void Handle(M2C_LoadSecretChat protocol) => chats.Receive(protocol);
}

/*
 * Passes the answer to a black list entry to SecretChatManager, which stores it on success.
 */
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_AddSecretBlack>))]
public class M2C_AddSecretBlackHandler(SecretChatManager chats) : ProtocolHandler<M2C_AddSecretBlack>
{
    public override void Handle(M2C_AddSecretBlack protocol) => chats.Receive(protocol);
}

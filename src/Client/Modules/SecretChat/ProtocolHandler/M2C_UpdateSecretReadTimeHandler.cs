/*
 * Passes a changed read time to SecretChatManager, which stores the relations that carry it and
 * raises the signal.
 */
using GameCore.SecretChatGameCore;

namespace Assets.Modules.SecretChat.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateSecretReadTime>))]
public class M2C_UpdateSecretReadTimeHandler(SecretChatManager chats) : ProtocolHandler<M2C_UpdateSecretReadTime>
{
    public override void Handle(M2C_UpdateSecretReadTime protocol) => chats.Receive(protocol);
}

/*
 * Passes the answer to an account query to ChatManager, which signals it without keeping it.
 */
using GameCore.ChatsGameCore;

namespace Assets.Modules.Chats.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_GetAccountInfo>))]
public class M2C_GetAccountInfoHandler(ChatManager chats) : ProtocolHandler<M2C_GetAccountInfo>
{
    public override void Handle(M2C_GetAccountInfo protocol) => chats.Receive(protocol);
}

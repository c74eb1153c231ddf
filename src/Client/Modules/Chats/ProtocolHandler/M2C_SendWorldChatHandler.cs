/*
 * Passes the answer to a sent message to ChatManager, which signals it without storing anything.
 */
using GameCore.ChatsGameCore;

namespace Assets.Modules.Chats.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SendWorldChat>))]
public class M2C_SendWorldChatHandler(ChatManager chats) : ProtocolHandler<M2C_SendWorldChat>
{
    public override void Handle(M2C_SendWorldChat protocol) => chats.Receive(protocol);
}

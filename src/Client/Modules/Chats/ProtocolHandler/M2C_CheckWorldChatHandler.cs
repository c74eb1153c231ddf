/*
 * Passes the answer to a chat check to ChatManager, which stores its senders and messages.
 */
using GameCore.ChatsGameCore;

namespace Assets.Modules.Chats.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_CheckWorldChat>))]
public class M2C_CheckWorldChatHandler(ChatManager chats) : ProtocolHandler<M2C_CheckWorldChat>
{
    public override void Handle(M2C_CheckWorldChat protocol) => chats.Receive(protocol);
}

/*
 * Passes a chat message and its sender to ChatManager, which stores both before it signals.
 */
using GameCore.ChatsGameCore;

namespace Assets.Modules.Chats.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateWorldChat>))]
public class M2C_UpdateWorldChatHandler(ChatManager chats) : ProtocolHandler<M2C_UpdateWorldChat>
{
    public override void Handle(M2C_UpdateWorldChat protocol) => chats.Receive(protocol);
}

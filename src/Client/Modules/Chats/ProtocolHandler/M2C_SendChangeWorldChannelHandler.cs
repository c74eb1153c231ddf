/*
 * Notes the new channel and the time of joining, then lets ChatManager start over with it.
 */
using Assets.Modules.Characters;
using GameCore.ChatsGameCore;

namespace Assets.Modules.Chats.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SendChangeWorldChannel>))]
public class M2C_SendChangeWorldChannelHandler(Character character, ChatManager chats, ServerTimeManager serverTime)
    : ProtocolHandler<M2C_SendChangeWorldChannel>
{
    public override void Handle(M2C_SendChangeWorldChannel protocol)
    {
        character.UseWorldChannelId = protocol.WorldChannelId;
        // Set before Receive, because the request sent from there carries this time.
        chats.ChannealStartTime = serverTime.ServerTime;
        chats.Receive(protocol);
    }
}

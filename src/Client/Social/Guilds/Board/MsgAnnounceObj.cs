using ChatSpace;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace Vyr.Social;

/// <summary>One line of the guild's board: when it was written, as short as that can be said, and what it says.</summary>
public sealed class MsgAnnounceObj : GameComponent
{
    [Wired] private Text DateTime = null!;
    [Wired] private Text Announce = null!;

    public void SetData(GuildMsgMasterData message)
    {
        DateTime.Content = ChatTime.Write(message.CreateTime, Service<ServerTimeManager>().ServerTime);
        Announce.Content = message.Msg;
    }
}

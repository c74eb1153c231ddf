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
        var now = Service<ServerTimeManager>().ServerTime;
        var written = message.CreateTime;
        DateTime.Content = written.ToString(
            written.Year != now.Year ? "yyyy/MM/dd H:mm"
            : written.Date != now.Date ? "MM/dd H:mm"
            : "H:mm");
        Announce.Content = message.Msg;
    }
}

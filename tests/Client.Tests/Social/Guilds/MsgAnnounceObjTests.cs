/*
 * Opens an announcement line from its layout, with the server clock at noon on 1 January 2027, and
 * checks the texts it shows.
 */
using Client.Tests.Hub;
using GameCore.GuildsGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Social;

namespace Client.Tests.Social;

public sealed class MsgAnnounceObjTests : MainScreenTest
{
    [Theory]
    [InlineData("2027-01-01 09:05", "9:05")]
    [InlineData("2027-01-02 23:00", "01/02 23:00")]
    [InlineData("2026-12-31 23:59", "2026/12/31 23:59")]
    public void APostSaysItsTimeAsShortAsPossible(string written, string expected)
    {
        Get<ServerTimeManager>().ServerTime = new DateTime(2027, 1, 1, 12, 0, 0);
        var line = Layouts.Open<MsgAnnounceObj>("GUI/Guild/MsgAnnounceObj");
        // The same day leaves only the time, the same year adds month and day, and another year is
        // written out. The colour tag must not count as markup.
        line.SetData(new GuildMsgMasterData { CreateTime = DateTime.Parse(written), Msg = "<color=#FF0000>Hi</color>" });
        Assert.Equal(expected, line.Object.Find("DateTime")!.Get<Text>()!.Content);
        Assert.False(line.Object.Find("Announce")!.Get<Text>()!.HasMarkup);
    }
}

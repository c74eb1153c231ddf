/*
 * Checks how guild orders fare on a bad line. A relay between client and server decides the fate
 * of each message by its kind and by counters that the test shares with it. One order vanishes and
 * must get through later; another loses its answer, and the player has to be told.
 */
using GameCore;
using GameCore.CharactersGameCore;
using GameCore.GuildsGameCore;
using GuildSpace;
using Vyr.Runtime;
using Vyr.Ui;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace Client.Tests.Social;

public sealed class GuildLineTests : GuildTest
{
    [Fact]
    public void AnOrderOnASilentLineIsWaitedForAndALostAnswerIsTold()
    {
        var (orders, dismissals, isRestarted) = (0, 0, false);
        // Only the first acceptance vanishes. The dismissal loses its answer, and logins then fail
        // until isRestarted is set.
        using var relay = new Relay(message => message switch
        {
            C2M_GuildCmd { GuildCmdS: [{ cmdType: (byte)CmdType.AgreeJoinGuild }] } when ++orders == 1 => Fate.Vanishes,
            C2M_GuildCmd { GuildCmdS: [{ cmdType: (byte)CmdType.KickGuildMember }] } when ++dismissals > 0 => Fate.LosesItsAnswer,
            C2M_ClientLogin when dismissals > 0 && !Volatile.Read(ref isRestarted) => Fate.BreaksTheLine,
            _ => Fate.Arrives,
        });
        ComeIn();
        Found("Owls", isFree: false);
        Turn("WaitAcceptBtn");
        Player.Press(Row<JoinerObj>("Name", "Fenn"), "AgreeBtn");
        Player.Pass(2);
        // The player is kept waiting meanwhile, and Fenn leaves the list once a repeated order
        // arrives.
        Assert.True(LoadingCanvas.IsWaiting);
        Player.WaitFor(() => Column<JoinerObj>("Name") is ["Juno"]);

        Turn("BackBtn");
        Player.Press(Row<GuildMemberObj>("Name", "Fenn"));
        Player.Press<AlertGuildMemberFunc>("KickBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Get<Vyr.SignIn.Reconnector>().IsReconnecting);
        StopServer();
        RestartServer();
        // Set after the restart, so that the client can get back only to the new server.
        Volatile.Write(ref isRestarted, true);
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Player.AwaitGone<GuildWnd>();
    }

    protected override void Release()
    {
        base.Release();
        Forgive("HandleSocketError", "Connect fail");
    }
}

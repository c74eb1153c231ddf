/*
 * Fills the guild window with made-up guilds and brings it to one state for a preview. Go feeds
 * GuildAction messages into GuildManager, first the player's own guild, then, once GuildWnd is
 * open, the list of guilds, and after that calls Show. Subclasses vary two things: Rank, the
 * player's place in the guild or null for none, and Show, where they press tabs and buttons as a
 * player would. Press and PressTab step the loop afterwards, so that the next lookup finds what
 * the click brought up.
 */
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using Assets.Modules.HeroFrags;
using Assets.Modules.Heros;
using GameCore.GuildsGameCore;
using GameCore.HerosGameCore;
using GuildSpace;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui;
using Vyr.Ui.Tabs;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;

namespace Vyr.Tools.Preview;

/// <summary>The guild that the player leads; the samples below go on from there.</summary>
internal class GuildWndSample : VyrMainSample
{
    /// <summary>Nothing for a player without a guild.</summary>
    protected virtual MemberType? Rank => MemberType.Leader;

    /// <summary>
    /// Looked up at each use, so it is good only after Go has opened the window.
    /// </summary>
    protected static SceneObject Window => GuildWnd.Instance!.Object;

    protected override void Go(MainScreen screen)
    {
        // Nobody answers here, and the screen must not look for a server.
        screen.RemoveEventCallback();
        // Built even when Rank is null; then only its Recruit text is used, for the list below.
        var own = Guild("Lanterns", "New players are welcome. Bring your own mug.", Rank);
        // An empty array is how a player without a guild is told so. This comes before the window
        // opens, which therefore starts out knowing the guild.
        Receive(new() { m_ActType = ActType.GetSelfGuild, GuildDataS = Rank == null ? [] : [own] });
        WindowHost.Open<GuildWnd>();
        Rest();
        // The list reaches a window that is already open. Its Lanterns is a separate guild with a
        // new GID and no player in it, so it does not match own by id. The last entry gives the
        // layout a very wide name and no recruit text.
        Receive(new()
        {
            m_ActType = ActType.GetGuildList,
            GuildDataS = [Guild("Lanterns", own.Recruit), Guild("Tidewatch", "We keep the coast by night. Knock, and give us a few minutes."), Guild("WWWWWWWWWW", "")],
        });
        Show();
        // Needed for a Show that clicks a button itself instead of going through Press.
        Rest();
    }

    protected virtual void Show()
    {
    }

    /// <summary>
    /// Finds the child by name below the given part. The name must exist there and carry a Button,
    /// or the click fails.
    /// </summary>
    protected static void Press(SceneObject part, string button)
    {
        part.Find(button)!.Get<Button>()!.Click();
        Rest();
    }

    /// <summary>
    /// Clicks on the first TabBox found in the window. Callers cast a PageType to the index, so the
    /// values of that enum must follow the order of the tabs.
    /// </summary>
    protected static void PressTab(int index)
    {
        Window.GetAllBelow<TabBox>().First().ClickTab(index);
        Rest();
    }

    /// <summary>
    /// Plays the server's reply. It does not step the loop; a caller that needs the result on
    /// screen must rest afterwards.
    /// </summary>
    protected static void Receive(GuildAction action) => Get<GuildManager>().CalcGuildAction(action);

    protected static T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    /// <summary>
    /// Steps the loop twelve times, so that work spread over several frames can get done before the
    /// next lookup.
    /// </summary>
    private static void Rest()
    {
        for (var frame = 0; frame < 12; frame++)
            Loop.Step();
    }

    /// <summary>
    /// Builds four fixed people and, if rank is given, the player as the fifth. The order counts:
    /// the posts and requests below pick people by index, and people[^1] is the player, or Juno
    /// when there is none. Toben steps down when the player leads, so there is one leader either
    /// way.
    /// </summary>
    private static GuildData Guild(string name, string recruit, MemberType? rank = null)
    {
        GuildMemberData[] people =
        [
            Person("Toben", rank == MemberType.Leader ? MemberType.Member : MemberType.Leader, 20, 10003, 0),
            Person("Wren of the Pier", MemberType.ViceLeader, 104, 10004, 5),
            Person("Fenn", MemberType.Joiner, 14, 10008, 1),
            Person("Juno", MemberType.Joiner, 7, 10007, 60),
            .. rank == null ? [] : new[] { Person("Annabel", rank.Value, 12, 10001, 0) },
        ];
        // Has to happen before the guild is built, because Post and Request take over the
        // CharacterId of their author.
        if (rank != null)
            people[^1].CharacterId = Get<Character>().Id;
        // MemberCnt leaves out the joiners while GuildMembers keeps them: with a leading player it
        // counts Toben, Wren and Annabel, so 3 of the five people.
        return new()
        {
            GID = Guid.NewGuid(), Name = name, Recruit = recruit, Flag = name == "Lanterns" ? 2u : 0, IsPlayerMember = rank != null,
            pAnnounce = "Supper is at eight. Say hello, and ask if you need keepsakes.",
            Leader = people.First(person => person.IsLeader()), GuildMembers = people, MemberCnt = people.Count(person => !person.IsJoiner()), MaxMemberCnt = 30,
            GuildMsgMasters =
            [
                Post(people[1], GuildMsgMasterData.MsgType.MsgPic, "well_done", 2000), Post(people[0], GuildMsgMasterData.MsgType.Announce, "Supper is at eight.", 90),
                Post(people[1], GuildMsgMasterData.MsgType.Text, "Who ate the guild's cheese?", 30), Post(people[^1], GuildMsgMasterData.MsgType.Text, "Define ate.", 4),
            ],
            GuildRequests = [Request(people[0], 10002, 3), Request(people[1], 10011, 0), Request(people[^1], 10005, 2)],
        };
    }

    /// <summary>
    /// With hoursAway 0 the login was an hour ago and LogoutTime stays 0, so there has been no
    /// logout since. With 5 the login was six hours ago and the logout five.
    /// </summary>
    private static GuildMemberData Person(string name, MemberType rank, int level, uint hero, int hoursAway) => new()
    {
        CharacterId = Guid.NewGuid(), Name = name, memberType = rank, Level = level, mainHeroSettingId = hero, TotalPower = (ulong)level * 731, WarTicketCnt = 3,
        LoginTime = SamplePlayer.Now.AddHours(-hoursAway - 1).Ticks, LogoutTime = hoursAway == 0 ? 0 : SamplePlayer.Now.AddHours(-hoursAway).Ticks,
    };

    /// <summary>
    /// Takes the author's details as they are now, so later changes to the member do not reach the
    /// post.
    /// </summary>
    private static GuildMsgMasterData Post(GuildMemberData author, GuildMsgMasterData.MsgType type, string text, int minutesAgo) => new()
    {
        MID = Guid.NewGuid(), CharacterId = author.CharacterId, Name = author.Name, Level = author.Level, memberType = author.m_MemberType,
        mainHeroSettingId = author.mainHeroSettingId, m_MsgType = (byte)type, Msg = text, CreateTime = SamplePlayer.Now.AddMinutes(-minutesAgo),
    };

    /// <summary>
    /// Every request is for 8 pieces, of which got have come in: Toben's stands at 3 of 8, Wren's
    /// at none.
    /// </summary>
    private static GuildRequestData Request(GuildMemberData asker, uint hero, int got) => new()
    {
        CharacterId = asker.CharacterId, Name = asker.Name, Level = asker.Level, MemberType = asker.m_MemberType, MainHero = asker.mainHeroSettingId,
        RequestCharaFrag = hero, GetNum = got, RequestNum = 8,
    };
}

internal class GuildListSample : GuildWndSample
{
    /// <summary>
    /// Null makes Go send no own guild, so the window shows what somebody without a guild sees.
    /// </summary>
    protected override MemberType? Rank => null;
}

internal sealed class GuildCreateSample : GuildListSample
{
    /// <summary>
    /// The page type is that of NotHaveGuildPage, which fits only because Rank is null here.
    /// </summary>
    protected override void Show() => PressTab((int)NotHaveGuildPage.PageType.CreateGuild);
}

internal sealed class GuildApplyWndSample : GuildListSample
{
    /// <summary>
    /// The rows exist by now, since Go receives the guild list before it calls Show.
    /// </summary>
    protected override void Show() => Press(Window.GetAllBelow<GuildListObj>().First().Object, "ApplyBtn");
}

internal sealed class GuildWaitingSample : GuildWndSample
{
    /// <summary>
    /// The guild still counts as the player's, but as a joiner Annabel is not in MemberCnt, which
    /// stays at 2.
    /// </summary>
    protected override MemberType? Rank => MemberType.Joiner;
}

internal sealed class GuildDeputySample : GuildWndSample
{
    protected override MemberType? Rank => MemberType.ViceLeader;

    protected override void Show() => Press(Window, "WaitAcceptBtn");
}

internal sealed class GuildSettingsSample : GuildWndSample
{
    protected override void Show() => Press(Window, "SetBtn");
}

internal sealed class AlertGuildMemberFuncSample : GuildWndSample
{
    /// <summary>
    /// The button sits on the member's cell itself and not on a named child, so Press cannot be
    /// used.
    /// </summary>
    protected override void Show() => Window.GetAllBelow<GuildMemberObj>().First().Object.Get<Button>()!.Click();
}

internal sealed class GuildBoardSample : GuildWndSample
{
    protected override void Show() => PressTab((int)GuildInfoPage.PageType.Message);
}

internal sealed class GuildStickersSample : GuildWndSample
{
    protected override void Show()
    {
        // The tab comes first, as the sticker button belongs to the message page.
        PressTab((int)GuildInfoPage.PageType.Message);
        Press(Window, "MsgPicBtn");
    }
}

internal class GuildRequestsSample : GuildWndSample
{
    protected override void Show()
    {
        // Hero pieces and the heroes 10001 to 10007 are loaded before the tab is pressed, so the
        // page finds them when it opens. Hero 10002 is also the one that Toben's request asks for.
        var self = Get<Character>().Id;
        Get<HeroFragManager>().LoadData([new(self, 10002, 14, SamplePlayer.Now, SamplePlayer.Now)]);
        Get<HeroManager>().LoadData([.. Enumerable.Range(10001, 7).Select(id => HeroGrowth.Create(self, (uint)id, SamplePlayer.Now))]);
        PressTab((int)GuildInfoPage.PageType.Request);
    }
}

internal sealed class GuildRequesSelecttHeroWndSample : GuildRequestsSample
{
    protected override void Show()
    {
        base.Show();
        Press(Window, "GetRequestBtn");
        // The choice of heroes is a popup, so it is searched for below WindowHost.Popups and not
        // in the guild window.
        WindowHost.Popups.GetAllBelow<GuildRequestHeroObj>().First().Object.Get<Button>()!.Click();
    }
}

internal sealed class HelpRequestListWndSample : GuildRequestsSample
{
    protected override void Show()
    {
        base.Show();
        HelpRequestListWnd.Open();
        var giver = ChatWndSample.Other;
        // The reply comes once the window is open. Both fields take the id from the same giver, so
        // the character and the entry in the list agree.
        Receive(new() { m_ActType = ActType.GetHelpRequestCharacters_Success, GuildRequestS = [new() { CharacterDatas = [giver], ReceiveFromList = $"{giver.Id}#2" }] });
    }
}

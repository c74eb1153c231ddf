/*
 * Plays a guild member's life through the client's windows: presses, typing and drags go to the
 * screen, and the checks compare what it shows with what the client's managers hold. A test gets
 * into a guild by founding, invitation or application, using the helpers inherited from GuildTest,
 * and then goes on in one long session. Its steps therefore lean on the state left by earlier
 * ones, such as coins, posts, members and open windows, and cannot be reordered freely. Where a
 * second person is needed, a client without a screen sends commands straight to the server.
 */
using System.Numerics;
using Assets.Modules.Coins;
using Assets.Modules.HeroFrags;
using Assets.Modules.SecretChat;
using ChatSpace;
using Client.Tests.Practice;
using GameCore.CharactersGameCore;
using GameCore.ChatsGameCore;
using GameCore.GuildsGameCore;
using GameCore.SecretChatGameCore;
using GuildSpace;
using HeroSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Ui;
using Vyr.Units;
using static GuildSpace.GuildInfoPage;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace Client.Tests.Social;

public sealed class GuildFlowTests : GuildTest
{
    private static CoinManager Coins => Get<CoinManager>();

    /// <summary>
    /// Follows a founder from the fee to the first gift. Several buttons are pressed twice in a
    /// row, and the counts checked afterwards show that the second press did nothing more.
    /// </summary>
    [Fact]
    public void APlayerFoundsAGuildAcceptsPostsAndGivesAFragment()
    {
        // Read before founding, because the next check measures the fee of 5000 as a difference.
        var money = Coins.Money;
        // With approval required, Fenn and Juno end up in the waiting list and not among the
        // members.
        Found("Owls", isFree: false);
        Assert.Equal(money - 5000, Coins.Money);
        // The power in the founder's row has to equal the summed power of the owned heroes, worked
        // out here from the same settings.
        Assert.Equal($"{OwnedHeroes.GetAll().Sum(hero => hero.HeroPower(Settings))}", Player.Read<GuildMemberObj>("Power"));

        Assert.True(Player.Sees<GuildInfoPage>("WaitAcceptAlert"));
        Turn("WaitAcceptBtn");
        // The second press must not fall through to the next applicant: Fenn goes in and Juno is
        // still waiting.
        Player.PressTwice(Spot.In(Row<JoinerObj>("Name", "Fenn"), "AgreeBtn"));
        Player.WaitFor(() => Column<JoinerObj>("Name") is ["Juno"]);
        // Rejecting the rest empties the list, which brings up the hint and has to take the alert
        // off the guild page as well.
        Player.Press<JoinerPage>("AllRejectBtn");
        Player.WaitFor(() => Player.Sees<JoinerPage>("NobodyHint"));
        Assert.False(Player.Sees<GuildInfoPage>("WaitAcceptAlert"));
        Turn("BackBtn");
        // Sorted before comparing, so the order of the rows does not matter here.
        Assert.Equal(["Annabel", "Fenn"], Column<GuildMemberObj>("Name").Order());
        Assert.Equal("just now", Player.Read(Row<GuildMemberObj>("Name", "Fenn"), "LastSeen"));

        // The page has a way out of its own, also after another window has lain over it.
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        Player.Pass(1);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<AccountDetailWnd>();
        Assert.False(Player.Sees<TopStatusBar>("ReturnBtn"));

        // The newcomer has said hello. A refused post stays in the field, and is asked about like any other.
        Assert.Equal("1", Player.Read<GuildInfoPage>("MessageTab/Count"));
        Turn(PageType.Message);
        // Opening the board marks its posts as read, and the count on the tab goes once that has
        // taken effect, hence the wait.
        Player.WaitFor(() => !Player.Sees<GuildInfoPage>("MessageTab/CountArea"));
        Player.Type<MessagePage>("InputMsg", "damn");
        Player.Press<MessagePage>("SendBtn");
        Assert.Equal("That cannot be posted.", Player.Read<SimpleTipObj>("Val"));
        Turn("CloseBtn");
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal("damn", Player.Read<MessagePage>("InputMsg"));
        Player.Type<MessagePage>("InputMsg", "Welcome!");
        Player.PressTwice<MessagePage>("SendBtn");
        // The player's own posts are found in rows whose object name begins with MsgObjR.
        Assert.StartsWith("MsgObjR", Row<MsgObj>("Content", "Welcome!").Object.Name);
        Assert.Equal("", Player.Read<MessagePage>("InputMsg"));
        // A post that is half written outlasts another page, and is asked about before it goes with the window.
        Player.Type<MessagePage>("InputMsg", "Who has");
        Turn("WaitAcceptBtn");
        Turn("BackBtn");
        Turn("CloseBtn");
        Assert.Equal("Leave, and lose what you haven't saved?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal("Who has", Player.Read<MessagePage>("InputMsg"));
        // Emptied on purpose: with text left in the field, closing the window further down would
        // bring up the question again and the window would stay.
        Player.Type<MessagePage>("InputMsg", "");

        Turn(PageType.Request);
        // Single also checks that there is exactly one request. The hero is noted first, so that
        // his fragments can be counted before and after the gift.
        var wanted = Own!.GuildRequests.Single().RequestCharaFrag;
        var fragments = Fragments(wanted);
        Player.Press(Row<GuildRequestObj>("Name", "Fenn"), "SendRequestBtn");
        // Two presses on OK must give one fragment: 10 coins, one fragment less and a progress of
        // 1.
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Assert.Equal("The guild thanks you with 10 × Guild Coin.", Player.ReadMessage());
        Assert.Equal(10, Coins.GuildCoin);
        Assert.Equal(fragments - 1, Fragments(wanted));
        Assert.StartsWith("1/", Player.Read<GuildRequestObj>("ProgressValue"));
        // The newcomer's greeting and "Welcome!" make two. A third post would mean that the
        // refused text was stored, or that the double press on SendBtn posted twice.
        Assert.Equal(2, Own.GuildMsgMasters.Length);

        Turn("ShopBtn");
        Assert.Equal("Guild Store", Player.Read<ActivityShopWnd>("ShopTitle"));
        // The store lies over the guild window, so it is closed first.
        Player.Press<ActivityShopWnd>("CloseBtn");
        Player.Press<GuildInfoPage>("CloseBtn");
        Player.AwaitGone<GuildWnd>();
    }

    /// <summary>
    /// Bob acts by bare commands, so whatever changes on the player's screen in answer to them must
    /// have come through the server.
    /// </summary>
    [Fact]
    public void WhatASecondPlayerDoesShowsOnTheScreen()
    {
        // A colour tag typed by a player, which the board has to show as plain letters.
        const string Words = "<color=#FF0000>Hi</color>";
        Found("Owls", isFree: false);
        using var bob = new PlainClient(Server.Address, "bob");
        var guild = Own!.GID;
        bob.Command(new(CmdType.WantJoinGuild, guild));
        // An applicant can already be found in the guild's data before anyone has accepted him, so
        // this waits for the request and not for membership.
        Player.WaitFor(() => Own!.FindMember(bob.Id) != null);
        Turn("WaitAcceptBtn");
        // Fenn, Juno and Bob make three.
        Player.WaitFor(() => Player.Read<JoinerPage>("JoinerCnt") == "3");
        Player.Press<JoinerPage>("AllAgreeBtn");
        // Bob learns that he was accepted from a character update that carries the guild's id.
        // After a dismissal the same message carries none.
        Assert.Equal(guild, bob.Wait<M2C_UpdateCharacter>().CharacterData!.GID);
        Turn("BackBtn");
        Turn(PageType.Message);

        bob.Command(new(CmdType.CreateMsgMaster, guild) { StringVal2 = Words });
        // The row is found by the full text, tags included, and its text component must not treat
        // them as markup.
        Assert.False(Spot.In(Row<MsgObj>("Content", Words), "Content").Target!.Get<Text>()!.HasMarkup);

        Turn(PageType.Member);
        Player.Press(Bob());
        Player.Press<AlertGuildMemberFunc>("KickBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Null(bob.Wait<M2C_UpdateCharacter>().CharacterData!.GID);
        // Four members less Bob. The wait matters, since the next command asks to join the same
        // guild again.
        Player.WaitFor(() => Player.Read<GuildMemberPage>("MemberCnt") == "3/30");
        bob.Command(new(CmdType.WantJoinGuild, guild));
        Player.WaitFor(() => Player.Sees<GuildInfoPage>("WaitAcceptAlert"));
        Turn("WaitAcceptBtn");
        // Bob is the one applicant left, so any row will do.
        Player.Press<JoinerObj>("AgreeBtn");
        Turn("BackBtn");
        Player.WaitFor(() => Player.Read<GuildMemberPage>("MemberCnt") == "4/30");

        // Promoted and given the guild, the second player dismisses the first.
        Player.Press(Bob());
        Player.Press<AlertGuildMemberFunc>("PositionBtn");
        // PositionBtn does different things by rank: it makes a member deputy at once, but for a
        // deputy it asks whether to hand over the guild. The second press must therefore wait for
        // the new rank.
        Player.WaitFor(() => Own!.FindMember(bob.Id)!.memberType == MemberType.ViceLeader);
        Player.Press(Row<GuildMemberObj>("Position", "Deputy"));
        Player.Press<AlertGuildMemberFunc>("PositionBtn");
        Assert.StartsWith("Make ", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("The guild has a new leader.", Player.ReadMessage());
        Assert.True(Player.Sees<GuildInfoPage>("SetLock"));
        // Now Bob leads and may lower the player to a plain member, which has to take SetBtn off
        // the page.
        bob.Command(new(CmdType.SetMemberType, guild) { TarGuids1 = [Character.Id], TarType = (byte)MemberType.Member });
        Player.WaitFor(() => !Player.Sees<GuildInfoPage>("SetBtn"));
        // The bar stays with the window in front.
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        // The dismissal arrives while the profile covers the guild window. The title has to stay
        // "Profile", and the list of guilds must be waiting underneath once the profile is closed.
        bob.Command(new(CmdType.KickGuildMember, guild) { TarGuids1 = [Character.Id] });
        Assert.Equal("You have been dismissed from the guild.", Player.ReadMessage());
        Assert.Equal("Profile", Player.Read<TopStatusBar>("WindowTitle"));
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<AccountDetailWnd>();
        // Row waits for a match and fails without one, so the call is a check in itself.
        Row<GuildListObj>("GuildName", "Tidewatch");
        Assert.Null(Own);

        // Scrolls until Bob's row turns up, as it may lie outside the visible part of the list.
        // His name comes from the guild's data, so this works only while he is in it.
        GuildMemberObj Bob() => Player.ScrollTo<GuildMemberObj>(
            Spot.In<GuildMemberPage>("Scroller"), row => Spot.In(row, "Name").Target!.Get<Text>()!.Content == Own!.FindMember(bob.Id)!.Name);
    }

    /// <summary>
    /// Joins by an invitation in the chat, without an application, then uses the board and the
    /// requests of a guild that already has a past.
    /// </summary>
    [Fact]
    public void AnInvitationLeadsToABoardWithOlderPostsAndToMatesWhoGive()
    {
        Player.Press<TopStatusBar>("ChatBtn");
        Player.PressTab(Spot.In<ChatWnd>("TabBox"), 1);
        Player.Press(Player.Await<ChatSecretObj>());
        Player.Press<ChatBubble>("GuildApplyBtn");
        Assert.Equal("Lanterns", Player.Read<GuildApplyWnd>("GuildName"));
        Player.Press<GuildApplyWnd>("ApplyBtn");
        Assert.Equal("Welcome to the guild!", Player.Read<SimpleTipObj>("Val"));
        Player.Press<ChatBubble>("GuildApplyBtn");
        // Waits for the wording and not for just any tip, because the welcome may still be on the
        // screen.
        Player.Await<SimpleTipObj>(tip => Player.Read(tip, "Val") == "You already have a guild.");
        Player.Press<ChatWnd>("CloseBtn");
        OpenGuild();

        Turn(PageType.Message);
        var board = Spot.In<MessagePage>("Scroller").Target!.Get<ListView>()!;
        // The board begins with 20 posts. The wait also covers the reading time in the member's
        // record, which shows that opening the board has been registered.
        Player.WaitFor(() => board.Count == 20 && Own!.FindMember(Character.Id)!.ReadMagTime > 0);
        board.Reload();
        Player.Drag(board, new Vector2(0, -120));
        // The drag fetches the 5 older posts that are left, making 25.
        Player.WaitFor(() => board.Count == 25);
        // With five posts put in front, the row that had index 0 now has index 5. A first visible
        // row between 3 and 5 means that the view kept its place and did not jump to the oldest
        // post.
        Assert.InRange(board.Cells[0].Index, 3, 5);
        Player.Press<MessagePage>("ToBottomBtn");

        // A swipe turns the page of stickers and posts none of them.
        Player.Press<MessagePage>("MsgPicBtn");
        Player.Drag(Sticker("hello"), new Vector2(380, 0));
        Player.Pass(1);
        Player.Press(Sticker("well_done"));
        // One more than 25: had the swipe that began on "hello" counted as a press, there would be
        // 27.
        Player.WaitFor(() => board.Count == 26);
        Assert.Equal("well_done", Own!.GuildMsgMasters.Single(post => post.CharacterId == Character.Id).Msg);
        Player.Await<MsgObj>(row => row.Object.Name.StartsWith("MsgObjR") && Player.Sees(Spot.In(row, "ChatPic")));

        Turn(PageType.Request);
        Player.Press<GuildRequestPage>("GetRequestBtn");
        // Nothing can be sent until a hero has been picked.
        Assert.False(Player.CanPress<GuildRequesSelecttHeroWnd>("OKBtn"));
        var hero = OwnedHeroes.GetAll()[0];
        var fragments = Fragments(hero.uHeroID);
        Player.Press(Row<GuildRequestHeroObj>("Title", hero.xmlHero!.Name));
        Player.Press<GuildRequesSelecttHeroWnd>("OKBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        // Waits for a guild mate to give, and the fragment must then be in the player's own stock
        // too.
        Row<GuildRequestObj>("CharaFragValue", "Received: 1");
        Assert.Equal(fragments + 1, Fragments(hero.uHeroID));

        // The request outlasts a look at another page.
        Turn(PageType.Member);
        Turn(PageType.Request);
        Assert.Equal("Asked", Player.Read<GuildRequestPage>("GetRequestBtn"));
        // The player's own request names its givers, here Toben with one fragment.
        Player.Press(Row<GuildRequestObj>("Name", "Annabel"), "DetailBtn");
        Assert.Equal(("Toben", "Gave 1"), (Player.Read<HelpRequestObj>("Name"), Player.Read<HelpRequestObj>("HelpCnt")));

        // Finds a sticker by its picture. It must also be pressable, so that a cell swiped out of
        // view is not taken.
        static ChatSpace.ChatPicObj Sticker(string name) => Player.Await<ChatSpace.ChatPicObj>(cell => cell.Object.GetAllBelow<Image>().Any(pic => pic.Sprite?.Name == name) && Player.CanPress(cell));
    }

    /// <summary>
    /// Covers two reasons why an invitation is turned down: its sender has no guild, or the player
    /// already has a request pending.
    /// </summary>
    [Fact]
    public void AnInvitationSaysWhyItLeadsNowhere()
    {
        // This guest is in no guild any longer.
        var (talk, guest) = (Guid.NewGuid(), Guid.NewGuid());
        // Hands the conversation straight to the chat manager. The ids are newly made, so the
        // server knows no guild for this guest.
        Get<SecretChatManager>().Receive(new M2C_UpdateSecretChat
        {
            SecretRelations = [new() { Id = talk, InviteCharacterId = guest, BeInviteCharacterId = Character.Id, BeInviteRelationType = SecretRelationType.Secret }],
            SecretChats = [new() { SecretRelationId = talk, Sender = guest, ContentType = CHAT_CONTENT_TYPE.GUILD_RECRUIT }],
            ChatCharacters = [new() { Id = guest, Name = "Ben" }],
        });
        ChatWnd.Open(guest, "Ben");
        Accept("This guild is gone.");
        Player.Press<ChatWnd>("CloseBtn");

        // Who has asked to join a guild is no member yet.
        OpenGuild();
        ApplyTo("Tidewatch");
        Player.Press<GuildInfoPage>("CloseBtn");
        Player.AwaitGone<GuildWnd>();
        ChatWnd.Open(guest, "Ben");
        Accept("Your last request still stands.");
        Player.Press<ChatBubble>("Head");
        Assert.True(Player.Sees<ChatWnd>("InfoBtn"));
        // An applicant can look at the guest's details but has no guild to invite him to, so the
        // button for it must be missing.
        Assert.False(Player.Sees<ChatWnd>("GuildRecruitBtn"));

        static void Accept(string answer)
        {
            Player.Press<ChatBubble>("GuildApplyBtn");
            Player.Await<SimpleTipObj>(tip => Player.Read(tip, "Val") == answer, answer);
        }
    }

    /// <summary>
    /// Applies twice to the same guild, withdrawing the first time and being taken in the second.
    /// </summary>
    [Fact]
    public void AnApplicantWithdrawsOrIsTakenInAndLeaves()
    {
        OpenGuild();
        // One question at a time.
        Player.Await<GuildListObj>();
        Player.Type<GuildListPage>("InputSearch", "nobody");
        Player.Press<GuildListPage>("SearchBtn");
        Assert.Equal("No guild of that name.", Player.ReadMessage());
        ApplyTo("Tidewatch");
        Assert.Equal("Ilsa", Player.Read<GuildInfoPage>("LeaderName"));
        Turn(PageType.Message);
        // The board is closed to an applicant: pressing its tab must not open the page.
        Assert.False(Player.Sees<MessagePage>());
        Player.Press<GuildInfoPage>("WithdrawBtn");
        Player.Press<AlertGuildMemberFunc>("ExitBtn");
        // ExitBtn serves applicants and members alike, and the question tells which case applies.
        // Further down the same button asks about leaving the guild.
        Confirm("Withdraw your request?");

        ApplyTo("Tidewatch");
        Player.Press<GuildInfoPage>("CloseBtn");
        Player.AwaitGone<GuildWnd>();
        // Moves the server a minute ahead while the window is closed. By the time it opens again
        // the request has been accepted, and Annabel has a row among the members.
        ServerAhead = TimeSpan.FromMinutes(1);
        OpenGuild();
        Player.Press(Row<GuildMemberObj>("Name", "Annabel"));
        Player.Press<AlertGuildMemberFunc>("ExitBtn");
        Confirm("Leave the guild?");
        Player.PressTab(Spot.In<NotHaveGuildPage>("TabBox"), (int)NotHaveGuildPage.PageType.CreateGuild);
        // A name typed but not used counts as unsaved, so leaving has to ask first.
        Player.Type<CreateGuildPage>("InputName", "Owls");
        Player.Press<TopStatusBar>("ReturnBtn");
        Confirm("Leave, and lose what you haven't saved?");
        Player.AwaitGone<GuildWnd>();
    }

    /// <summary>
    /// The guild is free to join here, so Fenn and Juno become members without being accepted.
    /// </summary>
    [Fact]
    public void ALeaderRenamesSavesAndDismisses()
    {
        Found("Owls", isFree: true);
        var points = Coins.FreePoint;
        Turn("SetBtn");
        Rename("Lanterns");
        Assert.Equal("Another guild has this name.", Player.ReadMessage());
        // A refused name costs nothing, although the price was confirmed.
        Assert.Equal(points, Coins.FreePoint);
        Rename("Larks");
        Assert.Equal("The guild has a new name!", Player.ReadMessage());
        Assert.Equal(("Larks", points - 300), (Player.Read<GuildInfoPage>("GuildName"), Coins.FreePoint));

        // Saving one thing keeps what is written beside it.
        Player.Type<GuildSetPage>("InputRecruit", "Come in");
        Player.Type<GuildSetPage>("InputAnnounce", "Supper at eight");
        Player.Press<GuildSetPage>("AnnounceBtn");
        Assert.Equal("The notice is up.", Player.ReadMessage());
        Assert.Equal("Come in", Player.Read<GuildSetPage>("InputRecruit"));
        Player.Type<GuildSetPage>("InputName", "Wrens");
        // Switched but not saved. Once the changes are thrown away, the guild must still be free
        // to join.
        Player.Press<GuildSetPage>("NeedAgreeToggle");
        // Swiping to the neighbouring main page is another way out and has to ask the same
        // question.
        Player.Drag(Spot.In<TopStatusBar>("ToRightPageBtn"), new Vector2(-300, 0));
        Assert.Equal("Leave, and lose what you haven't saved?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("CancelClickBtn");
        Turn("BackBtn");
        Confirm("Leave, and lose what you haven't saved?");
        // The notice was saved by its own button, so it survives the discarding of the rest.
        Assert.Equal("Supper at eight", Player.Read<GuildMemberPage>("Announce"));
        Assert.True(Own!.IsFreeJoin());

        Player.Press(Row<GuildMemberObj>("Name", "Juno"));
        Player.Press<AlertGuildMemberFunc>("KickBtn");
        Confirm("Dismiss Juno from the guild?");
        Player.WaitFor(() => Player.Read<GuildMemberPage>("MemberCnt") == "2/30");

        static void Rename(string name)
        {
            Player.Type<GuildSetPage>("InputName", name);
            Player.Press<GuildSetPage>("NameBtn");
            Confirm("Change the name for 300 star glass?");
        }
    }

    /// <summary>
    /// A hero without an entry counts as 0, so counts before and after can be compared even when
    /// his first fragment has just arrived.
    /// </summary>
    private static uint Fragments(uint heroId) => Get<HeroFragManager>().TryGet(heroId, out var frag) ? frag.Count : 0;
}

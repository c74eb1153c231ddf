/*
 * Checks guild, world chat, private chat and arena messages against the managers that keep or pass
 * on their content. Messages enter through client.Receive, with a helper that wraps guild actions,
 * and the tests then read the managers, their events or the requests recorded by the network. The
 * ids are shared constants and the client is new for each test. Several cases depend on the order
 * of messages, since a later one replaces, extends or removes what an earlier one stored.
 */
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;
using Assets.Modules.Chats;
using Assets.Modules.Guilds;
using Assets.Modules.Pvp;
using Assets.Modules.SecretChat;
using GameCore.ChatsGameCore;
using GameCore.GuildsGameCore;
using GameCore.PvpGameCore;
using GameCore.SecretChatGameCore;
using GameCore.ShopGameCore;
using Vyr.Engine;

namespace Client.Tests.Modules;

/// <summary>Guilds, chats and the monster arena, from a message to the stores that windows read.</summary>
public sealed class SocialModuleTests : IDisposable
{
    /// <summary>
    /// The three ids stand for characters, but the guild tests also use Ann and Ben as guild ids.
    /// Check which field an id is assigned to before reading a case.
    /// </summary>
    private static readonly Guid Me = Guid.NewGuid();
    private static readonly Guid Ann = Guid.NewGuid();
    private static readonly Guid Ben = Guid.NewGuid();

    /// <summary>
    /// Starts from the minimal settings and raises the value of entry 1005 from 1 to 2. Replace
    /// changes nothing when its text is not found, so this spelling must match the minimal data
    /// exactly.
    /// </summary>
    private readonly ClientModules client = new(
        ("sysval.xml", TestGameData.Least["sysval.xml"].Replace("id='1005' sp_val='1'", "id='1005' sp_val='2'")));

    public void Dispose() => client.Dispose();

    [Fact]
    public void TheLoginWaitsForTheOwnGuilds()
    {
        var guilds = client.Get<GuildManager>();
        // A list of guilds is not the player's own data, so it neither completes the login nor
        // enters the store. The answer about the own guild completes it even when it contains
        // none, or players without a guild would wait forever.
        Receive(new GuildAction { m_ActType = ActType.GetGuildList, GuildDataS = [new GuildData { GID = Ann }] });
        Assert.False(guilds.LoginDataReady);
        Receive(new GuildAction { m_ActType = ActType.GetSelfGuild });
        Assert.True(guilds.LoginDataReady);
        Assert.Empty(guilds.GetAll());
    }

    [Fact]
    public void GuildActionsAreAppliedBeforeTheyAreReported()
    {
        var guilds = client.Get<GuildManager>();
        var seen = new List<int>();
        // Records the member count at the moment of each event. The guild starts with 2, the
        // joiner makes it 3 before the event is raised, and a joiner for an unknown guild leaves
        // it at 3.
        guilds.RecvGuildAction.Add(_ => seen.Add(guilds.GetSelfGuild()?.GuildMembers.Length ?? 0));
        Receive(
            new GuildAction
            {
                m_ActType = ActType.GetSelfGuild,
                GuildDataS = [new GuildData { GID = Ann, IsPlayerMember = true, GuildMembers = [Member(Me, MemberType.Leader), Member(Ben, MemberType.Officer)] }],
            },
            new GuildAction { m_ActType = ActType.WantJoinGuild_Success, GID = Ann, GuildMemberS = [Member(Ann, MemberType.Joiner)] },
            new GuildAction { m_ActType = ActType.WantJoinGuild_Success, GID = Ben, GuildMemberS = [Member(Ann, MemberType.Joiner)] });
        Assert.Equal([2, 3, 3], seen);
        // With a joiner waiting, the leader is alerted and the officer is not. The joiner is
        // listed among the members but does not yet count as one, so her lookup gives null.
        Assert.True(guilds.NeedShowScrectAreaWndAlert(Me));
        Assert.False(guilds.NeedShowScrectAreaWndAlert(Ben));
        Assert.Null(guilds.GetSelfMember(Ann, out _));

        // Being kicked removes the guild named in DelGuildS, and the guild data sent along with it
        // must not be stored.
        Receive(new GuildAction { m_ActType = ActType.KickGuildMember_BeKick, DelGuildS = [Ann], GID = Ann, GuildDataS = [new GuildData { GID = Ben }] });
        Assert.Empty(guilds.GetAll());
    }

    [Fact]
    public void NamesAndTicketsAreBoughtInTheShop()
    {
        // Called without actions, this must send nothing, as the two expected purchases below
        // show. Cast would throw if any other kind of message had been sent.
        client.Get<GuildManager>().SendGuildCmd();
        client.Get<GuildManager>().SendEditGuildName(Ann, "Owls");
        client.Get<PvpManager>().SendBuyPvpTicket();
        Assert.Equal([(51u, 1, "Owls"), (52u, 1, null)], client.Network.Sent.Cast<C2M_BuyShopProduct>().Select(buy => (buy.ShopXid, buy.BuyNum, buy.StringValue)));
    }

    [Fact]
    public void TheNewestWorldMessagesAreShownInOrder()
    {
        var chats = client.Get<ChatManager>();
        // Keys arrive out of order, and key 2 arrives twice, so the later text replaces the
        // earlier. Of keys 1, 2 and 3 the two highest are shown in ascending order, which gives
        // "new" and then the empty content of key 3.
        client.Receive(new M2C_CheckWorldChat
        {
            UpdateChats = [new() { Key = 3 }, new() { Key = 1 }],
            ChatCharacters = [new() { Id = Ann, Name = "Ann" }],
        });
        client.Receive(new M2C_UpdateWorldChat { UpdateChat = new() { Key = 2, Content = "old" } });
        client.Receive(new M2C_UpdateWorldChat { UpdateChat = new() { Key = 2, Content = "new" } });
        Assert.Equal(["new", ""], chats.GetShowWorldChats.Values.Select(chat => chat.Content));
        Assert.Equal("Ann", chats.GetSender(Ann)?.Name);

        // The request lists the keys already held, and key 1 is no longer among them.
        chats.SendCheckWorldChat();
        Assert.Equal([2L, 3L], Assert.IsType<C2M_CheckWorldChat>(Assert.Single(client.Network.Sent)).HaveChatKeys);
    }

    [Fact]
    public void EachSideOfARelationHasItsOwnView()
    {
        var chats = client.Get<SecretChatManager>();
        var (open, blocked) = (Guid.NewGuid(), Guid.NewGuid());
        client.Receive(new M2C_LoadSecretChat
        {
            ChatCharacters = [new() { Id = Ann }, new() { Id = Ben }],
            SecretRelations =
            [
                new() { Id = open, InviteCharacterId = Me, InviteRelationType = SecretRelationType.Secret, BeInviteCharacterId = Ann, BeInviteRelationType = SecretRelationType.Black },
                new() { Id = blocked, InviteCharacterId = Ben, InviteRelationType = SecretRelationType.Secret, BeInviteCharacterId = Me, BeInviteRelationType = SecretRelationType.Black },
            ],
            SecretChats = [new() { SecretRelationId = open, Content = "a" }, new() { SecretRelationId = open, Content = "b" }],
        });
        Assert.True(chats.LoginDataReady);
        Assert.Equal((open, blocked), (Assert.Single(chats.GetSecrets(Me)).Id, Assert.Single(chats.GetBlacks(Me)).Id));
        // Only the asking side's own block counts, so Ann's block on me does not make her blocked
        // in my view.
        Assert.Equal((false, true), (chats.CheckIsBlack(Me, Ann), chats.CheckIsBlack(Me, Ben)));
        // The lookup by partner gives null for Ann, although the relation is still listed among my
        // secrets.
        Assert.Null(chats.GetRelationDataByTargetCharacterId(Me, Ann));
        // Neither message sets a SecretChatKey, so they share the default key and the later one
        // replaces the earlier.
        Assert.Equal("b", Assert.Single(chats.GetSecretChats(open)).Content);

        var results = new List<byte>();
        chats.ReceiveAddSecretChat.Add(reply => results.Add(reply.result));
        // Both replies raise the event, so a screen can show the refusal, whose result is 3. Only
        // the accepted message is stored, which with "b" makes two.
        client.Receive(new M2C_AddSecretChat { result = (byte)M2C_AddSecretChat.Result.IsBlack, SecretChats = [new() { SecretRelationId = open, SecretChatKey = 1 }] });
        client.Receive(new M2C_AddSecretChat { SecretChats = [new() { SecretRelationId = open, SecretChatKey = 2 }] });
        Assert.Equal([3, 0], results);
        Assert.Equal(2, chats.GetSecretChats(open).Count);

        // Deleting the relation also drops its messages and the partner's character record.
        chats.DeleteRelation(open, Me);
        Assert.Empty(chats.GetSecretChats(open));
        Assert.Null(chats.GetChatCharacter(Ann));
    }

    [Fact]
    public void ArenaAnswersReachTheScreens()
    {
        var pvp = client.Get<PvpManager>();
        // This answer arrives before anyone has subscribed and must pass without an error.
        client.Receive(new M2C_GetMonsterPvpInfo());
        M2C_GetMonsterPvpInfo? seen = null;
        pvp.RecvGetMonsterPvpInfo.Add(reply => seen = reply);
        var answer = new M2C_GetMonsterPvpInfo { result = (byte)M2C_GetMonsterPvpInfo.Result.Success };
        client.Receive(answer);
        Assert.Same(answer, seen);
    }

    private static GuildMemberData Member(Guid id, MemberType type) => new() { CharacterId = id, memberType = type };

    /// <summary>
    /// Puts all actions into one message, so a single receive has to apply and report them one
    /// after another.
    /// </summary>
    private void Receive(params GuildAction[] actions) => client.Receive(new M2C_GuildAction { GuildActionS = actions });
}

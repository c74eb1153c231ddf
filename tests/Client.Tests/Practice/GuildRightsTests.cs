/*
 * Guild commands are sent to a practice server by players of different standing, and the answers
 * show who may do what. The constructor builds the guild step by step through the same commands:
 * it is founded, three players apply, two are accepted and one of them is promoted. The tests
 * start from there, with _people in a fixed order that the expected outcomes and the index
 * properties rely on. Some commands change the guild for those who come after, so the order in
 * which people act is part of a test.
 */
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.Tests.Sample;
using PracticeServer;
using ActType = GameCore.GuildsGameCore.GuildAction.ActType;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace Client.Tests.Practice;

/// <summary>A guild with one player in each role, and one who has nothing to do with it.</summary>
public sealed class GuildRightsTests : IDisposable
{
    private readonly PracticeFiles _files = new(
        ("hero.xml", "<hero id='1' name='Ann' sort_num='1'/>"), ("sysval.xml", TestGameData.Least["sysval.xml"] + "<sysval id='501' sp_val='10'/>"));

    private readonly PracticeServerHost _server;
    private readonly PlainClient[] _people;
    private readonly Guid _guild;

    public GuildRightsTests()
    {
        _server = _files.StartServer();
        // The order is fixed: Leader, Member and Applicant are found by index, and the outcomes in
        // EachRoleMayDoItsOwn are listed in the same order.
        _people = [.. new[] { "leader", "deputy", "member", "applicant", "stranger" }.Select(name => new PlainClient(_server.Address, name))];
        _guild = Leader.Command(new(CmdType.CreateGuild) { StringVal = "Owls" }).GID;
        // The range ends before 4, so deputy, member and applicant apply and the stranger doesn't.
        foreach (var applicant in _people[1..4])
            applicant.Command(new(CmdType.WantJoinGuild, _guild));
        // Only the deputy and the member are accepted; the third application stays open. The
        // promotion has to come after this, as it is given to a member.
        Leader.Command(new(CmdType.AgreeJoinGuild, _guild) { TarGuids1 = [_people[1].Id, Member.Id] });
        Leader.Command(new(CmdType.SetMemberType, _guild) { TarGuids1 = [_people[1].Id], TarType = (byte)MemberType.ViceLeader });
    }

    private PlainClient Leader => _people[0];

    private PlainClient Member => _people[2];

    private PlainClient Applicant => _people[3];

    /// <summary>The outcomes for leader, deputy, member, applicant and stranger. The last of them tries first; the target is the applicant or the member.</summary>
    [Theory]
    [InlineData(CmdType.AgreeJoinGuild, "PlayerNotMember Success HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.RejectJoinGuild, "Success Success HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.CancelJoinGuild, "NotJoiner NotJoiner NotJoiner Success NotJoiner")]
    [InlineData(CmdType.WantJoinGuild, "AlreadyIsMember AlreadyIsMember AlreadyIsMember AlreadyIsMember Success")]
    [InlineData(CmdType.CreateGuild, "HaveGuild HaveGuild HaveGuild HaveGuild Success")]
    [InlineData(CmdType.KickGuildMember, "Success HaveNoAuthor HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.TransLeader, "TargetNotViceLeader PlayerNotLeader PlayerNotLeader PlayerNotLeader PlayerNotLeader")]
    [InlineData(CmdType.SetMemberType, "TypeError PlayerNotLeader PlayerNotLeader PlayerNotLeader PlayerNotLeader")]
    [InlineData(CmdType.SetGuildAuthor, "NonModify PlayerNotLeader PlayerNotLeader PlayerNotLeader PlayerNotLeader")]
    [InlineData(CmdType.SetGuildFlag, "Success HaveNoAuthor HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.EditAnnounce, "Success HaveNoAuthor HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.EditRecruit, "Success HaveNoAuthor HaveNoAuthor PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.ExitGuild, "Success Success Success PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.CreateMsgMaster, "Success Success Success PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.GetMsgMaster, "NotHaveMsg NotHaveMsg NotHaveMsg GuildNotExist GuildNotExist")]
    [InlineData(CmdType.ReadMsg, "Success Success Success PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.SendRequest, "NotFindHeroSetting NotFindHeroSetting NotFindHeroSetting PlayerNotMember PlayerNotMember")]
    [InlineData(CmdType.SendRequestItem, "NotFindRequest NotFindRequest NotFindRequest SenderNotMember SenderNotMember")]
    [InlineData(CmdType.GetHelpRequestCharacters, "NotFindRequest NotFindRequest NotFindRequest PlayerNotMember PlayerNotMember")]
    public void EachRoleMayDoItsOwn(CmdType type, string outcomes)
    {
        // Accepting and rejecting need somebody whose application is open. The other commands are
        // aimed at the plain member, or ignore the target.
        var target = type is CmdType.AgreeJoinGuild or CmdType.RejectJoinGuild ? Applicant : Member;
        var command = new GuildCmd(type, _guild) { TarGuids1 = [target.Id], StringVal = "Larks", StringVal2 = "Hello" };

        // Everybody sends the same command to the same guild, and ToArray makes them act right
        // here, from the stranger to the leader. With AgreeJoinGuild the deputy succeeds, so the
        // leader then finds no applicant and gets PlayerNotMember. With ExitGuild the leader can
        // succeed only because the others have left before.
        var answers = _people.Reverse().Select(person => $"{person.Command(command).m_ActType}").ToArray();

        // The answers are turned back into the order of the roles. Each outcome gets its command
        // as a prefix, so "Success" for KickGuildMember is compared as "KickGuildMember_Success".
        Assert.Equal(outcomes.Split(' ').Select(outcome => $"{type}_{outcome}"), answers.Reverse());
    }

    [Fact]
    public void NobodysWordsKeepAnotherOutAndOutsidersReadNone()
    {
        // Longer than a message, an announcement or a recruiting text may be. Each of these is
        // refused with a result of its own.
        var flood = new string('w', 40_000);
        Assert.Equal(ActType.CreateMsgMaster_MsgIllegal, Member.Command(new(CmdType.CreateMsgMaster, _guild) { StringVal2 = flood }).m_ActType);
        Assert.Equal(ActType.CreateMsgMaster_MsgIllegal, Member.Command(new(CmdType.CreateMsgMaster, _guild) { StringVal2 = "a\n\n\n\n\nb" }).m_ActType);
        Assert.Equal(ActType.EditAnnounce_Announce1Illegal, Leader.Command(new(CmdType.EditAnnounce, _guild) { StringVal = flood }).m_ActType);
        Assert.Equal(ActType.EditRecruit_RecruitIllegal, Leader.Command(new(CmdType.EditRecruit, _guild) { StringVal = flood }).m_ActType);
        // Here the long text is in StringVal and the message itself is short. Both messages are
        // accepted, as the deputy finds two of them below.
        for (var i = 0; i < 2; i++)
            Member.Command(new(CmdType.CreateMsgMaster, _guild) { StringVal = flood, StringVal2 = "Hello" });
        // A missing command in the list is passed over without an answer, and the connection goes
        // on working.
        Assert.Empty(Member.Ask<M2C_GuildAction>(new C2M_GuildCmd { GuildCmdS = [null!] }).GuildActionS);

        // The deputy signs in anew and must still be able to load the guild with its messages. The
        // applicant and the stranger get the guild's data too, but with no messages in it.
        using var again = new PlainClient(_server.Address, "deputy");
        Assert.Equal(2, again.Command(new(CmdType.GetSelfGuild)).GuildDataS.Single().GuildMsgMasters.Length);
        Assert.Empty(Applicant.Command(new(CmdType.GetSelfGuild)).GuildDataS.Single().GuildMsgMasters);
        Assert.Empty(_people[4].Command(new(CmdType.GetGuildInfo, _guild)).GuildDataS.Single().GuildMsgMasters);
    }

    [Fact]
    public void LeavingAndComingBackAllowsNoSecondRequest()
    {
        using var asker = new PlainClient(_server.Address, "asker");
        var ask = new GuildCmd(CmdType.SendRequest, _guild) { IntVal1 = 1 };
        // With this flag a player who wants to join is a member at once, so the asker needs
        // nobody's consent, neither now nor on coming back.
        Leader.Command(new(CmdType.SetGuildFlag, _guild) { UintTarVal1 = (uint)GuildData.GUILD_FLAG.FREE_JOIN });
        asker.Command(new(CmdType.WantJoinGuild, _guild));
        Assert.Equal(ActType.SendRequest_Success, asker.Command(ask).m_ActType);

        asker.Command(new(CmdType.ExitGuild, _guild));
        // Leaving takes the request out of the guild's data. The refusal at the end must therefore
        // rest on something that outlasts the membership; if the guild's list alone were asked,
        // leaving and joining would allow a new request each time.
        Assert.Null(Leader.Command(new(CmdType.GetSelfGuild)).GuildDataS.Single().GetGuildRequest(asker.Id));
        asker.Command(new(CmdType.WantJoinGuild, _guild));

        Assert.Equal(ActType.SendRequest_RequestIsNotFinish, asker.Command(ask).m_ActType);
    }

    [Fact]
    public void APageOfFullGuildsFitsIntoOneMessage()
    {
        var guild = Leader.Command(new(CmdType.GetGuildInfo, _guild)).GuildDataS.Single();
        Assert.True(SampleData.Settings.TryGetSysVal(SysValSetting.ID.CharaNameMaxLength, out int nameLength));
        // The character takes three bytes in UTF-8, and the name is as long as the sample's
        // settings allow, so the texts are about as large as they get. The guild comes from a real
        // answer, and only the parts that take room are replaced.
        var member = new GuildMemberData(guild.Leader!) { Name = new('\u6797', nameLength), WarHonor = 100_000, TotalPower = 1_000_000 };
        (guild.Leader, guild.GuildMembers) = (member, [.. Enumerable.Repeat(member, 30)]);
        (guild.Name, guild.Recruit) = (new('\u6797', GuildDefine.MAX_GUILD_NAME_CHAR), new('\u6797', GuildDefine.MAX_GUILD_RECRUIT_CHAR));
        var page = new M2C_GuildAction { GuildActionS = [new() { GuildDataS = [.. Enumerable.Repeat(guild, GuildDefine.MAX_GUILD_CNT_PER_PAGE)] }] };

        // The length counts the prefix as well and must not exceed 65,535 bytes. Raising a limit
        // for names, recruiting texts or guilds on a page can break this.
        Assert.InRange(PlainClient.Serializer.SerializePrefixLength(page).Length, 0, ushort.MaxValue);
    }

    [Fact]
    public void ALeaderLeavesLastAndTheApplicantsHearOfIt()
    {
        // The leader is refused while others are members. One is then sent away and the other
        // leaves, after which the same command succeeds.
        Assert.Equal(ActType.ExitGuild_LeaderShouldExitLast, Leader.Command(new(CmdType.ExitGuild, _guild)).m_ActType);
        Leader.Command(new(CmdType.KickGuildMember, _guild) { TarGuids1 = [_people[1].Id] });
        Member.Command(new(CmdType.ExitGuild, _guild));
        Applicant.Command(new(CmdType.GetSelfGuild));

        Assert.Equal(ActType.ExitGuild_Success, Leader.Command(new(CmdType.ExitGuild, _guild)).m_ActType);

        // The applicant isn't a member but is told without asking that the guild is gone, and
        // afterwards has no guild to show, so the open application ended with it.
        Assert.Equal([_guild], Applicant.Wait<M2C_GuildAction>().GuildActionS.Single().DelGuildS);
        Assert.Empty(Applicant.Command(new(CmdType.GetSelfGuild)).GuildDataS);
    }

    /// <summary>
    /// The clients are closed before their server, and the files are removed when nothing uses them
    /// any more.
    /// </summary>
    public void Dispose()
    {
        foreach (var person in _people)
            person.Dispose();
        _server.Dispose();
        _files.Dispose();
    }
}

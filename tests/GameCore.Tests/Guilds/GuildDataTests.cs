/*
 * Pins down the rules of guild data: permissions read from text, who may kick whom, how member and
 * message lists take changes, and how finish counts travel between text and dictionary.
 */
using GameCore.GuildsGameCore;

namespace GameCore.Tests.Guilds;

public class GuildDataTests
{
    /// <summary>
    /// Entries are rank-bits pairs split by slashes. A repeated rank takes the last entry, so
    /// 2-6/2-8 gives 8 and not 14; unreadable entries give 0. A Joiner gets 0 whatever these
    /// entries say, and a Leader gets every bit even from empty text.
    /// </summary>
    [Theory]
    [InlineData("2-6/3-4", MemberType.ViceLeader, 6u)]
    [InlineData("2-6/2-8", MemberType.ViceLeader, 8u)]
    [InlineData("2-x/abc", MemberType.ViceLeader, 0u)]
    [InlineData("1-6/0-2", MemberType.Joiner, 0u)]
    [InlineData("", MemberType.Leader, uint.MaxValue)]
    public void RanksHaveTheirPermissions(string author, MemberType rank, uint bits) => Assert.Equal(bits, GuildData.GetAuthor(author, rank));

    [Fact]
    public void NobodyRemovesAnEqual()
    {
        // Pairs come out in the enum's value order, so the expected string depends on that order
        // too. Joiner appears on neither side.
        var allowed = from mine in Enum.GetValues<MemberType>()
                      from target in Enum.GetValues<MemberType>()
                      where GuildMemberData.CheckKickType(mine, target)
                      select $"{mine}>{target}";
        Assert.Equal(
            "Leader>ViceLeader Leader>Officer Leader>Member ViceLeader>Officer ViceLeader>Member Officer>Member", string.Join(' ', allowed));
    }

    [Fact]
    public void ListsTakeChanges()
    {
        var guild = new GuildData();
        var (ann, ben, post) = (Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid());
        // The null entry is skipped. Updating ann again replaces her record and moves it to the
        // end, hence ben first.
        guild.UpdateGuildMember([new() { CharacterId = ann }, null, new() { CharacterId = ben }]);
        guild.UpdateGuildMember([new() { CharacterId = ann, Level = 2 }]);
        Assert.Equal([(ben, 0), (ann, 2)], guild.GuildMembers.Select(member => (member.CharacterId, member.Level)));

        guild.UpdateGuildMsgSlave([new() { MID = post }]);
        guild.UpdateGuildMsgMaster([new() { MID = post }]);
        // Only index 2 survives: the reply sent before its master is not kept, ann has no master,
        // and deletion must match both MID and index.
        guild.UpdateGuildMsgSlave([new() { MID = post, Index = 1 }, new() { MID = post, Index = 2 }, new() { MID = ann, Index = 3 }]);
        guild.DeleteGuildMsgSlave([new(post, 1), new(ann, 2)]);
        Assert.Equal(2, Assert.Single(guild.GuildMsgMasters[0].slaveS).Index);
    }

    [Fact]
    public void FinishCountsAreText()
    {
        // Only 5#2 is kept: a zero id, a zero count, an empty entry and one with three parts are
        // dropped. Writing leaves out zero counts as well.
        var member = new GuildMemberData { Fincnt = "5#2/0#3/7#0//8#1#1" };
        Assert.Equal(new Dictionary<uint, uint> { [5] = 2 }, member.FincntS);
        member.FincntS = new() { [6] = 1, [7] = 0, [8] = 3 };
        Assert.Equal("6#1/8#3", member.Fincnt);
    }
}

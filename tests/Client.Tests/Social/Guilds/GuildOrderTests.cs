/*
 * Checks the sorting of members and requests and the reading of a list of givers, on plain data
 * without screen or server.
 */
using GameCore.GuildsGameCore;
using GuildSpace;
using static GuildSpace.MemberOrder;

namespace Client.Tests.Social;

public sealed class GuildOrderTests
{
    /// <summary>The ids of B and C differ in the highest bit, which must not count as a sign.</summary>
    private static readonly GuildMemberData[] People =
    [
        new() { Name = "C", CharacterId = Guid.Parse("80000000-0000-0000-0000-000000000000"), memberType = MemberType.Member, TotalPower = 5, LoginTime = 2 },
        new() { Name = "A", CharacterId = Guid.NewGuid(), memberType = MemberType.Leader, TotalPower = 1, LoginTime = 3 },
        new() { Name = "B", CharacterId = Guid.Parse("10000000-0000-0000-0000-000000000000"), memberType = MemberType.Member, TotalPower = 5, LoginTime = 1 },
    ];

    /// <summary>
    /// B and C tie on rank and on power. Power gives CBA downwards and ABC upwards, so tied members
    /// swap places too and the one order is the exact reverse of the other.
    /// </summary>
    [Theory]
    [InlineData(SortType.Position, false, "ABC")]
    [InlineData(SortType.Position, true, "CBA")]
    [InlineData(SortType.Power, false, "CBA")]
    [InlineData(SortType.Power, true, "ABC")]
    [InlineData(SortType.LoginTime, false, "ACB")]
    public void MembersTurnRoundAsAWhole(SortType sort, bool isUp, string order) =>
        Assert.Equal(order, string.Concat(Sort(People, sort, isUp).Select(member => member.Name)));

    /// <summary>
    /// A leads as the player's own although it has received nothing, then B with 5. C and D tie at
    /// 3, and the higher RequestCharaFrag puts C first.
    /// </summary>
    [Fact]
    public void TheOwnRequestLeadsAndThenTheFullest()
    {
        var own = Guid.NewGuid();
        GuildRequestData[] requests =
        [
            new() { Name = "D", GetNum = 3, RequestCharaFrag = 1 }, new() { Name = "C", GetNum = 3, RequestCharaFrag = 2 },
            new() { Name = "A", CharacterId = own }, new() { Name = "B", GetNum = 5 },
        ];

        Assert.Equal("ABCD", string.Concat(GuildRequestPage.SortGuildRequests(requests, own).Select(request => request.Name)));
    }

    /// <summary>
    /// "b#x" has no number and "c" no separator, so both drop out. An empty name is kept, and the
    /// later "a#5" replaces "a#3".
    /// </summary>
    [Fact]
    public void GiversThatCannotBeReadAreSkipped() =>
        Assert.Equal(new Dictionary<string, uint> { ["a"] = 5, [""] = 2 }, GuildRequestData.TransReceiveFrom("a#3/b#x/c/#2/a#5"));
}

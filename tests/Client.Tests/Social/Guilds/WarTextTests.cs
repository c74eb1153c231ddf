/*
 * Checks the percentage and the remaining time of a guild war as the sample settings word them.
 */
using GameCore.MapGameCore;
using GameCore.Tests.Sample;
using GuildSpace;

namespace Client.Tests.Social;

public sealed class WarTextTests
{
    /// <summary>
    /// A half goes down here: 1 of 8 is 12.5 and gives 12, and 9 of 8 may pass 100 and gives 112. A
    /// maximum of zero gives 0 instead of a failed division.
    /// </summary>
    [Theory]
    [InlineData(14u, 100u, "14"), InlineData(1u, 3u, "33"), InlineData(1u, 8u, "12"), InlineData(9u, 8u, "112"), InlineData(5u, 0u, "0")]
    public void CompletionIsInWholePercent(uint honor, uint most, string percent) =>
        Assert.Equal($"{percent}% done", SampleData.Settings.GetWarCompletion(new StageSetting { GuildWarMaxHonor = most }, new() { Honor = honor }));

    /// <summary>The sample's war closes at the end of the 31st, which April lacks.</summary>
    [Theory]
    [InlineData("2026-04-29 18:00", "Days left: 1"), InlineData("2026-04-30 00:00:01", "Ends in 23 h")]
    [InlineData("2026-04-30 23:00:01", "Ends in 59 min"), InlineData("2026-04-30 23:59:20", "Ends any moment")]
    public void TimeLeftIsInItsLargestUnit(string now, string text) => Assert.Equal(text, SampleData.Settings.GetWarTimeLeft(DateTime.Parse(now)));
}

/*
 * Checks two lookups of FusionOutlook against the sample settings, without a screen or a server:
 * which results a pair of kinds has already shown, and which skills a pair of monsters could hand
 * on.
 */
using GameCore.MonstersGameCore;
using GameCore.Tests.Sample;
using MonsterSpace;

namespace Client.Tests.Monsters;

public sealed class FusionOutlookTests
{
    /// <summary>30002 and 30003 give 30008, 30014 or 30013; 30002 and 30006 have no recipe. 0 stands for the question mark.</summary>
    [Theory]
    [InlineData(30003, null, new uint[] { 0 })]
    [InlineData(30003, "0/what", new uint[] { 0 })]
    [InlineData(30003, "30014", new uint[] { 30014, 0 })]
    [InlineData(30003, "30014/30008/30013", new uint[] { 30008, 30013, 30014 })]
    [InlineData(30006, "30013/30008", new uint[] { 30013 })]
    public void OnlyWhatThePairHasGivenIsTold(uint partner, string? log, uint[] shown)
    {
        var logs = new FusionLogManagerBase();
        // The log is filed as (partner, 30002) but asked for as (30002, partner), so the lookup
        // must not depend on the order. A null log means that there is no record at all.
        logs.LoadData(log == null ? [] : [new FusionLogData(Guid.Empty, partner, 30002, log)]);

        Assert.Equal(shown, FusionOutlook.GetResults(30002, partner, logs, SampleData.Settings).Select(kind => kind?.Id ?? 0));
    }

    [Fact]
    public void SkillsAreListedOnceWithTheUniqueOnesFirst()
    {
        // 3011 is known to both but listed once, 3141 leads, the others follow by id, and skill 1
        // is left out.
        uint[][] known = [[3051, 3011, 1], [3141, 3011, 3012]];
        var materials = known.Select(skills => new MonsterData { SkillDatas = [.. skills.Select(skill => new MonsterSkillData(Guid.Empty, skill))] });

        Assert.Equal([3141u, 3011, 3012, 3051], FusionOutlook.GetSkills(materials, SampleData.Settings).Select(skill => skill.Id));
    }
}

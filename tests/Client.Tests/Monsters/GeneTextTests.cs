/*
 * Checks the texts that the gene page shows, straight from their writers and without a screen. The
 * first two tests fix the wording for chosen values and conditions. The other two go through all
 * genes of the sample settings and guard the data itself, so a new gene or kind can break them
 * without any change of code.
 */
using GameCore.MonstersGameCore;
using GameCore.Tests.Sample;
using MonsterSpace;
using static GameCore.MonstersGameCore.MonsterGeneSetting;

namespace Client.Tests.Monsters;

public sealed class GeneTextTests
{
    /// <summary>
    /// Shares are multiplied by 100 and cut to one decimal place, so 0.0125 reads 1.2%;
    /// PowerPercent stays a plain number in spite of its name.
    /// </summary>
    [Theory]
    [InlineData(GeneAbleType.Crit, 0.125f, "12.5%")]
    [InlineData(GeneAbleType.HpPercent, 0.05f, "5%")]
    [InlineData(GeneAbleType.Crit, 0.0125f, "1.2%")]
    [InlineData(GeneAbleType.AtkPercent, 0.07f, "7%")]
    [InlineData(GeneAbleType.Hp, 10.5f, "10.5")]
    [InlineData(GeneAbleType.PowerPercent, 0.15f, "0.15")]
    public void SharesAreWrittenAsPercentages(GeneAbleType type, float value, string text) => Assert.Equal(text, GeneAbleListObj.Write(type, value));

    /// <summary>
    /// Each condition wants 7 and stands at 2. A condition without a text gives an empty string.
    /// </summary>
    [Theory]
    [InlineData(GeneOpenType.FeedMonster, 30003, "Feed Moss Slime (2/7)")]
    [InlineData(GeneOpenType.WithTargetCharaLaunch, 10001, "Fight together with Rowan (2/7)")]
    [InlineData(GeneOpenType.WithTargetMonsterLaunch, 30004, "Fight together with Gale Pup (2/7)")]
    [InlineData(GeneOpenType.SelfLevel, 0, "Reach level 7 (2/7)")]
    [InlineData(GeneOpenType.GetTargetMonster, 1, "")]
    public void AConditionSaysWhatIsWantedAndHowFarItIs(GeneOpenType type, uint target, string text) =>
        Assert.Equal(text, GeneCondition.GetOpenGeneStr(new(type, target, 7), 2, SampleData.Settings));

    [Fact]
    public void TheGamesGenesWaitForEveryKindOfDeedAndNameWhatThereIs()
    {
        var conditions = SampleData.Settings.MonsterGenes.SelectMany(gene => gene.OpenConditions).ToList();

        // Only None may lack a gene; a new value in the enum fails here until some gene uses it.
        Assert.Equal([GeneOpenType.None], Enum.GetValues<GeneOpenType>().Except(conditions.Select(condition => condition.geneOpenType)));
        Assert.All(conditions, condition => Assert.NotEmpty(GeneCondition.GetOpenGeneStr(condition, 0, SampleData.Settings)));
    }

    /// <summary>The logs count for each kind and place, whichever gene a monster of the kind has.</summary>
    [Fact]
    public void NoKindHasTwoGenesThatCountAtOnePlace()
    {
        GeneOpenType[] counted = [GeneOpenType.FeedMonster, GeneOpenType.WithTargetCharaLaunch, GeneOpenType.TargetMonsterLaunch, GeneOpenType.WithTargetMonsterLaunch];
        Assert.All(SampleData.Settings.Monsters, kind =>
        {
            // A place is the index of a condition within its gene. Two genes of one kind that both
            // count at index 1 give [1, 1], which differs from its distinct [1].
            var places = SampleData.Settings.MonsterGenes.Where(gene => kind.Gene.Contains(gene.Group))
                .SelectMany(gene => gene.OpenConditions.Index()).Where(entry => counted.Contains(entry.Item.geneOpenType)).Select(entry => entry.Index).ToArray();
            Assert.Equal(places.Distinct(), places);
        });
    }
}

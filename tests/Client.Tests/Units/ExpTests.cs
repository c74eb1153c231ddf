/*
 * Checks how experience items are chosen for a needed amount and how far a hero may grow on them.
 * Two theories call ExpSupply.Choose with item stacks worth 100, 500 or 2000 each, and the last
 * test feeds an ExpBatch from the sample settings. No state is shared between the tests.
 */
using GameCore.HerosGameCore;
using GameCore.Tests.Sample;
using HeroSpace;

namespace Client.Tests.Units;

public sealed class ExpTests
{
    /// <summary>
    /// The sum must exceed the need, not just reach it: for 500, six small items (600) beat one
    /// middle item. If everything together falls short, as 2800 does for 9000, everything is taken.
    /// </summary>
    [Theory]
    [InlineData(2350, 10, 10, 10, "9 3 0")]   // of equal sums the one with the smaller items
    [InlineData(2350, 30, 10, 10, "24 0 0")]
    [InlineData(2350, 0, 0, 5, "0 0 2")]
    [InlineData(350, 3, 1, 0, "0 1 0")]
    [InlineData(800, 3, 1, 0, "3 1 0")]       // just enough is everything
    [InlineData(9000, 3, 1, 1, "3 1 1")]
    [InlineData(500, 10, 1, 0, "6 0 0")]      // never the need itself
    [InlineData(100, 0, 0, 0, "0 0 0")]
    public void TheItemsThatFitBestAreChosen(long need, int small, int middle, int large, string chosen)
    {
        var items = ExpSupply.Choose([new(1, 100, small), new(2, 500, middle), new(3, 2000, large)], need, out var total);

        Assert.Equal(chosen, string.Join(' ', new uint[] { 1, 2, 3 }.Select(id => items.Find(item => item.uItemID == id)?.Num ?? 0)));
        Assert.Equal(items.Sum(item => item.Num * (item.uItemID == 1 ? 100 : item.uItemID == 2 ? 500 : 2000)), total);
    }

    [Theory]
    [InlineData(250, 3)]
    [InlineData(900, 5)]
    public void OneKindOfItemIsEnoughToChooseFrom(long need, uint chosen) =>
        Assert.Equal(chosen, Assert.Single(ExpSupply.Choose([new(1, 100, 5)], need, out _)).Num);

    [Fact]
    public void AHeroStopsGrowingJustBeforeItWouldOutgrowThePlayer()
    {
        var batch = new ExpBatch(SampleData.Settings);
        batch.Add(SampleData.Settings.Items.First(item => item.ItemFunction == GameCore.ItemsGameCore.ItemFunction.CharacterEXP).Id, 50);

        var grown = batch.Preview(new HeroData { Level = 1 }, 3);

        // Fifty items would carry the hero past level 3, so its experience stops one short of what
        // level 4 asks.
        Assert.Equal((3, SampleData.Settings.Exps.Find(4)!.HeroExp - 1), (grown.Level, grown.Exp));
    }
}

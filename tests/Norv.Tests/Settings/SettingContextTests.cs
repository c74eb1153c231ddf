/*
 * Checks how a settings context fills its tables from XML, saves them to a stream and reads them
 * back. UnitContext.Load supplies the documents, so each test starts from the same two units and
 * three prizes. Loading either runs in one call, which ends in OnLoadFinished, or in steps that
 * leave this call out; FinishedLoads tells the two apart.
 */
using Norv.Settings;

namespace Norv.Tests.Settings;

public class SettingContextTests
{
    [Fact]
    public void TablesAreLoadedInOrderOfNameAndKeepTheOrderOfTheirRows()
    {
        var context = UnitContext.Load();

        Assert.Equal(["prize.xml", "unit.xml", "unit_more.xml"], context.LoadFromXmlFilesWithoutCallFinished().Select(step => step.FileName));
        // The steps above are only listed and get no XML, so the contents are checked on a fresh
        // context.
        context = UnitContext.Load();
        // The row named 'dropped' has no id, so its OnLoadFinished returns false and it is missing
        // here.
        Assert.Equal([5u, 1u], context.Units.Select(unit => unit.Id));
        // Groups follow the first row of their rank: rank 2 with items 7 and 9, then rank 1 with
        // 8, although 8 stands before 9 in the file.
        Assert.Equal([7u, 9u, 8u], context.Prizes.Select(prize => prize.Item));
        Assert.Equal(3, context.Prizes.Count);
        Assert.Equal(1, context.FinishedLoads);
    }

    /// <summary>
    /// Both unit files fill one table, so id 5 in the second collides with Ann from the first, and
    /// the second is the one named.
    /// </summary>
    [Fact]
    public void AKeyMayStandOnlyOnceInATableAndTheErrorKnowsItsFile() =>
        Assert.StartsWith("unit_more.xml: ", SettingContext.Describe(Assert.Throws<DoubledIdException>(() => UnitContext.Load(more: "<root><unit id='5'/></root>"))));

    [Theory]
    [InlineData(false, null)]
    [InlineData(true, null)]
    [InlineData(false, "phrase")]
    [InlineData(true, "phrase")]
    public void TheSerializedStreamHoldsEveryTable(bool compressed, string? secret)
    {
        var options = new SettingContextOptions { SerializeCompressed = compressed, SerializeSecret = secret };
        var stream = new MemoryStream();
        UnitContext.Load(options).SaveToSerializeStream(stream);

        stream.Position = 0;
        var copy = new UnitContext(options);
        copy.LoadFromSerializeStream(stream);
        stream.Position = 0;
        var stepped = new UnitContext(options);
        // Last runs through the steps to the end, so both tables are filled before they are
        // compared.
        var progress = stepped.LoadFromSerializeFileWithoutCallFinished(stream).Last();

        var ann = copy.Units.Find(5)!;
        Assert.Equal(("Ann", 1.5f, Unit.UnitKind.Archer), (ann.Name, ann.Speed, ann.Kind));
        Assert.Equal([1u, 2u], ann.Skills);
        // The second step has no y in the XML, so it keeps 0.
        Assert.Equal([(1, -2), (3, 0)], ann.Steps.Select(step => (step.X, step.Y)));
        Assert.Equal([7u, 9u, 8u], copy.Prizes.Select(prize => prize.Item));
        Assert.Equal(1, copy.FinishedLoads);
        // Total is 2 although the context has three table properties: Backup doesn't count.
        Assert.Equal((2, 2, 2), (progress.Total, progress.Index, progress.Entities));
        Assert.Equal([5u, 1u], stepped.Units.Select(unit => unit.Id));
        Assert.Equal(0, stepped.FinishedLoads);
    }

    [Fact]
    public void ADamagedStreamLeavesTheTableThatWasThere()
    {
        var stream = new MemoryStream();
        UnitContext.Load().SaveToSerializeStream(stream);
        // Without its last five bytes the stream must fail to load; the units and the count of
        // finished loads then stay as the XML left them.
        stream.SetLength(stream.Length - 5);
        stream.Position = 0;
        var context = UnitContext.Load();

        Assert.ThrowsAny<Exception>(() => context.LoadFromSerializeStream(stream));

        Assert.Equal(2, context.Units.Count);
        Assert.Equal(1, context.FinishedLoads);
    }

    [Fact]
    public void OnlyLoadedTablesAreSaved()
    {
        // A new context has null tables, and saving must refuse them instead of writing an
        // incomplete stream.
        var error = Assert.Throws<InvalidOperationException>(() => new UnitContext().SaveToSerializeStream(Stream.Null));
        Assert.Equal("Data Not Load.", error.Message);
    }
}

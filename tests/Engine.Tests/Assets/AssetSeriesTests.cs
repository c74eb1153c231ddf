/*
 * Checks series files, whose tables of rows each grow into many drawings or texts. Every test
 * writes its files into a temporary folder that is registered as an asset source, then asks for
 * what should have come of them. Mistakes met while loading through Asset are gathered in Errors,
 * whereas reading a file straight from the source throws, so the tests for the wording of such an
 * exception go through _source.Files.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class AssetSeriesTests : EngineTest
{
    private readonly TempFolder _content = new();
    private readonly ContentFolder _source;

    public AssetSeriesTests()
    {
        _source = new ContentFolder(_content.Root) { Quality = 1 };
        Asset.AddSource(_source);
        // The folder is filled only after its source was added, so the source has to find files
        // that come later.
        _content.Write("Drawings/shapes.parts.svg", """
            <svg xmlns="http://www.w3.org/2000/svg">
              <g id="figure"><use href="#body-{body}"/><use href="#hat-{hat}"/><use href="#tail-{body}" data-optional="true"/></g>
              <rect id="body-square" width="8" height="8" fill="{cloth}"/>
              <rect id="hat-cap" width="8" height="{tall}" fill="{cloth:deep}"/>
            </svg>
            """);
    }

    [Fact]
    public void EachRowOrPairOfRowsGrowsADrawing()
    {
        WriteSeries("square");

        // Two heroes and two poses make four drawings; the names come sorted, not in the order of
        // the rows.
        var names = Asset.LoadAll<Sprite>("Figures/1").Select(sprite => sprite.Name);
        var plain = Asset.Load<Sprite>("Figures/1/low")!;
        var capped = Asset.Load<Sprite>("Figures/2/high")!;

        Assert.Equal(["high", "low"], names);
        // Hero 1 has the hat 'none', which leaves the part out without a complaint, and the
        // missing tail is marked optional. So the first pixel is the plain red body.
        Assert.Equal([255, 0, 0, 255], plain.Picture.Pixels[..4]);
        Assert.Equal([0, 0, 255, 255], capped.Picture.Pixels[^4..]);
        // The cap is 4 high and drawn over the body of 8, so the first pixel shows its deeper
        // shade and the last one still the blue cloth.
        Assert.NotEqual(capped.Picture.Pixels[^4..], capped.Picture.Pixels[..4]);
        Assert.Equal(new(0.5f, 0), capped.Pivot);
        Assert.Equal("2 wears a cap\n", Asset.Load<TextAsset>("Notes/2.txt")!.Text);
    }

    [Fact]
    public void AMissingPartIsNamedAndThePictureCountsAsMissing()
    {
        WriteSeries("ball");

        Assert.Null(Asset.Load<Sprite>("Figures/1/low"));

        // Only the body is complained about: there is no 'tail-ball' either, but that part may be
        // missing.
        Assert.Contains("Drawings/figures.series.xml, line 2, row 1: There is no part 'body-ball'", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void TwoRowsWithOneIdAreNamedOnce()
    {
        _content.Write("Texts/lands.series.xml", """
            <series><rows name="land"><row id="7"/><row id="7"/><row id="8"/><row id="8"/></rows><text path="Bundles/Lands/{id}.txt" each="land">{id}</text></series>
            """);

        // The first row with the id still gets its file.
        Assert.True(Asset.Exists<TextAsset>("Lands/7.txt"));

        // Both 7 and 8 are doubled, yet a single error names the first of them.
        Assert.Contains("Bundles/Lands/7.txt is made already, by ", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void ARowOutsideOfAllRowsIsNamed()
    {
        _content.Write("Texts/lands.series.xml", """<series><rows name="land"/><text path="Bundles/Lands/{id}.txt" each="land"/><row id="7"/></series>""");

        Assert.False(Asset.Exists<TextAsset>("Lands/7.txt"));

        Assert.Contains("""<row id="7" /> belongs into""", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void ARowThatHasLostItsFirstSignIsNamedAndTheOthersCount()
    {
        _content.Write("Texts/lands.series.xml", """
            <series>
              <rows name="land">
                <row id="7"/>

                row id="8"/>
                <row id="9"/>
              </rows>
              <text path="Bundles/Lands/{id}.txt" each="land"/>
            </series>
            """);

        // The broken row is lost alone; its neighbours on both sides are still made.
        Assert.Equal(["7", "9"], Asset.ListNames<TextAsset>("Lands"));

        Assert.Contains("Texts/lands.series.xml, line 5: text outside a row.", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void AMisspeltRowIsNamed()
    {
        _content.Write("Texts/lands.series.xml", """<series><rows name="land"><rw id="7"/></rows><text path="Bundles/Lands/{id}.txt" each="land"/></series>""");

        Assert.False(Asset.Exists<TextAsset>("Lands/7.txt"));

        Assert.Equal("Texts/lands.series.xml, line 1: there is no <rw> here; known is row.", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void AnIncludeThatCannotBeReadIsPlacedInItsPart()
    {
        _content.Write("Texts/song.part", "first\n<include from=\"beat.part at=\"{id}\"/>");
        _content.Write("Texts/songs.series.xml", """<series><rows name="song"><row id="7"/></rows><text path="Songs/{id}.txt" each="song" from="song.part"/></series>""");

        var error = Assert.ThrowsAny<FormatException>(() => _source.Files.Single(file => file.Name == "7").ReadText());

        Assert.StartsWith("Texts/song.part, line 2: this <include> can't be read.", error.Message);
    }

    [Fact]
    public void AWrongColourIsToldAsItsRowHasIt()
    {
        // The text puts 80 behind the colour, but the message must quote '#FF000' as the row has
        // it, so that it can be searched for.
        _content.Write("Notes/all.series.xml", "<series><rows name=\"note\"><row id=\"7\" ink=\"#FF000\"/></rows><text path=\"Bundles/{id}.txt\" each=\"note\">{ink}80</text></series>");

        var error = Assert.ThrowsAny<FormatException>(() => _source.Files.Single(file => file.Name == "7").ReadText());

        Assert.Equal("Notes/all.series.xml, line 1, row 7: '#FF000' is no colour; write #RRGGBB or #RRGGBBAA.", error.Message);
    }

    [Fact]
    public void ATextIncludesOthersWithValuesOfTheirOwn()
    {
        _content.Write("Texts/beat.part", "{id} at {at+0.2};");
        _content.Write("Texts/song.part", """<include from="beat.part" at="{hit-0.1}"/><include from="beat.part" at="{echo}"/>""");
        _content.Write("Texts/songs.series.xml", """
            <series><rows name="song"><row id="7" hit="0.4" echo="none"/></rows><text path="Songs/{id}.txt" each="song" from="song.part"/></series>
            """);

        // The first include passes 0.4 - 0.1 = 0.3, to which the part adds 0.2. The second gets
        // its value from 'none' and is left out entirely.
        Assert.Equal("7 at 0.5;\n", Asset.Load<TextAsset>("Songs/7.txt")!.Text);
    }

    [Fact]
    public void AMistakeIsPlacedInItsRowAndTheLineOfThePartThatHoldsIt()
    {
        _content.Write("Texts/beat.part", "drum\nhorn\n");
        _content.Write("Texts/song.part", """

            first
            <include from="beat.part"
                     loud="{id}"/>
            last
            """);
        _content.Write("Texts/songs.series.xml", """
            <series><rows name="song"><row id="7"/></rows><text path="Songs/{id}.txt" each="song" from="song.part"/></series>
            """);

        var song = _source.Files.Single(file => file.Name == "7");

        Assert.Equal("first\ndrum\nhorn\nlast\n", song.ReadText());
        Assert.Equal(
            ["song.part, line 2", "beat.part, line 1", "beat.part, line 2", "song.part, line 5", "song.part"],
            Enumerable.Range(1, 5).Select(line => song.PlaceOf(line).Split(" with ")[1]));
    }

    public override void Dispose()
    {
        // Asset is shared by the whole process, so the source must go before its folder does, or
        // later tests would still look there.
        Asset.RemoveSource(_source);
        _content.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Braces are taken by the string's own interpolation, so the placeholders of the series are
    /// written in square brackets and exchanged at the end. Values on &lt;rows&gt; hold for all its
    /// rows unless a row has its own, as the second hero does with its hat.
    /// </summary>
    private void WriteSeries(string body) => _content.Write("Drawings/figures.series.xml", $"""
        <series>
          <rows name="hero" hat="none" body="{body}"><row id="1" cloth="#FF0000"/><row id="2" cloth="#0000FF" hat="cap"/></rows>
          <rows name="pose"><row pose="low" tall="1"/><row pose="high" tall="4"/></rows>
          <drawing path="Bundles/Figures/[id]/[pose]" each="hero pose" part="figure" size="8" view="0 0 8 8" data-pivot="0.5 0"/>
          <text path="Bundles/Notes/[id].txt" each="hero">[id] wears a [hat]</text>
        </series>
        """.Replace('[', '{').Replace(']', '}'));
}

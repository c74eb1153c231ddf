/*
 * Compares tables of the game data with the files they point to: figures with their pictures, and
 * stage areas with the islands of the world map. The content folder is an asset source only while
 * a test runs.
 */
using System.Globalization;
using System.Xml.Linq;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Content;

/// <summary>What the game data show stands where it should. The sample's other names are looked at by <see cref="SampleCheckTests"/>.</summary>
public sealed class ShownByGameDataTests : IDisposable
{
    private static readonly string Root = ContentFolder.FindRoot()!;
    private readonly ContentFolder _source = new(Root);

    public ShownByGameDataTests() => Asset.AddSource(_source);

    /// <summary>
    /// The names are patterns that each row of the table fills with its own values. Enemies find
    /// their pictures by picid, not by id.
    /// </summary>
    [Theory]
    [InlineData("hero", "HeroHead/HeroHead_{id}", "HeroHead2/HeroHead2_{id}", "HeroCard/HeroCard_{id}", "HeroDialog/{id}/Hero_{id}", "HeroSpine/{id}/head", "HeroSD/{id}/wf-1")]
    [InlineData("monster", "HeroHeadMonster/{id}", "HeroSD/{id}/wf-1")]
    [InlineData("enemy", "HeroHeadMonster/{picid}", "HeroSD/{picid}/wf-1")]
    public void EveryFigureHasAllItsPictures(string table, params string[] names) =>
        Assert.Empty(RowAssets.FindLost(_source, new(table, names)));

    [Fact]
    public void EveryStageAreaLiesOnAnIsland()
    {
        // A position is one text of numbers parted by spaces. Those at 0 and 2 lie in the plane of
        // the map; the one at 1 is not compared.
        var islands = XDocument.Load(Path.Combine(Root, "Bundles", "World", "WorldMap01.xml")).Descendants("Island")
            .Select(island => island.Parent!.Attribute("position")!.Value.Split(' ').Select(ReadNumber).ToArray()).ToArray();
        // Areas without position_x and those of the guild war are left out.
        Assert.All(Rows("stage_area").Where(area => area.Attribute("position_x") != null && area.Attribute("area_type")?.Value != "GuildWar"), area =>
        {
            // The table's position_y is the world's third coordinate. If it is missing it counts
            // as 0.
            var (x, z) = (ReadNumber(area.Attribute("position_x")?.Value), ReadNumber(area.Attribute("position_y")?.Value));
            // The distances along both axes are added and must stay below 0.01, which allows for
            // rounding but not for a neighbouring place.
            Assert.Contains(islands, island => Math.Abs(island[0] - x) + Math.Abs(island[2] - z) < 0.01f);
        });
    }

    public void Dispose() => Asset.RemoveSource(_source);

    private static IEnumerable<XElement> Rows(string table) =>
        XDocument.Load(Path.Combine(Root, "Resources", "setting", "TW", table + ".xml")).Root!.Elements();

    private static float ReadNumber(string? text) => text == null ? 0 : float.Parse(text, CultureInfo.InvariantCulture);
}

using System.Collections.Concurrent;
using System.Xml.Linq;
using Vyr.Engine;

namespace Client.Tests.Content;

public sealed class DrawingTests
{
    [Fact]
    public void EveryDrawingHasItsPartsAndValues()
    {
        var content = new ContentFolder(ContentFolder.FindRoot()!);
        var mistakes = new ConcurrentBag<string>();

        Parallel.ForEach(content.Files.Where(file => file.Extension == ".svg"), file =>
        {
            try
            {
                file.ReadBytes();
            }
            catch (FormatException error)
            {
                mistakes.Add($"{file}: {error.Message}");
            }
        });

        Assert.Empty(mistakes.Order());
    }

    [Fact]
    public void NothingInASheetSharesItsName() => Assert.All(
        Directory.EnumerateFiles(ContentFolder.FindRoot()!, "*.sheet.svg", SearchOption.AllDirectories),
        path => Assert.Empty(XDocument.Load(path).Descendants().Attributes("id").GroupBy(id => id.Value).Where(same => same.Count() > 1).Select(same => same.Key)));
}

/*
 * Looks through the content folder for drawings that cannot be read, for files that share a key
 * and an extension, and for ids used twice within one sheet. The tests gather what they find
 * before they fail, so one run names all the culprits.
 */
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
        // Files are read in parallel, so the list must bear several writers. It keeps no order,
        // hence the sorting at the end.
        var mistakes = new ConcurrentBag<string>();

        Parallel.ForEach(content.Files.Where(file => file.Extension == ".svg"), file =>
        {
            try
            {
                // The bytes are not needed, only the FormatException that a faulty drawing raises.
                // Other exceptions are not caught and fail the test.
                file.ReadBytes();
            }
            catch (FormatException error)
            {
                mistakes.Add($"{file}: {error.Message}");
            }
        });

        Assert.Empty(mistakes.Order());
    }

    /// <summary>Two rows of a series with one id would take turns in the frames of one figure.</summary>
    [Fact]
    public void NothingIsMadeTwice()
    {
        var files = new ContentFolder(ContentFolder.FindRoot()!).Files;

        Assert.Empty(files.CountBy(file => file.Key + file.Extension).Where(name => name.Value > 1).Select(name => name.Key));
    }

    [Fact]
    public void NothingInASheetSharesItsName() => Assert.All(
        Directory.EnumerateFiles(ContentFolder.FindRoot()!, "*.sheet.svg", SearchOption.AllDirectories),
        path => Assert.Empty(XDocument.Load(path).Descendants().Attributes("id").GroupBy(id => id.Value).Where(same => same.Count() > 1).Select(same => same.Key)));
}

using System.Collections.Concurrent;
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
}

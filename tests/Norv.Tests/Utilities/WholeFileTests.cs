/*
 * Checks that writing a file waits for a passing obstacle, gives up on a lasting one and leaves no
 * remains. A folder at the target path plays the obstacle.
 */
using Norv.Utilities;

namespace Norv.Tests.Utilities;

public sealed class WholeFileTests
{
    /// <summary>Only Windows lets a reader stand in the way, but a folder does so everywhere.</summary>
    [Fact]
    public void AFileIsWrittenAsSoonAsNothingStandsInItsWay()
    {
        var folder = Directory.CreateTempSubdirectory("whole").FullName;
        var path = Path.Combine(folder, "players.json");
        Directory.CreateDirectory(path);
        var reader = new Thread(() =>
        {
            // The folder goes after 200 ms, while Write is already trying, so it must keep trying
            // for longer than that.
            Thread.Sleep(200);
            Directory.Delete(path);
        });
        reader.Start();
        WholeFile.Write(path, [1, 2, 3]);
        reader.Join();
        Assert.Equal([1, 2, 3], File.ReadAllBytes(path));

        File.Delete(path);
        // This time nothing removes the folder, so the write has to end with an error instead of
        // trying forever.
        Directory.CreateDirectory(path);
        Assert.ThrowsAny<IOException>(() => WholeFile.Write(path, [4]));
        // A helper file written beside the target would show up here; the folder at the path isn't
        // listed as a file.
        Assert.Empty(Directory.GetFiles(folder));
        Directory.Delete(folder, recursive: true);
    }
}

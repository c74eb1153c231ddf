/*
 * Checks how a ToolFolder saves, lists and reads texts, and when it refuses. Each test gets its
 * own ContentCopy, whose Notes folder doesn't exist until something is saved.
 */
using Engine.Tests;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

public sealed class ToolFolderTests : EngineTest
{
    private readonly ContentCopy _files = new();
    /// <summary>
    /// The second argument judges whether a text is readable; here only "damaged" is not.
    /// </summary>
    private readonly ToolFolder _folder = new("Assets/Bundles/Notes/", text => text != "damaged");

    [Fact]
    public void What_is_saved_is_listed_and_loaded_at_once()
    {
        Assert.False(Asset.Exists<TextAsset>("Notes/7"));
        Assert.True(_folder.TrySave("7", "一", out _));

        // Comparing bytes shows that the file is UTF-8 without a byte order mark.
        Assert.Equal("一"u8.ToArray(), File.ReadAllBytes(_files.PathOf("Notes/7.txt")));
        Assert.Equal(["7"], _folder.ListNames());
        Assert.Equal("一", Asset.Load<TextAsset>("Notes/7")!.Text);
    }

    [Theory]
    [InlineData("")]
    [InlineData("../BattleVyr/10001")]
    [InlineData("/tmp/x")]
    public void A_name_stays_in_its_folder(string name)
    {
        Assert.False(_folder.TrySave(name, "new", out var failure));
        Assert.Contains("was not saved", failure);
        Assert.Null(_folder.Read(name));
    }

    [Fact]
    public void A_damaged_file_stays_and_a_failed_save_says_so()
    {
        // A file at the folder's path makes writing fail.
        File.WriteAllText(_files.PathOf("Notes"), "a file where the folder should be");
        Assert.False(_folder.TrySave("7", "new", out var failure));
        Assert.StartsWith("7.txt was not saved", failure);

        File.Delete(_files.PathOf("Notes"));
        // The check concerns the text already on disk: "damaged" can be written while 7 is
        // missing, but then blocks "new".
        Assert.True(_folder.TrySave("7", "damaged", out _));
        Assert.False(_folder.TrySave("7", "new", out _));
        Assert.Equal("damaged", _folder.Read("7"));
    }

    public override void Dispose()
    {
        _files.Dispose();
        base.Dispose();
    }
}

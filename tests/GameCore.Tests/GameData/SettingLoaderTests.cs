/*
 * Checks that SettingLoader accepts a folder of XML tables or one serialized file, and what it
 * does without either. Each test works in its own temporary folder, which Dispose removes.
 */
namespace GameCore.Tests.GameData;

public sealed class SettingLoaderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("settings").FullName;

    [Fact]
    public void AFolderOfTablesAndASerializedFileHoldTheSame()
    {
        // The load steps are used just for their file names; tables without least rows get an
        // empty root.
        foreach (var step in TestGameData.New().LoadFromXmlFilesWithoutCallFinished())
            File.WriteAllText(Path.Combine(_folder, step.FileName), $"<root>{TestGameData.Least.GetValueOrDefault(step.FileName)}</root>");
        var fromFolder = TestGameData.New();
        Assert.True(SettingLoader.LoadGameSetting(fromFolder, _folder));

        var file = Path.Combine(_folder, "setting.dat");
        // The stream has to be closed before the file is loaded below, so its scope ends with the
        // save.
        using (var stream = File.Create(file))
            fromFolder.SaveToSerializeStream(stream);
        var fromFile = TestGameData.New();
        Assert.True(SettingLoader.LoadGameSetting(fromFile, file));

        // Two empty tables would be equal too, so this makes sure there are rows to compare.
        Assert.NotEqual(0, fromFolder.SysValS.Count);
        Assert.Equal(fromFolder.SysValS.Select(row => (row.Id, row.pSpVal)), fromFile.SysValS.Select(row => (row.Id, row.pSpVal)));
    }

    [Fact]
    public void WithoutAPathNothingIsLoaded()
    {
        // An empty path returns false, while a path that leads nowhere throws.
        Assert.False(SettingLoader.LoadGameSetting(TestGameData.New(), ""));
        Assert.Throws<ArgumentException>(() => SettingLoader.LoadGameSetting(TestGameData.New(), Path.Combine(_folder, "missing")));
    }

    public void Dispose() => Directory.Delete(_folder, true);
}

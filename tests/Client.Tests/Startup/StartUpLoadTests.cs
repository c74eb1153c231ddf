/*
 * Starts the game repeatedly against a local server and checks which files a start fetches,
 * whether the player is asked, and who gets in during maintenance. The device keeps its files
 * between the starts of one test, so what a later start leaves out of its downloads is what it
 * found there. TakeDownloads empties its list when read, so a comparison covers what came since
 * the reading before.
 */
using Assets.GameStartLoadSpace;
using GameCore;
using Norv.AssetLoader;
using Vyr.Engine;

namespace Client.Tests.Startup;

public sealed class StartUpLoadTests : StartUpTest
{
    private static readonly string Manifest = AppInfo.Platform.ToLowerInvariant();

    [Fact]
    public void OnlyWhatIsNewIsDownloadedAfterOneQuestion()
    {
        Assert.True(Start());
        Assert.Single(Player.Alerts);
        Assert.Equal(Sorted(News, Signs, Manifest, "path_setting.json", "setting.dat", "settingVer.txt"), TakeDownloads());
        Assert.Equal(("1", "The lamp is lit."), (GameData.GetString(1), Read("News/Today.txt")));
        Assert.Equal("Harbour", Asset.Load<TextAsset>("Signs/Harbour")?.Text);

        // Nothing was published in between, so the small files that tell versions are fetched
        // again, but neither setting.dat nor a bundle, and no question comes up.
        Assert.True(Start());
        Assert.Empty(Player.Alerts);
        Assert.Equal(Sorted(Manifest, "path_setting.json", "settingVer.txt"), TakeDownloads());
        Assert.Equal(("1", "The lamp is lit."), (GameData.GetString(1), Read("News/Today.txt")));

        // Only the news bundle and the game data change here; Signs must stay out of the next
        // downloads.
        Write("News/Today.txt", "The ship is in.");
        PublishGameData(2);
        Assert.True(Start());
        Assert.Single(Player.Alerts);
        Assert.Equal(Sorted(News, Manifest, "path_setting.json", "setting.dat", "settingVer.txt"), TakeDownloads());
        Assert.Equal(("2", "The ship is in."), (GameData.GetString(1), Read("News/Today.txt")));
    }

    [Fact]
    public void TheGameDataAloneComeWithoutAQuestion()
    {
        Start();
        PublishGameData(2);
        // Forgets what the full start left behind, so that the counts below belong to the direct
        // load alone.
        Player.Alerts.Clear();
        TakeDownloads();
        var strings = LocalStringSetting.Read(Asset.Load<TextAsset>("LocalSetting/TW/string")!.Bytes);
        StepUntilDone(Routine.StartFree(new GameSettingLoad().LoadSettingFromSerializeUri(strings, Player)));
        Assert.Equal(("2", 0), (GameData.GetString(1), Player.Alerts.Count));
        Assert.Equal(Sorted("setting.dat", "settingVer.txt"), TakeDownloads());
    }

    [Fact]
    public void ScenesComeFromBundlesToo()
    {
        Write("Scenes/Harbour.xml", "<scene><object name='Pier'/></scene>");
        Start();
        // The second path has no scene behind it: its load must still end, and Harbour stays the
        // current scene.
        foreach (var (path, expected) in (ReadOnlySpan<(string, string)>)[("Scenes/Harbour", "Harbour"), ("Scenes/Nowhere", "Harbour")])
        {
            StepUntilDone(AssetLoader.LoadSceneAsync("Assets/Bundles/" + path));
            Assert.Equal(expected, Scenes.Current.Name);
        }

        Assert.NotNull(Scenes.FindRoot("Pier"));
    }

    [Theory]
    [InlineData("", "", false)]
    [InlineData("", "open sesame", false)]
    [InlineData("open sesame", "open sesame\n", false)]
    [InlineData("open sesame", "open sesame", true)]
    public void WhileTheServersAreLookedAfterOnlyThoseWithTheCodeComeIn(string code, string passport, bool comesIn)
    {
        // The passport must equal the code exactly: a line break at its end keeps the player out,
        // and an empty code lets nobody in, even with an empty passport.
        PublishServers("Back at noon!");
        File.WriteAllText(Path.Combine(DeviceFolder, "MaintainModePassport.txt"), passport);
        Assert.Equal(comesIn, Start(option => option.MaintainModePassportCode = code));
        Assert.Equal(!comesIn, Player.Alerts.Contains("Back at noon!"));
    }

    private static string[] Sorted(params string[] names) => [.. names.Order(StringComparer.Ordinal)];
}

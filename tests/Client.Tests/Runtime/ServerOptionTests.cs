/*
 * Checks how the address of the version file is derived, and which addresses a path setting may
 * replace.
 */
using Vyr.Runtime;

namespace Client.Tests.Runtime;

public class ServerOptionTests
{
    /// <summary>
    /// Only the ending .dat is exchanged for Ver.txt. The same letters in the host stay, and an
    /// address without the ending comes back unchanged.
    /// </summary>
    [Theory]
    [InlineData("http://game.example/vyr/setting.dat", "http://game.example/vyr/settingVer.txt")]
    [InlineData("http://a.dat/b.dat", "http://a.dat/bVer.txt")]
    [InlineData("http://game.example/setting", "http://game.example/setting")]
    public void VersionAddress(string settings, string version) => Assert.Equal(version, ServerOption.SettingToVerPatch(settings));

    [Fact]
    public void ThePathSettingDecidesOnlyWhatIsLeftToIt()
    {
        // The unknown key Later must be ignored, and the absent MaintainMessage must become an
        // empty text.
        var pathSetting = ServerOption.PathSetting.FromJson("""
            { "ServerLinks": [{ "HostName": "Home", "Host": "localhost", "Port": 7000 }], "SettingUrl": "http://a/s.dat", "AssetBundleUrl": "http://a/res", "Later": 1 }
            """)!;
        // Only the settings are left to the path setting, so the address of the bundles must stay
        // as it was before loading.
        var option = new ServerOption { SettingSource = SettingSource.FromPathSettingOfSerializeFile };
        var bundles = option.AssetBundleUrl;

        option.LoadPathSetting(pathSetting);

        Assert.Equal(("http://a/s.dat", bundles), (option.SettingUrl, option.AssetBundleUrl));
        Assert.Equal(7000, Assert.Single(option.PathSettingData!.ServerLinks).Port);
        Assert.Equal("", pathSetting.MaintainMessage);
        Assert.Throws<ArgumentNullException>(() => option.LoadPathSetting(null));
    }
}

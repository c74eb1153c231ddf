/*
 * Pins down three rules on their own, without a running game: how a version file's address follows
 * from the settings file's, which addresses a path setting may replace, and the unit of
 * timestamps.
 */
using Norv.Utilities;
using Vyr.Net;

namespace Client.Tests.Net;

public class ServerOptionTests
{
    /// <summary>
    /// Only ".dat" at the very end is replaced. The host "play.dat" and the folder "a.dat" keep
    /// theirs.
    /// </summary>
    [Theory]
    [InlineData("http://play.dat/x/setting.dat", "http://play.dat/x/settingVer.txt")]
    [InlineData("plain", "plain")]
    [InlineData("a.dat/plain", "a.dat/plain")]
    public void FindsTheVersionFileBesideTheSettings(string settings, string version) =>
        Assert.Equal(version, ServerOption.SettingToVerPatch(settings));

    [Fact]
    public void TakesTheAddressesThatThePathSettingDecides()
    {
        // The unknown entry "New" must not stop the reading.
        var setting = PlainJson.Read<ServerOption.PathSetting>(
            """{"ServerLinks":[{"HostName":"Home","Host":"127.0.0.1","Port":7000}],"SettingUrl":"s","AssetBundleUrl":"b","New":1}""");
        // The source is set before loading because it decides what is taken: here SettingUrl, but
        // not AssetBundleUrl.
        var option = new ServerOption { SettingSource = SettingSource.FromPathSettingOfSerializeFile };
        option.LoadPathSetting(setting);
        Assert.Equal(7000, option.PathSettingData!.ServerLinks[0].Port);
        Assert.Equal("s", option.SettingUrl);
        Assert.NotEqual("b", option.AssetBundleUrl);
        Assert.Throws<ArgumentNullException>(() => option.LoadPathSetting(null));
        Assert.DoesNotContain(nameof(ServerOption.PathSettingData), PlainJson.Write(option));
    }

    [Fact]
    public void CountsTenthsOfSeconds() => Assert.Equal(10, DateTimeUtility.ToTimestamp(DateTime.UnixEpoch.AddSeconds(1)));
}

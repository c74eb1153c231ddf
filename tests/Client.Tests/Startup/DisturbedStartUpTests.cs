/*
 * Starts the game under faults: broken transfers, blocked or damaged files, and a slow or absent
 * server. The tests prepare the published files, the device or the server's answer, call Start,
 * and look at its result, the alerts and what can be read afterwards. The player notes each alert,
 * runs Before and then presses the button, so Before can lift a fault just ahead of the next try.
 * TakeDownloads tells which files were fetched since it was last called.
 */
using GameCore;
using Vyr.Engine;

namespace Client.Tests.Startup;

/// <summary>Whatever happens on the way, the player is told and can go on, and nothing that was whole is lost.</summary>
public sealed class DisturbedStartUpTests : StartUpTest
{
    private string CachedNews => Assert.Single(Directory.GetFiles(BundleCache.Folder, News + "@*"));

    [Fact]
    public void ABundleThatBreaksOffIsFetchedAgain()
    {
        // Promises the full length but sends only half before cutting the connection, so the
        // client can tell that the bundle is incomplete.
        Disturbed[News] = async (context, bytes) =>
        {
            context.Response.ContentLength64 = bytes.Length;
            await context.Response.OutputStream.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
            context.Response.Abort();
            return [];
        };
        // The alert is counted before this runs, so the first retry fails again and the second one
        // succeeds.
        Player.Before = () => _ = Player.Alerts.Count == 2 && Disturbed.Remove(News);
        Assert.True(Start());
        Assert.Equal(2, Player.Alerts.Count);
        Assert.Equal("The lamp is lit.", Read("News/Today.txt"));
    }

    [Fact]
    public void ABundleIsFetchedWhenTheDiskHasRoomAgain()
    {
        // A file with the folder's name keeps the cache folder from being created.
        File.WriteAllText(BundleCache.Folder, "Something in the way.");
        Player.Before = () => _ = Player.Alerts.Count == 2 && TryDelete(BundleCache.Folder);
        Assert.True(Start());
        Assert.Equal(2, Player.Alerts.Count);
        Assert.Equal("The lamp is lit.", Read("News/Today.txt"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheGameGoesOnWithoutABundleThatTheServerLacks(bool isAltered)
    {
        var file = PathOf($"res/{AppInfo.Platform.ToLowerInvariant()}/{News}");
        if (isAltered)
            File.AppendAllText(file, "?");
        else
            File.Delete(file);
        Assert.True(Start());
        Assert.Single(Player.Alerts);
        Assert.Null(Read("News/Today.txt"));
        Assert.Equal("Harbour", Read("Signs/Harbour.txt"));
    }

    [Fact]
    public void ABundleThatWasDamagedOnTheDeviceIsFetchedAgain()
    {
        Start();
        File.AppendAllText(CachedNews, "?");
        TakeDownloads();
        Assert.True(Start());
        Assert.Contains(News, TakeDownloads());
        Assert.Equal("The lamp is lit.", Read("News/Today.txt"));
    }

    [Fact]
    public void WhatCameDamagedWithTheProgramIsFetchedOnce()
    {
        Ship();
        File.AppendAllText(Path.Combine(AppFolders.Shipped, AppInfo.Platform.ToLowerInvariant(), News), "?");
        foreach (var isFirst in new[] { true, false })
        {
            Assert.True(Start());
            var downloads = TakeDownloads();
            // Only the damaged bundle is fetched, and only on the first start; the second start
            // finds a whole copy on the device.
            Assert.Equal((isFirst, false), (downloads.Contains(News), downloads.Contains(Signs)));
            Assert.Equal(("The lamp is lit.", "Harbour"), (Read("News/Today.txt"), Read("Signs/Harbour.txt")));
        }

        Assert.Empty(Player.Alerts);
    }

    [Fact]
    public void NewGameDataThatCannotBeReadLeaveTheOldInUse()
    {
        Start();
        PublishGameData(2);
        // Without its last 40 bytes the file still arrives, but can't be read.
        File.WriteAllBytes(PathOf("setting.dat"), File.ReadAllBytes(PathOf("setting.dat"))[..^40]);
        Assert.True(Start());
        Assert.Equal(2, Player.Alerts.Count);
        Assert.Equal("1", GameData.GetString(1));

        PublishGameData(2);
        Assert.True(Start());
        Assert.Equal("2", GameData.GetString(1));
    }

    /// <summary>They can still be read, and nobody would notice a wrong price.</summary>
    [Fact]
    public void GameDataThatWereChangedOnTheDeviceAreFetchedAgain()
    {
        Start();
        PublishGameData(2);
        // The device's copy becomes readable data of version 2 while the server goes back to 1, so
        // being readable can't be enough for using it.
        File.Copy(PathOf("setting.dat"), Path.Combine(DeviceFolder, "settings.bytes"), overwrite: true);
        PublishGameData(1);
        Assert.True(Start());
        Assert.Equal("1", GameData.GetString(1));
    }

    [Fact]
    public void GameDataThatCannotBeKeptAreUsedAllTheSame()
    {
        // A folder with the file's name blocks the saving, so this start uses the data without
        // keeping them and the next has to download them again.
        Directory.CreateDirectory(Path.Combine(DeviceFolder, "settings.bytes"));
        Assert.True(Start());
        Assert.Equal("1", GameData.GetString(1));
        TakeDownloads();
        Assert.True(Start());
        Assert.Contains("setting.dat", TakeDownloads());
    }

    [Fact]
    public void ASilentServerIsGivenUp()
    {
        // The answer takes four seconds, longer than the timeout set below.
        Disturbed["path_setting.json"] = async (_, bytes) =>
        {
            await Task.Delay(4000);
            return bytes;
        };
        Assert.False(Start(option => option.AssetBundleDownloadTimeout = 1));
        Assert.Single(Player.Alerts);
    }

    [Fact]
    public void WithoutAServerThePlayerIsTold()
    {
        Assert.False(Start(option => (option.PathSettingUrl, option.AssetBundleDownloadTimeout) = ("http://127.0.0.1:9/path_setting.json", 1)));
        Assert.Single(Player.Alerts);
    }

    /// <summary>
    /// File.Delete returns nothing, so this wraps it for use behind &amp;&amp;.
    /// </summary>
    private static bool TryDelete(string file)
    {
        File.Delete(file);
        return true;
    }
}

/*
 * Fills a GameSettingContext from a folder of xml files or from one serialized file, on disk or
 * over http. LoadGameSetting tells the kinds apart by testing the path in a fixed order, then
 * passes the context to the matching loader. Web requests are synchronous like the file reads, and
 * a source that is not found throws.
 */
using System.Diagnostics.CodeAnalysis;
using Norv.Loggers;

namespace GameCore;

/// <summary>Loads the game data of programs without a title scene, from wherever one path says: the server and tools.</summary>
public static class SettingLoader
{
    private const string GuessClientProject = "{GUESS_CLIENT_PROJECT_SETTING}";

    private static readonly string[] ClientProjectFolder = ["client", "Assets", "Resources", "setting", "TW"];

    /// <returns>False only when no path is given.</returns>
    public static bool LoadGameSetting(GameSettingContext context, string? settingPath)
    {
        if (string.IsNullOrEmpty(settingPath))
        {
            Logger.Instance.Warning("The shared-setting-path argument not assign.");
            return false;
        }
        // The whole path has to equal the marker; it is not replaced inside a longer path.
        if (settingPath == GuessClientProject)
        {
            if (!GuessClientProjectSetting(out var folder))
                throw new ArgumentException("Try guess client project setting not found");
            Logger.Instance.Notice("Find client project setting folder: {0}", folder);
            LoadXmlFolder(context, folder);
        }
        else if (Directory.Exists(settingPath))
        {
            Logger.Instance.Notice("Load shared setting folder: {0}", settingPath);
            LoadXmlFolder(context, settingPath);
        }
        else if (File.Exists(settingPath))
        {
            Logger.Instance.Notice("Load shared setting from local path to serialization file: {0}", settingPath);
            using var file = File.OpenRead(settingPath);
            context.LoadFromSerializeStream(file);
        }
        else if (settingPath.StartsWith("http", StringComparison.Ordinal))
        {
            // Reached only if no folder or file on disk has this name. The prefix covers https as
            // well, and its case matters.
            LoadFromWeb(context, settingPath);
        }
        else
        {
            throw new ArgumentException("Unrecognized setting file path: " + settingPath);
        }
        return true;
    }

    /// <summary>Looks for the client project beside the current folder and beside each folder above it.</summary>
    public static bool GuessClientProjectSetting([NotNullWhen(true)] out string? path)
    {
        // From /work/game/server this tries /work/game/server/client/..., then
        // /work/game/client/..., and so on upwards; the nearest match wins. GetDirectoryName gives
        // null at the root, which ends the loop.
        for (var folder = Environment.CurrentDirectory; !string.IsNullOrEmpty(folder); folder = Path.GetDirectoryName(folder))
        {
            path = PathCombine([folder, .. ClientProjectFolder]);
            if (Directory.Exists(path))
                return true;
        }
        path = null;
        return false;
    }

    private static string PathCombine(params string[] parts) => Path.Combine(parts);

    private static void LoadXmlFolder(GameSettingContext context, string folder)
    {
        if (!Directory.Exists(folder))
            throw new ArgumentException("Argument shared-setting-path not found: " + folder);
        // Each file is closed as soon as LoadXmlStream returns, so a step must have read all it
        // needs by then.
        context.LoadFromXmlFiles(step =>
        {
            using var file = File.OpenRead(Path.Combine(folder, step.FileName));
            step.LoadXmlStream(file);
        });
    }

    private static void LoadFromWeb(GameSettingContext context, string address)
    {
        using var http = new HttpClient();
        // The ending alone decides: these two mean one serialized file, anything else a folder of
        // xml files. It is tested before the query is added, since the address no longer ends that
        // way afterwards.
        if (address.EndsWith(".bytes", StringComparison.Ordinal) || address.EndsWith(".dat", StringComparison.Ordinal))
        {
            // A new address each time, so that no cache on the way answers with an old file.
#pragma warning disable RS0030 // Only gets past caches.
            address += "?v=" + DateTime.Now.Ticks;
#pragma warning restore RS0030
            Logger.Instance.Notice("Load shared setting from web path to serialization file: {0}", address);
            Get(http, new(address), context.LoadFromSerializeStream);
            return;
        }
        Logger.Instance.Notice("Load shared setting from web path to xml files: {0}", address);
        context.LoadFromXmlFiles(step =>
        {
            // Extending Path instead of the text keeps a query behind the file name: path /data
            // becomes /data/main_flag.xml and the query stays.
            var file = new UriBuilder(address);
            file.Path += "/" + step.FileName;
            Get(http, file.Uri, step.LoadXmlStream);
        });
    }

    private static void Get(HttpClient http, Uri address, Action<Stream> read)
    {
        // ResponseHeadersRead returns before the body has arrived, so the body is streamed into
        // the reader, which must finish before the response is disposed.
        using var response = http.Send(new(HttpMethod.Get, address), HttpCompletionOption.ResponseHeadersRead);
        // Throws on an error status, so that an error page is never parsed as game data.
        response.EnsureSuccessStatusCode();
        using var body = response.Content.ReadAsStream();
        read(body);
    }
}

using System.Collections;
using System.Diagnostics;
using GameCore;
using Norv.AssetBundles;
using Vyr.Engine;
using AssetSource = Vyr.Net.AssetSource;
using static ProjectUtilities.Utility;

namespace Assets.GameStartLoadSpace;

/// <summary>
/// Brings everything to this machine that the game shows: finds out what is new on the server, asks the player once for
/// all of it, downloads it and reads the game data.
/// </summary>
public partial class GameBundleLoad
{
    private readonly AssetBundleManager Manager = AssetBundleManager.Instance;
    private readonly ServerOption Option = GData.Instance.GetRequiredService<ServerOption>();

    private ICallInfo? CallInfo;
    private LocalStringSetting LocalString = null!;

    public IEnumerator CheckLoadSettingsAndBundle(
        Component host, LocalStringSetting localString, LoadSettingFromSerializeUriInfoData? settingInfo, ICallInfo? callInfo)
    {
        (CallInfo, LocalString) = (callInfo, localString);
        // Game data that are here already are read while the bundles are looked up.
        var reading = settingInfo?.Buffer != null ? host.StartRoutine(ReadSettings(settingInfo)) : null;
        var missing = new List<BundleMeta>();
        if (Option.AssetLoaderSource != AssetSource.AssetDatabase)
        {
            if (!Manager.IsManifestReady)
                yield return Watch(DownloadManifest(Option.AssetBundleUrl, Option.AssetBundleDownloadTimeout), nameof(DownloadManifest));
            yield return Watch(OpenBundles(name => Manager.GetBundleUri(name)!), nameof(OpenBundles));
            // What came damaged with the program may have been fetched before.
            yield return OpenBundles(OnServer);
            missing.AddRange(Manager.AllBundleNames.Where(name => !Manager.IsOpen(name)).Select(name => new BundleMeta(OnServer(name), name)));
            EngineLog.Info($"Require Download Bundle Count: {missing.Count}");
        }

        var sizes = new Dictionary<string, long>();
        yield return Watch(RequestBundleSize(host, missing, sizes), nameof(RequestBundleSize));
        // Before the player is asked anything, so that only one thing speaks to them at a time.
        if (reading != null)
            yield return reading;
        var settingsSize = settingInfo is { Buffer: null } ? settingInfo.FileSize : 0;
        var total = sizes.Values.Sum() + settingsSize;
        if (total > 0)
        {
            yield return AskForDownload(total);
            if (settingsSize > 0)
                yield return GameSettingLoadExtend.DownloadSettings(localString, settingInfo!, settingsSize, total, callInfo);
            yield return Watch(DownloadBundle(host, missing, settingsSize, total), nameof(DownloadBundle));
        }

        callInfo?.SetProgess(1);
        if (reading == null && settingInfo != null)
            yield return ReadSettings(settingInfo);
    }

    private IEnumerator ReadSettings(LoadSettingFromSerializeUriInfoData info) =>
        GameSettingLoadExtend.LoadSerializeSettingDetailFromInfo(LocalString, GData.Instance.GetRequiredService<GameSettingContext>(), info, CallInfo);

    private IEnumerator AskForDownload(long total)
    {
        CallInfo.ShowDownload(LocalString, 0, total);
        if (CallInfo == null)
            yield break;
        yield return CallInfo.SetBarShow();
        yield return GameStartLoad.Tell(LocalString.Format(45, ToHumanReadableDataSize(total)), LocalString, CallInfo);
        yield return CallInfo.SetLoadingInfoShow();
    }

    /// <summary>Opens what lies on this machine already. What turns out to be damaged there counts as missing.</summary>
    private IEnumerator OpenBundles(Func<string, string> addressOf)
    {
        var requests = Manager.AllBundleNames.Where(name => !Manager.IsOpen(name) && IsHere(name, addressOf(name)))
            .ToDictionary(name => name, name => BundleRequest.Get(addressOf(name), Manager.GetBundleHash(name)));
        foreach (var (name, request) in requests)
        {
            yield return request;
            if (request.Bundle != null)
                Manager.Open(name, request.Bundle);
        }
    }

    private bool IsHere(string name, string address) =>
        !address.StartsWith("http", StringComparison.Ordinal) || BundleCache.VersionsOf(name).Contains(Manager.GetBundleHash(name));

    private string OnServer(string name) => Manager.BaseDownloadingURL + name;

    private static IEnumerator Watch(IEnumerator step, string name)
    {
        var start = Stopwatch.GetTimestamp();
        yield return step;
        EngineLog.Info($"Wait {name}: {Stopwatch.GetElapsedTime(start)}");
    }

    private readonly record struct BundleMeta(string Uri, string Name);
}

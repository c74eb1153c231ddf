using System.Collections;
using Norv.Utilities;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>Finding, fetching and reading the game data's file on a server.</summary>
public static partial class GameSettingLoadExtend
{
    private const int Attempts = 3;

    private static int Timeout => GData.Instance.GetRequiredService<ServerOption>().AssetBundleDownloadTimeout;

    /// <summary>Asks which version of the game data the server has. Calls back once, with the version or the error.</summary>
    public static IEnumerator GetAndSetSettingsVer(string settingsUrl, Action<string, string> callOutVer)
    {
        var address = Fresh(ServerOption.SettingToVerPatch(settingsUrl));
        var error = "";
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            using var request = WebRequest.Get(address, Timeout);
            yield return request;
            if (request.Error == null)
            {
                callOutVer(request.Text, "");
                yield break;
            }

            error = $"Load SettingVersion fail with url. {address}:{request.Error}";
        }

        callOutVer("", error);
    }

    /// <summary>
    /// Looks for the server's version of the game data: the copy that this device kept, else one that ships with the
    /// program. If it is neither, only the size of the download is found out.
    /// </summary>
    public static IEnumerator LoadSerializeSettingDetailToInfo(
        LocalStringSetting localString, string settingsUrl, LoadSettingFromSerializeUriInfoData info, ICallInfo? callInfo)
    {
        info.Url = settingsUrl;
        callInfo?.SetInfo(localString.GetString(37));
        var error = "";
        yield return GetAndSetSettingsVer(settingsUrl, (version, problem) => (info.SettingVer, error) = (version, problem));
        if (error.Length > 0)
            yield return GameStartLoad.StopWith(localString.Format(38, error), localString, callInfo);
        if (KeptSettings.TryRead(out var keptVersion, out var kept) && keptVersion == info.SettingVer)
        {
            (info.Buffer, info.LoadFromFileSuccess) = (kept, true);
            yield break;
        }

        yield return TakeShipped(info);
        if (info.Buffer != null)
            yield break;
        using var head = WebRequest.Head(Fresh(settingsUrl), Timeout);
        yield return head;
        info.FileSize = head.ReadLength();
    }

    /// <summary>Downloads the file into the record.</summary>
    /// <param name="settingsUseSize">Bytes of this file, as the player was told.</param>
    /// <param name="totalSize">Bytes of everything that is downloaded.</param>
    public static IEnumerator DownloadSettings(
        LocalStringSetting localString, LoadSettingFromSerializeUriInfoData info, long settingsUseSize, long totalSize, ICallInfo? callInfo)
    {
        using var request = WebRequest.Get(Fresh(info.Url), Timeout);
        while (!request.IsDone)
        {
            Report(request.Progress);
            yield return null;
        }

        Report(1);
        if (request.Error != null)
        {
            yield return GameStartLoad.StopWith(
                $"Download setting error: {request.ResponseCode}, {request.Error}", localString, callInfo);
        }

        info.Buffer = request.Bytes;

        void Report(float share) =>
            callInfo.ShowDownload(localString, (long)(share * settingsUseSize), totalSize);
    }

    /// <summary>An address that no cache knows.</summary>
    internal static string Fresh(string address) => $"{address}?v={DateTimeUtility.Timestamp}";

    /// <summary>The length that a server announced; 1 if it did not, so that there still is something to fetch.</summary>
    internal static long ReadLength(this WebRequest head)
    {
        if (long.TryParse(head.Header("Content-Length"), out var length))
            return length;
        EngineLog.Warning($"Try parse content-length in header fail. {head.Address}");
        return 1;
    }

    internal static void ShowDownload(this ICallInfo? callInfo, LocalStringSetting localString, long done, long total)
    {
        callInfo?.SetInfo(localString.Format(
            44, ProjectUtilities.Utility.ToHumanReadableDataSize(done), ProjectUtilities.Utility.ToHumanReadableDataSize(total)));
        callInfo?.SetProgess((float)done / total);
    }

    private static IEnumerator TakeShipped(LoadSettingFromSerializeUriInfoData info)
    {
        var file = Path.Combine(AppFolders.Shipped, info.Url[(info.Url.LastIndexOf('/') + 1)..]);
        using var version = WebRequest.Get(new Uri(ServerOption.SettingToVerPatch(file)).AbsoluteUri);
        yield return version;
        if (version.Error != null || version.Text != info.SettingVer)
            yield break;
        using var shipped = WebRequest.Get(new Uri(file).AbsoluteUri);
        yield return shipped;
        if (shipped.Error == null)
            info.Buffer = shipped.Bytes;
        else
            EngineLog.Warning($"Download setting error: {shipped.Address}: {shipped.Error}");
    }
}

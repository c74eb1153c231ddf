using System.Collections;
using System.Text.Json;
using Norv.Utilities;
using Vyr.Engine;
using Vyr.Startup;

namespace Assets.GameStartLoadSpace;

/// <summary>Fetches the document that names the servers and all other addresses, unless the servers are being looked after.</summary>
public class GamePathSettingLoad
{
    private const string ProjectFolder = "Assets/";
    private const string ShippedFolder = "StreamingAssetsPath/";

    public IEnumerator PathSettingLoad(LocalStringSetting localString, ICallInfo? callInfo)
    {
        var option = GData.Instance.GetRequiredService<ServerOption>();
        callInfo?.SetInfo(localString.GetString(11));
        var problem = "";
        yield return OwnServer.Connect(option, error => problem = error);
        if (problem.Length > 0)
        {
            // They belong to the window that can play.
            Preferences.Close();
            yield return GameStartLoad.StopWith(problem, localString, callInfo);
        }

        var pattern = option.PathSettingUrl;
        if (pattern.StartsWith(ProjectFolder, StringComparison.Ordinal))
            yield return GameStartLoad.StopWith("NonEditor Use Assets/.", localString, callInfo);

        // Who comes back to the title from a lost line would otherwise lose the game, too.
        using var request = WebRequest.Get(GetAddress(pattern), option.AssetBundleDownloadTimeout, insists: true);
        yield return request;
        ServerOption.PathSetting? setting = null;
        if (request.Error is { } error || !TryRead(request.Text, out setting, out error))
        {
            EngineLog.Warning($"Path setting: {error}");
            yield return GameStartLoad.StopWith(localString.Format(12, error), localString, callInfo);
        }

        if (!string.IsNullOrEmpty(setting!.MaintainMessage) && !MaintainModePassportUtility.HasMaintainModePassport())
            yield return GameStartLoad.StopWith(setting.MaintainMessage, localString, callInfo);
        option.LoadPathSetting(setting);
        yield return Wait.EndOfFrame;
    }

    /// <summary>The document of this system, past every cache; or the one that ships with the program.</summary>
    private static string GetAddress(string pattern) => pattern.StartsWith(ShippedFolder, StringComparison.Ordinal)
        ? new Uri(Path.Combine(AppFolders.Shipped, pattern.Replace(ShippedFolder, ""))).AbsoluteUri
        : GameSettingLoadExtend.Fresh(string.Format(pattern, 1, AppInfo.Platform));

    private static bool TryRead(string text, out ServerOption.PathSetting? setting, out string problem)
    {
        (setting, problem) = (null, "path setting json deserialize is null");
        try
        {
            setting = PlainJson.Read<ServerOption.PathSetting>(text);
        }
        catch (JsonException error)
        {
            problem = error.Message;
        }

        return setting != null;
    }
}

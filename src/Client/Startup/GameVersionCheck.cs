/*
 * Compares the program's version with the one the path settings require and, where they differ,
 * holds the start-up for good behind an alert whose button opens the store.
 */
using System.Collections;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>Sends players of an outdated program to the store. Only phones have one.</summary>
public class GameVersionCheck
{
    public IEnumerator VersionCheck(LocalStringSetting localString, ICallInfo? callInfo)
    {
        var option = GData.Instance.GetRequiredService<ServerOption>();
        var platform = GData.Instance.GetRequiredService<PlatformNative>();
        yield return null;
        if (!option.DetectVersion || !platform.IsPhone)
            yield break;
        callInfo?.SetInfo(localString.GetString(21));
        var setting = option.PathSettingData
            ?? throw new InvalidOperationException("VersionCheck DetectVersion require path setting loaded.");
        // Equality decides, not order: with 1.2 required, 1.3 is stopped just as 1.1 is.
        if (platform.VersionName == setting.RequireAppVerName)
            yield break;
        callInfo?.SetAlert(localString.Format(112, setting.RequireAppVerName), localString.GetString(113), () => OpenAppStore(setting.AppUpdateUrl));
        // Going to the store doesn't release the routine, so GameStartLoad.Run never gets to the
        // game data. Without a callInfo it waits here just the same, with nothing shown.
        yield return GameStartLoad.Forever;
    }

    private static void OpenAppStore(string address)
    {
        if (string.IsNullOrEmpty(address))
            EngineLog.Warning("OpenAppStore break with PathSettingData.AppUpdateUrl empty.");
        else
            Browser.Open(address);
    }
}

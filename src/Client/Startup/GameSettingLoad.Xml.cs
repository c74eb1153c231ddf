/*
 * Fills the game data from XML, one table at a time, out of built-in resources or a server folder.
 * SettingLoad clears SettingContext and then picks one of the two methods. Each walks the steps
 * that the context hands out, feeds every step its bytes and calls OnLoadFinished after the last.
 */
using System.Collections;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

public partial class GameSettingLoad
{
    /// <summary>One built-in resource for each table.</summary>
    private IEnumerator LoadSettingFromXmlResources(LocalStringSetting localString, ICallInfo? callInfo)
    {
        var watch = new LoadWatch();
        // Asked for all at once: one after the other would cost a frame each.
        var loads = SettingContext.LoadFromXmlFilesWithoutCallFinished()
            .Select(step => ServerOption.SETTING_RES_PATH + Path.GetFileNameWithoutExtension(step.FileName))
            .Select(path => (Path: path, Request: Asset.LoadAsync<TextAsset>("Assets/Resources/" + path))).ToArray();
        foreach (var step in SettingContext.LoadFromXmlFilesWithoutCallFinished())
        {
            // The index must count from 0 in the order of the first pass, which only collected
            // file names; this second pass does the reading.
            var (path, load) = loads[step.Index];
            yield return load;
            if (load.Result == null)
                yield return GameStartLoad.StopWith("Setting resource not found:" + path, localString, callInfo);
            // Relies on StopWith not letting the routine go on, as the result would be null here.
            step.LoadXmlStream(new MemoryStream(load.Result!.Bytes));
            callInfo?.SetInfo(localString.Format(31, step.Index + 1, step.Total, step.FileName));
        }

        SettingContext.OnLoadFinished();
        watch.Log(nameof(LoadSettingFromXmlResources));
    }

    /// <summary>One file for each table, from a folder on a server.</summary>
    private IEnumerator LoadSettingFromXmlUriBase(LocalStringSetting localString, ICallInfo? callInfo)
    {
        var watch = new LoadWatch();
        // One slash at the end, whatever the option holds: "data" and "data//" both become
        // "data/".
        var folder = Option.SettingUrl.TrimEnd('/') + "/";
        foreach (var step in SettingContext.LoadFromXmlFilesWithoutCallFinished())
        {
            // Made and disposed within each step, so one file is fetched at a time and the timeout
            // is handed over anew for each.
            using var request = WebRequest.Get(folder + step.FileName, Option.AssetBundleDownloadTimeout);
            yield return request;
            if (request.Error != null)
                yield return GameStartLoad.StopWith($"Http Request to xml fail: {request.Error}\n{request.Address}", localString, callInfo);
            // A request can succeed with an empty body, which the check for an error lets through.
            if (request.Bytes.Length == 0)
                yield return GameStartLoad.StopWith("Setting data is null:" + request.Address, localString, callInfo);
            step.LoadXmlStream(new MemoryStream(request.Bytes));
            callInfo?.SetInfo(localString.Format(32, step.Index + 1, step.Total, step.FileName));
        }

        SettingContext.OnLoadFinished();
        watch.Log(nameof(LoadSettingFromXmlUriBase));
    }
}

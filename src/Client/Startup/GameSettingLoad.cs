using System.Collections;
using System.Diagnostics;
using GameCore;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>
/// Loads the game data from where the options say. A file on a server is only looked up here: it is downloaded with the
/// pictures, so that the player is asked once.
/// </summary>
public partial class GameSettingLoad
{
    private readonly GameSettingContext SettingContext = GData.Instance.GetRequiredService<GameSettingContext>();
    private readonly ServerOption Option = GData.Instance.GetRequiredService<ServerOption>();

    /// <summary>The file on the server; nothing if the game data are loaded already.</summary>
    public LoadSettingFromSerializeUriInfoData? SettingLoadInfo { get; private set; }

    public IEnumerator SettingLoad(LocalStringSetting localString, ICallInfo? callInfo)
    {
        SettingContext.Clear();
        return Option.SettingSource switch
        {
            SettingSource.LocalResourcesXmlFiles => LoadSettingFromXmlResources(localString, callInfo),
            SettingSource.LocalResourcesSerializeFile => LoadSettingFromSerializeResources(localString, callInfo),
            SettingSource.WebPathOfXmlFiles => LoadSettingFromXmlUriBase(localString, callInfo),
            SettingSource.WebPathOfSerializeFile or SettingSource.FromPathSettingOfSerializeFile => FindSettingFile(localString, callInfo),
            var unknown => throw new ArgumentException("Unknow setting source type: " + unknown),
        };
    }

    /// <summary>Fetches and reads the server's file in one go, without asking: for those who need no bundles.</summary>
    public IEnumerator LoadSettingFromSerializeUri(LocalStringSetting localString, ICallInfo? callInfo)
    {
        yield return FindSettingFile(localString, callInfo);
        var info = SettingLoadInfo!;
        var size = info.Buffer?.Length ?? info.FileSize;
        yield return GameSettingLoadExtend.DownloadSettings(localString, info, size, size, callInfo);
        SettingContext.Clear();
        yield return GameSettingLoadExtend.LoadSerializeSettingDetailFromInfo(localString, SettingContext, info, callInfo);
    }

    private IEnumerator FindSettingFile(LocalStringSetting localString, ICallInfo? callInfo)
    {
        SettingLoadInfo = new LoadSettingFromSerializeUriInfoData();
        yield return GameSettingLoadExtend.LoadSerializeSettingDetailToInfo(localString, Option.SettingUrl, SettingLoadInfo, callInfo);
    }

    private IEnumerator LoadSettingFromSerializeResources(LocalStringSetting localString, ICallInfo? callInfo)
    {
        const string resource = "settings";
        var watch = new LoadWatch();
        callInfo?.SetInfo(localString.GetString(33));
        var load = Asset.LoadAsync<TextAsset>("Assets/Resources/" + resource);
        yield return load;
        if (load.Result == null)
            yield return GameStartLoad.StopWith("Setting resource not found: " + resource, localString, callInfo);
        Exception? problem = null;
        yield return GameSettingLoadExtend.ReadWithProgress(SettingContext, load.Result!.Bytes, localString, callInfo, error => problem = error);
        if (problem != null)
            yield return GameStartLoad.StopWith(localString.Format(36, problem.Message), localString, callInfo);
        watch.Log(nameof(LoadSettingFromSerializeResources));
    }

    /// <summary>Tells developers what a load costs.</summary>
    private sealed class LoadWatch
    {
        private readonly long _start = Stopwatch.GetTimestamp();
        private readonly long _memory = GC.GetTotalMemory(false);

        public void Log(string load) =>
            EngineLog.Info($"{load}: {new { Elapsed = Stopwatch.GetElapsedTime(_start), Mem = GC.GetTotalMemory(false) - _memory }}");
    }
}

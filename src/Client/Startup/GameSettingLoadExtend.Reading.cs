using System.Collections;
using GameCore;
using Norv.Settings;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

public static partial class GameSettingLoadExtend
{
    /// <summary>The version of the game data in memory.</summary>
    public static string SettingVerCache { get; set; } = "";

    /// <summary>
    /// Reads the file into the game data, and keeps it on this device. If it is damaged, the player is told, and the game
    /// goes on with what the device kept before.
    /// </summary>
    public static IEnumerator LoadSerializeSettingDetailFromInfo(
        LocalStringSetting localString, GameSettingContext settings, LoadSettingFromSerializeUriInfoData info, ICallInfo? callInfo)
    {
        while (true)
        {
            Exception? problem = null;
            yield return ReadWithProgress(settings, info.Buffer ?? [], localString, callInfo, error => problem = error);
            if (problem == null)
                break;
            if (info.LoadFromFileSuccess)
                KeptSettings.Forget();
            if (!KeptSettings.TryRead(out var version, out var kept))
                yield return GameStartLoad.StopWith(localString.Format(36, problem.Message), localString, callInfo);
            yield return GameStartLoad.Tell(localString.Format(39, problem.Message), localString, callInfo);
            settings.Clear();
            info = new() { SettingVer = version, Buffer = kept, LoadFromFileSuccess = true };
        }

        if (!info.LoadFromFileSuccess)
            KeptSettings.Write(info.SettingVer, info.Buffer!);
        SettingVerCache = info.SettingVer;
    }

    /// <summary>Reads beside the frames and says how far it is.</summary>
    internal static IEnumerator ReadWithProgress(
        GameSettingContext settings, byte[] buffer, LocalStringSetting localString, ICallInfo? callInfo, Action<Exception> onError)
    {
        yield return LoadSerializeSettingDetailProgress(
            settings, buffer, share => callInfo?.SetInfo(localString.Format(35, share < 1 ? (share * 100).ToString("F2") : "100")), onError);
    }

    /// <summary>Reads the game data on a thread of its own. Nobody else may use them until this has ended.</summary>
    public static IEnumerator LoadSerializeSettingDetailProgress(
        SettingContext settings, byte[] buffer, Action<float> setProgress, Action<Exception> onError)
    {
        using var stream = new MemoryStream(buffer);
        var reading = Task.Run(() => settings.LoadFromSerializeStream(stream));
        while (!reading.IsCompleted)
        {
            setProgress((float)stream.Position / Math.Max(buffer.Length, 1));
            yield return Wait.EndOfFrame;
        }

        setProgress(1);
        yield return null;
        if (reading.Exception?.InnerException is not { } error)
            yield break;
        EngineLog.Warning($"Load setting error: {error}");
        onError(error);
    }
}

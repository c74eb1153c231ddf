/*
 * Compares the version of the server's game data with the cached one and, if they differ,
 * downloads the data and refills the shared settings. StartCheckLoad runs CheckLoad as a routine
 * on the given component, and CheckLoadComplete lets the panel's owner put off closing until that
 * routine ends. Replace tries the bytes on a separate context before it touches the shared one.
 */
using System.Collections;
using Assets.GameStartLoadSpace;
using GameCore;
using Norv.Settings;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>
/// Looks for newer game data each time the loading panel shows, which stays until that is done. Data that can't be read
/// leave those in use as they are.
/// </summary>
internal sealed class CheckSettingLoad(Component runner)
{
    private static readonly SettingSource[] Watched = [SettingSource.WebPathOfSerializeFile, SettingSource.FromPathSettingOfSerializeFile];

    private readonly ServerOption ServerOption = GData.Instance.GetRequiredService<ServerOption>();
    private readonly GameSettingContext Settings = GData.Instance.GetRequiredService<GameSettingContext>();
    private Routine? _check;

    /// <summary>
    /// True also while no check was ever started, as with a source outside Watched, so the panel
    /// isn't held up for nothing.
    /// </summary>
    public bool CheckLoadComplete => _check is not { IsRunning: true };

    public void StartCheckLoad()
    {
        if (CheckLoadComplete && Watched.Contains(ServerOption.SettingSource))
            _check = runner.StartRoutine(CheckLoad());
    }

    public void Stop() => _check?.Stop();

    private IEnumerator CheckLoad()
    {
        var (version, error) = ("", "");
        yield return GameSettingLoadExtend.GetAndSetSettingsVer(ServerOption.SettingUrl, (found, problem) => (version, error) = (found, problem));
        if (error.Length > 0)
        {
            EngineLog.Error(error);
            yield break;
        }

        if (version == GameSettingLoadExtend.SettingVerCache)
            yield break;
        using var request = WebRequest.Get(GameSettingLoadExtend.Fresh(ServerOption.SettingUrl), ServerOption.AssetBundleDownloadTimeout);
        yield return request;
        if (request.Error != null)
        {
            EngineLog.Error($"Download setting error: {request.ResponseCode}: {request.Error}");
            yield break;
        }

        yield return Wait.EndOfFrame;
        // The kept copy and the cached version follow only a successful swap; after a failure the
        // old version stays cached, so a later check tries again.
        if (!Replace(request.Bytes))
            yield break;
        KeptSettings.Write(version, request.Bytes);
        GameSettingLoadExtend.SettingVerCache = version;
    }

    private bool Replace(byte[] data)
    {
        try
        {
            // Tried out first: a load that breaks off half-way would leave the game with half its data.
            var trial = new GameSettingContext((SettingContextOptions<GameSettingContext>)Settings.Options);
            trial.LoadFromSerializeStream(new MemoryStream(data));
        }
        catch (Exception error)
        {
            EngineLog.Error($"The new game data can't be read; the old stay in use. {error.Message}");
            return false;
        }

        // The same instance is refilled, so whoever holds it sees the new data. No yield lies
        // between emptying and filling, so this routine never pauses with the tables empty.
        Settings.Clear();
        Settings.LoadFromSerializeStream(new MemoryStream(data));
        return true;
    }
}

using System.Collections;
using Norv.Utilities;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>What every load of the game data's file needs.</summary>
public static partial class GameSettingLoadExtend
{
    private const int Attempts = 3;

    /// <summary>The version of the game data in memory.</summary>
    public static string SettingVerCache { get; set; } = "";

    /// <summary>Asks which version of the game data the server has. Calls back once, with the version or the error.</summary>
    public static IEnumerator GetAndSetSettingsVer(string settingsUrl, Action<string, string> callOutVer)
    {
        var address = $"{ServerOption.SettingToVerPatch(settingsUrl)}?v={DateTimeUtility.Timestamp}";
        var error = "";
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            using var request = WebRequest.Get(address);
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
}

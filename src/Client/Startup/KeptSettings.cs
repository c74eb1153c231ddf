using Norv.Utilities;
using Vyr.Engine;

namespace Assets.GameStartLoadSpace;

/// <summary>The last good game data, kept on this device so that only newer ones are downloaded.</summary>
internal static class KeptSettings
{
    private const string SettingVerKey = "SettingVerKey";
    private const string SettingSumKey = "SettingSumKey";
    private const string SettingsWriteFileName = "settings.bytes";

    private static string FilePath => Path.Combine(AppFolders.Data, SettingsWriteFileName);

    /// <summary>The kept file and its version; false if there is none that can be used.</summary>
    public static bool TryRead(out string version, out byte[] buffer)
    {
        (version, buffer) = (Preferences.GetText(SettingVerKey), []);
        if (version.Length == 0)
            return false;
        try
        {
            buffer = File.ReadAllBytes(FilePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The kept game data can't be read. {error.Message}");
            return false;
        }

        // Servers name their versions as they like, so none tells whether the file is still whole.
        var sum = Preferences.GetText(SettingSumKey);
        var isWhole = Utility.CalcMD5String(buffer) == sum;
        // Older games have kept none.
        if (!isWhole && sum.Length > 0)
            EngineLog.Warning("The kept game data are not as they were written.");
        return isWhole;
    }

    /// <summary>Keeps a file that was read without a mistake. Without room for it, it is downloaded again next time.</summary>
    public static void Write(string version, byte[] buffer)
    {
        try
        {
            WholeFile.Write(FilePath, buffer);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"Write Settings file fail. {error.Message}");
            return;
        }

        Preferences.Set(SettingSumKey, Utility.CalcMD5String(buffer));
        SetVersion(version);
    }

    /// <summary>The kept file turned out to be damaged.</summary>
    public static void Forget() => SetVersion("");

    private static void SetVersion(string version)
    {
        Preferences.Set(SettingVerKey, version);
        Preferences.Flush();
    }
}

using System.Text;
using GameCore;
using Norv.Settings;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// The tables as the one file that clients read, with its version beside it. Made ahead, neither the practice server nor a
/// player has to wait for it.
/// </summary>
internal static class GameData
{
    /// <summary>Changes with the code that decides what the file looks like.</summary>
    public static string Form { get; } =
        $"{typeof(GameSettingContext).Assembly.ManifestModule.ModuleVersionId} {typeof(SettingContext).Assembly.ManifestModule.ModuleVersionId}";

    /// <param name="hasAll">Else many rows would miss files, and hide the one mistake that leaves these out.</param>
    /// <returns>False if the tables have a mistake. Then no file is left that could pass for them.</returns>
    public static bool Write(ContentFolder content, string target, bool hasAll)
    {
        var tables = Path.Combine(content.Root, "Resources", "setting", "TW");
        var (file, version) = (Path.Combine(target, "setting.dat"), Path.Combine(target, "settingVer.txt"));
        if (!Directory.Exists(tables))
            return true;
        try
        {
            // The game can be played all the same.
            var notes = SettingNotes.Find(tables, out var settings);
            foreach (var note in notes.Concat(hasAll ? new MissingFiles(content, settings).Find() : []))
                EngineLog.Warning(note);
            var stream = new MemoryStream();
            settings.SaveToSerializeStream(stream);
            var bytes = stream.ToArray();
            // In this order: a client that knows the version must not find the file before.
            WholeFile.Write(file, bytes);
            WholeFile.Write(version, Encoding.UTF8.GetBytes(Utility.CalcMD5String(bytes)));
            return true;
        }
        catch (Exception error) when (error is not (IOException or UnauthorizedAccessException))
        {
            EngineLog.Error($"The game data can't be packed:\n{SettingContext.Describe(error)}");
            File.Delete(version);
            File.Delete(file);
            return false;
        }
    }
}

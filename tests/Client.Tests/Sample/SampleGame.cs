/*
 * Finds the content folder and loads the game's tables from it once, at the first use of Settings,
 * for all callers to share.
 */
using GameCore;
using Vyr.Engine;

namespace Client.Tests.Sample;

/// <summary>The game that lies in the content folder.</summary>
internal static class SampleGame
{
    private static readonly Lazy<GameSettingContext> Loaded = new(Load);

    public static string Content { get; } = ContentFolder.FindRoot() ?? throw new DirectoryNotFoundException("content");

    /// <summary>
    /// Built from Content, so it must stay below it: static initializers run in the order of the
    /// text.
    /// </summary>
    public static string Tables { get; } = Path.Combine(Content, "Resources", "setting", "TW");

    public static GameSettingContext Settings => Loaded.Value;

    public static string ReadBundled(string folder, object name) => File.ReadAllText(Path.Combine(Content, "Bundles", folder, name + ".txt"));

    private static GameSettingContext Load()
    {
        var settings = TestGameData.New();
        SettingLoader.LoadGameSetting(settings, Tables);
        return settings;
    }
}

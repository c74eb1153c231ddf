/*
 * Loads the XML tables under content/Resources/setting/TW into one settings object, on the first
 * use of Settings. The content folder is found by walking up from the folder of the test binaries,
 * and Load opens one file for each step the settings ask for.
 */
namespace GameCore.Tests.Sample;

/// <summary>The tables of the sample game, loaded once as the program loads them.</summary>
public static class SampleData
{
    private static readonly Lazy<GameSettingContext> Loaded = new(Load);

    public static GameSettingContext Settings => Loaded.Value;

    public static string Content { get; } = FindContent();

    /// <summary>
    /// Must stay below Content: static initializers run in textual order, and Path.Combine throws
    /// on null.
    /// </summary>
    public static string Tables { get; } = Path.Combine(Content, "Resources", "setting", "TW");

    private static GameSettingContext Load()
    {
        var settings = TestGameData.New();
        settings.LoadFromXmlFiles(step =>
        {
            using var file = File.OpenRead(Path.Combine(Tables, step.FileName));
            step.LoadXmlStream(file);
        });
        return settings;
    }

    private static string FindContent()
    {
        // BaseDirectory ends with a separator, which the first GetDirectoryName merely strips. At
        // the root it returns null, and the search ends with the exception.
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content");
        return Path.Combine(folder, "content");
    }
}

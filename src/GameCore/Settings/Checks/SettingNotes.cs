using Norv.Settings;

namespace GameCore;

/// <summary>
/// Names what the tables say in vain: fields that the game doesn't know, and ids that no row has. A load leaves them out
/// without a word, since older games read newer tables; whoever fills the tables wants to know.
/// </summary>
public static partial class SettingNotes
{
    /// <param name="folder">Holds the tables as XML files.</param>
    /// <param name="settings">What they hold.</param>
    public static string[] Find(string folder, out GameSettingContext settings)
    {
        var (fields, file) = (new List<string>(), "");
        settings = new GameSettingContext(new SettingContextOptions<GameSettingContext>
        {
            XmlSerializerBuilder = (_, serializer) =>
                serializer.UnknownName += (name, place) => fields.Add($"{file}, line {place.LineNumber}: the game knows no {name}."),
        });
        settings.LoadFromXmlFiles(step =>
        {
            file = step.FileName;
            using var table = File.OpenRead(Path.Combine(folder, file));
            step.LoadXmlStream(table);
        });
        return [.. fields, .. FindLostIds(settings)];
    }
}

using System.Text.Json;
using GameCore.MapGameCore;

namespace PracticeServer.Modules.Battle;

/// <summary>The most that a stage's layout can put on the board. One that can't be read has nothing to find.</summary>
public sealed class StageContents
{
    private const int PlayerBirth = 0, EnemyBirth = 1, EnemyReinforcement = 1, FirstObjectEvent = 3;

    /// <summary>In packed content, and in the content's own folders.</summary>
    private static readonly string[] Folders = ["StageInfoVyr", "../Bundles/StageInfoVyr"];

    /// <summary>For each place where an enemy starts, those who may stand there.</summary>
    public List<uint[]> Births { get; } = [];

    /// <summary>Of those, the first choice for each place on the enemy's side, in the order in which a battle numbers them.</summary>
    public List<uint> Enemies { get; } = [];

    public List<uint[]> Reinforcements { get; } = [];

    /// <summary>What lies on the cells. The content of a chest is a special value; that of a find may be its quest.</summary>
    public List<(uint ObjId, uint Content, uint Quest)> Objects { get; } = [];

    public static StageContents Read(StageSetting stage, IEnumerable<string> resourceFolders)
    {
        var contents = new StageContents();
        // With a comma it is no file's name, but the layout itself.
        if (stage.StageInfo.Contains(','))
        {
            contents.ReadRow(stage.StageInfo);
            return contents;
        }
        var name = Path.GetFileName($"{stage.StageInfo}.txt");
        if (resourceFolders.SelectMany(folder => Folders.Select(below => Path.Combine(folder, below, name))).FirstOrDefault(File.Exists) is not { } file)
            return contents;
        var parts = File.ReadAllText(file).Split('#');
        foreach (var birth in Records<Birth>(parts[0]).Where(birth => birth.cBirthType != PlayerBirth))
        {
            contents.Births.Add([birth.uHeroID, birth.uHero2ID, birth.uHero3ID]);
            if (birth.cBirthType == EnemyBirth)
                contents.Enemies.Add(birth.uHeroID);
        }
        foreach (var place in Records<Event>(parts.ElementAtOrDefault(1) ?? ""))
        {
            uint[] values = [.. (place.pParam ?? []).Select(text => uint.TryParse(text, out var value) ? value : 0)];
            // Which of the values names the enemy depends on the event's condition.
            if (place.cEventType == EnemyReinforcement)
                contents.Reinforcements.Add(values);
            else if (place.cEventType >= FirstObjectEvent)
                contents.Objects.Add((values.ElementAtOrDefault(1), values.ElementAtOrDefault(2), place.uCompleteQuest));
        }
        return contents;
    }

    /// <summary>Reads "1-x,y-enemy-…", joined by "#", before the "/". Only enemies appear from a row.</summary>
    private void ReadRow(string births)
    {
        foreach (var birth in births.Split('/')[0].Split('#'))
        {
            if (birth.Split('-') is not ["1", _, var enemy, ..] || !uint.TryParse(enemy, out var id))
                continue;
            Births.Add([id]);
            Enemies.Add(id);
        }
    }

    /// <summary>Like the client, this leaves out what it cannot read.</summary>
    private static List<T> Records<T>(string text)
    {
        List<T> records = [];
        foreach (var piece in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            try
            {
                if (JsonSerializer.Deserialize<T>(piece) is { } record)
                    records.Add(record);
            }
            catch (JsonException)
            {
                continue;
            }
        }
        return records;
    }

    private sealed record Birth(int cBirthType, uint uHeroID, uint uHero2ID, uint uHero3ID);

    private sealed record Event(int cEventType, string[]? pParam, uint uCompleteQuest);
}

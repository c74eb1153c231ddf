/*
 * Measures how much loading game data costs beyond parsing its XML. Compare writes made-up rows to
 * a stream in memory, and CompareSample takes the sample's files. Both hand Report a pair of
 * actions, a full load and a bare read of the same bytes, which Duel then times in turns. All
 * documents are in memory before timing starts, so the disk has no part in the result.
 */
using System.Diagnostics;
using System.Xml;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.SkillGameCore;
using Norv.Settings;

namespace Bench.Settings;

/// <summary>Loads tables of game data against merely reading the same XML.</summary>
internal static class SettingsBench
{
    private const string SampleFolder = "content/Resources/setting/TW";

    private static readonly XmlReaderSettings ReaderSettings = new() { IgnoreComments = true, IgnoreWhitespace = true };

    public static void Run()
    {
        Console.WriteLine("Game data against merely reading its XML: time (goal: at most 2) and bytes allocated by each");
        Compare(MakeRows(8000, id => new StringSetting { id = id, text = $"A line that a player reads, number {id}." }));
        Compare(MakeRows(2000, id => new ItemSetting { Id = id, ItemName = $"Item {id}", PicName = "item_1", ItemFunction = ItemFunction.Money, GetStages = [1, 2, id] }));
        Compare(MakeRows(2000, id => new SkillSetting { Id = id, Name = $"Skill {id}", GroupID = id / 10, ATKScale = 1.25f, CastDistance = 3, StrengthenCostItem = [1, 2, 3] }));
        CompareSample();
        Compare(MakeRows(300, id => new StageSetting { Id = id, StageAreaId = id / 5, Chapter = 1 }));
    }

    private static TSetting[] MakeRows<TSetting>(int count, Func<uint, TSetting> make) =>
        Enumerable.Range(1, count).Select(id => make((uint)id)).ToArray();

    /// <summary>All tables of the sample game, with its indexes and checks.</summary>
    private static void CompareSample()
    {
        // Climbs from the program's folder until the sample lies below. At the root
        // GetDirectoryName returns null, which ends the search with an exception.
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, SampleFolder)))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException(SampleFolder);
        // Keyed by bare file name, since Load looks each file up by the name its step gives; a
        // name without a file throws.
        var files = Directory.GetFiles(Path.Combine(folder, SampleFolder), "*.xml").ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
        var settings = new GameSettingContext(new SettingContextOptions<GameSettingContext>());
        Report("Sample game", files.Count, "files", Load, () =>
        {
            foreach (var file in files.Values)
                Read(new MemoryStream(file));
        });

        // The same context is loaded again on each call, and each file gets a new stream that
        // starts at its beginning.
        void Load() => settings.LoadFromXmlFiles(step => step.LoadXmlStream(new MemoryStream(files[step.FileName])));
    }

    private static void Compare<TSetting>(TSetting[] rows)
        where TSetting : class, ISettingEntry
    {
        const string Node = "row";
        var document = new MemoryStream();
        SettingIO.WriteXmlStream(rows, document, Node);

        Report(typeof(TSetting).Name, rows.Length, "rows", Load, () =>
        {
            document.Position = 0;
            Read(document);
        });

        void Load()
        {
            // Load and read share one stream and leave it at its end, so each must rewind it
            // first.
            document.Position = 0;
            // Counting runs through all the rows, and a lost one stops the measurement instead of
            // making it look faster.
            if (SettingIO.ReadXmlStream<TSetting>(document, Node).Count() != rows.Length)
                throw new InvalidOperationException("Rows are missing.");
        }
    }

    private static void Report(string name, int count, string unit, Action load, Action read)
    {
        // Taken before Duel warms the code up, so it shows what a single early load costs, in
        // elapsed time and not the processor's.
        var first = Stopwatch.StartNew();
        load();
        var firstTime = first.Elapsed;
        var result = Duel.Fight(load, read);
        Console.WriteLine(
            $"{name,-16}{count,6} {unit,-5}{result.Ratio,8:F2}{$"{result.OurBytes} : {result.TheirBytes}",22}   first load {firstTime.TotalMilliseconds:F0} ms");
    }

    private static void Read(Stream document)
    {
        // By default a reader does not close its input, so the shared document can be read again.
        using var reader = XmlReader.Create(document, ReaderSettings);
        while (reader.Read())
        {
            // Fetching the value makes the reader build the string, which a real load needs as
            // well.
            while (reader.MoveToNextAttribute())
                _ = reader.Value;
        }
    }
}

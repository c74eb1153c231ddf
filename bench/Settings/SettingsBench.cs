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
    private static readonly XmlReaderSettings ReaderSettings = new() { IgnoreComments = true, IgnoreWhitespace = true };

    public static void Run()
    {
        Console.WriteLine("Game data against merely reading its XML: time (goal: at most 2) and bytes allocated by each");
        Compare(MakeRows(8000, id => new StringSetting { id = id, text = $"A line that a player reads, number {id}." }));
        Compare(MakeRows(2000, id => new ItemSetting { Id = id, ItemName = $"Item {id}", PicName = "item_1", ItemFunction = ItemFunction.Money, GetStages = [1, 2, id] }));
        Compare(MakeRows(2000, id => new SkillSetting { Id = id, Name = $"Skill {id}", GroupID = id / 10, ATKScale = 1.25f, CastDistance = 3, StrengthenCostItem = [1, 2, 3] }));
        Compare(MakeRows(300, id => new StageSetting { Id = id, StageAreaId = id / 5, Chapter = 1 }));
    }

    private static TSetting[] MakeRows<TSetting>(int count, Func<uint, TSetting> make) =>
        Enumerable.Range(1, count).Select(id => make((uint)id)).ToArray();

    private static void Compare<TSetting>(TSetting[] rows)
        where TSetting : class, ISettingEntry
    {
        const string Node = "row";
        var document = new MemoryStream();
        SettingIO.WriteXmlStream(rows, document, Node);

        var first = Stopwatch.StartNew();
        Load();
        var firstTime = first.Elapsed;
        var result = Duel.Fight(Load, Read);
        Console.WriteLine(
            $"{typeof(TSetting).Name,-16}{rows.Length,6} rows{result.Ratio,8:F2}{$"{result.OurBytes} : {result.TheirBytes}",22}   first load {firstTime.TotalMilliseconds:F0} ms");

        void Load()
        {
            document.Position = 0;
            if (SettingIO.ReadXmlStream<TSetting>(document, Node).Count() != rows.Length)
                throw new InvalidOperationException("Rows are missing.");
        }

        void Read()
        {
            document.Position = 0;
            using var reader = XmlReader.Create(document, ReaderSettings);
            while (reader.Read())
            {
                while (reader.MoveToNextAttribute())
                    _ = reader.Value;
            }
        }
    }
}

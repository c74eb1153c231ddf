using System.Xml;
using System.Xml.Linq;
using GameCore.ActivityLoginGiftGameCore;
using GameCore.DrawCardGameCore;
using GameCore.IAPGameCore;
using GameCore.MapGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using Norv.Settings;

namespace GameCore;

/// <summary>
/// Reads the tables for whoever fills them, who wants to know of all mistakes at once, and of what the tables say in vain:
/// fields that the game doesn't know, ids that no row has, and rows that lack what they need. A load stops at the first
/// mistake, and leaves the rest out without a word, since older games read newer tables.
/// </summary>
public static partial class SettingNotes
{
    /// <param name="folder">Holds the tables as XML files.</param>
    /// <param name="settings">What they hold.</param>
    /// <returns>What they say in vain.</returns>
    /// <exception cref="SettingDataException">It names the mistakes for which a load would refuse them.</exception>
    public static string[] Find(string folder, out GameSettingContext settings)
    {
        var (file, fields, mistakes) = ("", new List<string>(), new List<string>());
        var (misread, lines, hasAllRows) = (new HashSet<object>(), new Dictionary<object, int>(), true);
        var (rows, unreadable) = (new List<object>(), new List<(object Row, string Name, XmlException Place)>());
        settings = new GameSettingContext(new SettingContextOptions<GameSettingContext>
        {
            XmlSerializerBuilder = (type, serializer) =>
            {
                if (type == typeof(DrawCardSetting))
                    serializer.RecordFound += (row, place) => lines[row] = place.LineNumber;
                serializer.RecordFound += (row, _) => rows.Add(row);
                serializer.UnknownName += (name, place) => fields.Add($"{file}, line {place.LineNumber}: the game knows no {name}.");
                serializer.StrayText += place =>
                {
                    // Mostly a row that has lost its first sign.
                    mistakes.Add($"{file}, line {place.LineNumber}: text outside a row.");
                    hasAllRows = false;
                };
                serializer.UnreadableValue += (row, name, place) => unreadable.Add((row, name, place));
            },
        });
        foreach (var step in settings.LoadFromXmlFilesWithoutCallFinished())
        {
            file = step.FileName;
            rows.Clear();
            unreadable.Clear();
            string[] refusal = [];
            try
            {
                using var table = File.OpenRead(Path.Combine(folder, file));
                step.LoadXmlStream(table);
                // A load passes over a value that is written twice. Others who read the table would stop there.
                XDocument.Load(Path.Combine(folder, file));
            }
            catch (Exception error) when (error is ArgumentException or InvalidOperationException or InvalidDataException or FileNotFoundException or XmlException)
            {
                refusal = error is ArgumentException and not DoubledIdException ? FindRefused(rows) : [];
                if (refusal.Length == 0)
                    refusal = [$"{file}: {error.GetBaseException().Message}"];
                hasAllRows &= error is DoubledIdException;
            }

            // Only now are the ids of the rows known.
            mistakes.AddRange([.. unreadable.Select(value => $"{file}{SettingDataException.IdOf(value.Row)}, {value.Name}: {value.Place.Message}"), .. refusal]);
            misread.UnionWith(unreadable.Select(value => value.Row));
            hasAllRows &= unreadable.TrueForAll(value => value.Name != "id");
        }

        // A row that can't be read would be missed wherever it is named.
        string[] notes = [];
        if (hasAllRows)
        {
            mistakes.AddRange(SettingDataCheck.Find(settings).Select(misfit => misfit.Message));
            notes =
            [
                .. fields, .. FindLostIds(settings, lines), .. FindHalfRows(settings, misread), .. FindWrongTimes(settings), .. FindLostRows(settings),
                .. FindLostEntries(settings), .. StoryWalk.FindDeadEnds(settings),
            ];
        }

        if (mistakes.Count > 0)
            throw new SettingDataException([.. mistakes, .. notes]);
        settings.OnLoadFinished();
        return notes;
    }

    /// <summary>All rows for which a load refuses the table. It names only the first, and some not at all.</summary>
    private static string[] FindRefused(IEnumerable<object> rows)
    {
        return [.. rows.OfType<ISettingEntry>().Select(WhyRefused).OfType<string>()];

        static string? WhyRefused(ISettingEntry row)
        {
            try
            {
                row.OnLoadFinished();
                return null;
            }
            catch (Exception error) when (error is ArgumentException or InvalidDataException)
            {
                return $"{SettingDataException.PlaceOf(row)}: {error.Message.Replace($"{row}.", "")}";
            }
        }
    }

    /// <summary>What is switched off may be unfinished. Closed dungeons are shown all the same.</summary>
    private static bool IsSeen(ISettingEntry row) => row switch
    {
        QuestSetting quest => quest.Open == Solution.YES,
        StageSetting stage => stage.Open,
        // Areas of other kinds, such as chapters, are never on the map.
        StageAreaSetting area => area.Show || area.AreaType != AreaType.Normal,
        IAPSetting product => product.Sale == Solution.YES,
        WeeklyActivitySetting activity => activity.Show,
        ActivityLoginGiftSetting gift => gift.Show == Solution.YES,
        MultiQuestGroupSetting side => side.IsOpen,
        _ => true,
    };
}

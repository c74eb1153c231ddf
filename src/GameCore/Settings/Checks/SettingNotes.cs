using System.Xml;
using System.Xml.Linq;
using GameCore.DrawCardGameCore;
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
        var (file, fields, copies, mistakes) = ("", new List<string>(), new List<string>(), new List<string>());
        var (misread, lines, hasAllRows) = (new HashSet<object>(), new Dictionary<object, int>(), true);
        var needed = new NeededValues(lines, misread);
        var unreadable = new List<(object Row, string Name, XmlException Place)>();
        settings = new GameSettingContext(new SettingContextOptions<GameSettingContext>
        {
            XmlSerializerBuilder = (type, serializer) =>
            {
                if (type == typeof(DrawCardSetting))
                    serializer.RecordFound += (row, place) => lines[row] = place.LineNumber;
                serializer.ValueFound += needed.NoteWritten;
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
            unreadable.Clear();
            string[] refusal = [];
            try
            {
                using var table = File.OpenRead(Path.Combine(folder, file));
                step.LoadXmlStream(table);
                // A load passes over a value that is written twice. Others who read the table would stop there.
                copies.AddRange(FindCopies(file, XDocument.Load(Path.Combine(folder, file), LoadOptions.SetLineInfo)));
            }
            catch (Exception error) when (error is ArgumentException or InvalidOperationException or InvalidDataException or FileNotFoundException or XmlException)
            {
                refusal = error is ArgumentException and not DoubledIdException ? needed.FindRefused(file) : [];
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
                .. fields, .. FindLostIds(settings, lines), .. needed.FindLost(settings), .. FindClosed(settings), .. FindHalfRows(settings, misread),
                .. FindDoubled(settings, lines), .. FindKeptIds(settings), .. copies,
                .. FindWrongTimes(settings), .. FindOneWays(settings), .. FindSwapped(settings), .. FindUnreachedRules(settings), .. FindWeakStars(settings),
                .. FindOddNumbers(settings), .. FindMoreThanAll(settings), .. FindWronglyTold(settings), .. FindLostRows(settings), .. FindLostEntries(settings),
                .. StoryWalk.FindDeadEnds(settings),
            ];
        }

        if (mistakes.Count > 0)
            throw new SettingDataException([.. mistakes, .. notes]);
        settings.OnLoadFinished();
        return notes;
    }
}

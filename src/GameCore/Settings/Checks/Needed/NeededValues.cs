using Norv.Settings;

namespace GameCore;

/// <summary>
/// Finds rows that don't say what the game needs of them, though a load takes them as they are. Nothing and none are meant
/// where they are written: price="0".
/// </summary>
/// <param name="lines">Where the rows stand that share an id.</param>
/// <param name="misread">Rows with a value that can't be read, on which it may depend what they need.</param>
internal sealed partial class NeededValues(Dictionary<object, int> lines, HashSet<object> misread)
{
    private readonly Dictionary<object, HashSet<string>> _written = new(ReferenceEqualityComparer.Instance);

    public void NoteWritten(object row, string name)
    {
        if (!_written.TryGetValue(row, out var names))
            _written.Add(row, names = []);
        names.Add(name);
    }

    public IEnumerable<string> FindLost(GameSettingContext tables) =>
    [
        .. Lacking(Written<IIndexableSettingEntry<uint>>().Where(row => row.Index == 0), "id"),
        .. FindLostOfFigures(tables), .. FindLostOfBattles(tables), .. FindLostOfGoods(tables), .. FindLostOfPlaces(tables),
    ];

    /// <summary>
    /// The rows for which a load refuses the table: it names the first, and some only by the program's name for their kind.
    /// </summary>
    public string[] FindRefused(string file)
    {
        return [.. Written<ISettingEntry>().Where(row => SettingDataException.FileOf(row.GetType()).Contains(file)).Select(WhyRefused).OfType<string>()];

        static string? WhyRefused(ISettingEntry row)
        {
            try
            {
                row.OnLoadFinished();
                return null;
            }
            catch (Exception error) when (error is ArgumentException or InvalidDataException)
            {
                var (reason, kind) = (error.Message, $"{row}.");
                // Some explain themselves only behind it.
                if (reason.StartsWith(kind, StringComparison.Ordinal))
                    reason = reason.EndsWith(')') ? reason[(reason.IndexOf('(') + 1)..^1] + "." : reason.Replace(kind, "");
                return $"{SettingDataException.PlaceOf(row)}: {reason}";
            }
        }
    }

    /// <summary>With those that a load leaves out, since they lack their id, group or kind.</summary>
    private IEnumerable<TRow> Written<TRow>() => _written.Keys.OfType<TRow>();

    private IEnumerable<string> Lacking<TRow>(IEnumerable<TRow> rows, params string[] needed)
        where TRow : ISettingEntry =>
        from row in rows
        where !misread.Contains(row)
        let lacks = _written.TryGetValue(row, out var names) ? needed.Except(names).ToArray() : needed
        where lacks.Length > 0
        select $"{PlaceOf(row)}: there is no {string.Join(", no ", lacks)}.";

    /// <summary>Who writes one of the values needs them all.</summary>
    private IEnumerable<string> Together<TRow>(IEnumerable<TRow> rows, params string[] values)
        where TRow : ISettingEntry => Lacking(rows.Where(row => _written.TryGetValue(row, out var names) && names.Overlaps(values)), values);

    private IEnumerable<string> LackingParts<TRow>(IEnumerable<TRow> rows, Func<TRow, IEnumerable<(string Name, object Part)>> parts, params string[] needed)
        where TRow : ISettingEntry =>
        from row in rows
        from part in parts(row)
        let lacks = needed.Except(_written.GetValueOrDefault(part.Part) ?? []).ToArray()
        where lacks.Length > 0
        select $"{PlaceOf(row)}, {part.Name}: there is no {string.Join(", no ", lacks)}.";

    /// <summary>Who has lost its id is found behind the row before it.</summary>
    private string PlaceOf(ISettingEntry row)
    {
        var place = SettingDataException.PlaceOf(row);
        if (lines.TryGetValue(row, out var line))
            return $"{place}, line {line}";
        return place.EndsWith(" #0", StringComparison.Ordinal)
            && _written.Keys.TakeWhile(other => other != row).LastOrDefault(other => other.GetType() == row.GetType()) is { } before
            ? $"{place}, after{SettingDataException.IdOf(before)}" : place;
    }
}

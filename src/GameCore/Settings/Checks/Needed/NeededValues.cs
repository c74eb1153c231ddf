using Norv.Settings;

namespace GameCore;

/// <summary>
/// Finds rows that don't say what the game needs of them, though a load takes them as they are. Nothing and none are meant
/// where they are written: price="0".
/// </summary>
internal sealed partial class NeededValues
{
    private readonly Dictionary<object, HashSet<string>> _written = new(ReferenceEqualityComparer.Instance);

    public void NoteWritten(object row, string name)
    {
        if (!_written.TryGetValue(row, out var names))
            _written.Add(row, names = []);
        names.Add(name);
    }

    public IEnumerable<string> FindLost(GameSettingContext tables) =>
        [.. FindLostOfFigures(tables), .. FindLostOfBattles(tables), .. FindLostOfGoods(tables), .. FindLostOfPlaces(tables)];

    private IEnumerable<string> Lacking<TRow>(IEnumerable<TRow> rows, params string[] needed)
        where TRow : ISettingEntry =>
        from row in rows
        let lacks = _written.TryGetValue(row, out var names) ? needed.Except(names).ToArray() : needed
        where lacks.Length > 0
        select $"{SettingDataException.PlaceOf(row)}: there is no {string.Join(", no ", lacks)}.";
}

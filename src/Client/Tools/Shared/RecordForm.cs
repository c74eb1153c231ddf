using System.Globalization;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>
/// Ties controls to the fields of whichever record is selected. An edit is written at once, then its "then" runs, and all controls
/// show the record anew. Showing never writes. Without a record, edits do nothing and the controls show a new one.
/// </summary>
public sealed class RecordForm<T>(Func<T?> selected)
    where T : class, new()
{
    private readonly List<Action<T>> _shows = [];

    public delegate ref TValue FieldOf<TValue>(T record);

    public void Show()
    {
        var record = selected() ?? new T();
        _shows.ForEach(show => show(record));
    }

    /// <summary>For what no other kind of control covers.</summary>
    public void Shows(Action<T> show) => _shows.Add(show);

    public void Edit(Action<T> change, Action<T>? then = null)
    {
        if (selected() is not { } record)
            return;
        change(record);
        then?.Invoke(record);
        Show();
    }

    /// <summary>Empty stands for 0. What is no such number stays in the box and changes nothing.</summary>
    public void Number<TNumber>(InputField box, FieldOf<TNumber> field, Action<T>? then = null)
        where TNumber : struct, IBinaryInteger<TNumber>
    {
        box.Ended = text =>
        {
            if (TNumber.TryParse(text == "" ? "0" : text, NumberStyles.Integer, null, out var number))
                Store(field, number, then);
        };
        Shows(record => box.SetSilently(TNumber.IsZero(field(record)) ? "" : $"{field(record)}"));
    }

    public void Words(InputField box, FieldOf<string> field, Action<T>? then = null)
    {
        box.Ended = text => Store(field, text, then);
        Shows(record => box.SetSilently(field(record)));
    }

    public void Flag(Button button, FieldOf<bool> field, Action<T>? then = null)
    {
        button.Clicked = () => Edit(record => field(record) = !field(record), then);
        Shows(record => ChoiceButtons.Mark(button, field(record)));
    }

    /// <summary>The first of two buttons stands for true.</summary>
    public void Flag(ChoiceButtons pair, FieldOf<bool> field, Action<T>? then = null)
    {
        pair.Clicked = place => Edit(record => field(record) = place == 0, then);
        Shows(record => pair.Show(field(record) ? 0 : 1));
    }

    /// <summary>The buttons stand for the values from 0.</summary>
    public void OneOf(ChoiceButtons row, FieldOf<byte> field, Action<T>? then = null)
    {
        row.Clicked = place => Edit(record => field(record) = (byte)place, then);
        Shows(record => row.Show(field(record)));
    }

    /// <summary>The buttons stand for the values from 1; the one that holds leads back to 0.</summary>
    public void OneOrNone(ChoiceButtons row, FieldOf<byte> field, Action<T>? then = null)
    {
        row.Clicked = place => Edit(record => field(record) = (byte)(field(record) == place + 1 ? 0 : place + 1), then);
        Shows(record => row.Show(field(record) - 1));
    }

    // A box that was only passed through is no edit.
    private void Store<TValue>(FieldOf<TValue> field, TValue value, Action<T>? then)
    {
        if (selected() is { } record && !Equals(field(record), value))
            Edit(_ => field(record) = value, then);
    }
}

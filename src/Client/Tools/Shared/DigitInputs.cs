using System.Collections;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>An id that is typed digit by digit, each into a field of its own.</summary>
public sealed class DigitInputs : Component
{
    [Wired] private Template Digit = null!;

    private InputField[] _fields = [];
    private char[] _digits = [];
    private int? _next;

    public int Count { get; set; }

    /// <summary>Comes for what is typed, not for what is set.</summary>
    public Action? Changed { get; set; }

    /// <summary>Filled up with zeros at its end.</summary>
    public string Text
    {
        get => new(_digits);
        set => Put(0, value.PadRight(Count, '0'));
    }

    /// <summary>Overwrites the digits from a place on, as far as the row reaches.</summary>
    public void Put(int place, string digits)
    {
        for (var i = place; i < Math.Min(Count, place + digits.Length); i++)
        {
            _digits[i] = digits[i - place];
            _fields[i].SetSilently($"{_digits[i]}");
        }
    }

    protected override void OnCreated()
    {
        (_fields, _digits) = ([.. Enumerable.Range(0, Count).Select(_ => Digit.Copy<InputField>(Object))], new char[Count]);
        foreach (var (place, field) in _fields.Index())
            field.Changed = text => Take(place, text);
        Text = "";
    }

    // The old digit is still there, before or behind what was typed or pasted.
    private void Take(int place, string text)
    {
        var typed = text.Length < 2 ? text : text[0] == _digits[place] ? text[1..] : text[^1] == _digits[place] ? text[..^1] : text;
        // More keys can come in one frame, before the caret has moved on.
        var at = _next ?? place;
        Put(place, $"{_digits[place]}");
        Put(at, typed.Length == 0 ? "0" : typed);
        if (typed.Length > 0)
        {
            _next = at + typed.Length;
            StartRoutine(SelectNextInputField());
        }

        Changed?.Invoke();
    }

    // Not at once, or the next field would take this frame's keys too; and without marking its digit, or typing the same one
    // again would change nothing.
    private IEnumerator SelectNextInputField()
    {
        yield return Wait.EndOfFrame;
        if (_next is { } place)
            Pointer.Select(_fields.ElementAtOrDefault(place)?.Object);
        _next = null;
    }
}

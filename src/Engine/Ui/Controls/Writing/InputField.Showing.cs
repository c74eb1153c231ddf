/*
 * Builds the parts that show the field's text and lays them out again after each change. MakeParts
 * runs once, before Show does anything, and puts the line and its marks into a masked window. Show
 * fills the line from the entry and the text being composed, then sets the window's width, the
 * scroll position and the marks, in that order. Blink runs on each update, sets the caret, and
 * calls Show again if the window's size has changed.
 */
using System.Numerics;
using Line = Vyr.Engine.Text;

namespace Vyr.Engine;

/// <summary>How the field shows its text: cut to the field, moved so that the caret is seen.</summary>
public sealed partial class InputField
{
    private const double BlinkTime = 0.53;

    private Box? _window;
    private WritingMarks? _marks;
    private double _lastChange;
    private Vector2 _shownFor;

    [Wired("Line")]
    public Line? LineText { get; set; }

    private void MakeParts()
    {
        LineText ??= MakeLine("Line");
        LineText.HasMarkup = false;
        LineText.Wrap = TakesLines;

        // The line moves inside a window of the size that it was given.
        _window = new SceneObject("Window", LineText.Object.Parent).Add<Box>();
        _window.Object.SiblingIndex = LineText.Object.SiblingIndex;
        _window.TakePlaceOf(LineText.Box);
        _window.Object.Add<Mask>();
        _marks = new SceneObject("Marks", _window.Object).Add<WritingMarks>();
        LineText.Object.SetParent(_window.Object);
        // Line and marks share parent, anchors and pivot, so places measured in the line hold for
        // the marks too. With the pivot at the top left, a position of zero shows the text's
        // beginning.
        foreach (var part in (ReadOnlySpan<Box>)[LineText.Box, _marks.Box])
        {
            part.Fill();
            part.Pivot = new Vector2(0, 1);
        }
    }

    private Line MakeLine(string name)
    {
        var line = new SceneObject(name, Object).Add<Line>();
        line.Box.Fill(left: 12, right: 12);
        line.Align = TextAlign.Left;
        line.Color = Color.Black;
        return line;
    }

    private void Show()
    {
        // Text can be set before the parts exist; OnCreated calls this again once they do.
        if (!_isReady)
            return;
        _lastChange = Clock.UnscaledTime;
        var shown = Text.Insert(_entry.Caret, _composed);
        // One dot for each UTF-16 unit keeps the entry's indexes valid in the line.
        LineText!.Content = IsPassword ? new string(Dot, shown.Length) : shown;
        if (PlaceholderText.Alive())
            PlaceholderText.Object.Active = LineText.Content.Length == 0;
        ShowRoom();
        MoveIntoView();

        var marks = _marks!;
        // Cleared before the return below, so that no marks stay when writing ends.
        marks.Selected.Clear();
        marks.Composed.Clear();
        (marks.Color, marks.SelectionColor, marks.CaretHeight) = (LineText.Color, SelectionColor, LineText.LineHeight);
        if (!IsWriting)
            return;
        if (_composed.Length > 0)
            LineText.AddAreas(_entry.Caret, _entry.Caret + _composed.Length, marks.Composed);
        else
            LineText.AddAreas(_entry.Start, _entry.End, marks.Selected);
    }

    /// <summary>
    /// From half its limit on, so that nobody writes past the end unawares. A single line makes way for it. Fields for
    /// numbers need none.
    /// </summary>
    private void ShowRoom()
    {
        if (!RoomText.Alive())
            return;
        // With a limit of 20 it shows from 10 units on.
        var isNear = IsWriting && !IsPassword && Allowed == null && Limit > 0 && Text.Length * 2 >= Limit;
        RoomText.Content = $"{Text.Length}/{Limit}";
        // The offset below changes by a difference, so it may run only when the state flips.
        if (isNear == RoomText.Object.Active)
            return;
        RoomText.Object.Active = isNear;
        if (!TakesLines)
            _window!.OffsetMax -= new Vector2(isNear ? RoomText.Box.Size.X : -RoomText.Box.Size.X, 0);
    }

    /// <summary>Gives the line the room it needs, and moves it no further than the caret asks for.</summary>
    private void MoveIntoView()
    {
        var (line, seen) = (LineText!, _window!.Size);
        _shownFor = seen;
        var size = TakesLines
            ? seen with { Y = MathF.Max(line.HeightAt(seen.X), seen.Y) }
            : seen with { X = MathF.Max(line.PreferredWidth + 4, seen.X) };
        line.Box.Size = size;
        var place = Vector2.Zero;
        if (IsWriting)
        {
            var caret = line.PlaceOf(_entry.Caret + _composed.Length);
            place = line.Box.AnchoredPosition;
            // Keeps the caret within the window: seen 200 wide with the caret at 300, the range is
            // -300 to -104, so a line at 0 moves to -104. The inner Max keeps Clamp from throwing
            // in a very narrow window.
            place.X = Math.Clamp(place.X, -caret.X, MathF.Max(seen.X - caret.X - 4, -caret.X));
            place.Y = Math.Clamp(place.Y, -seen.Y - caret.Y, MathF.Max(-caret.Y - line.LineHeight, -seen.Y - caret.Y));
            place = Vector2.Clamp(place, new Vector2(seen.X - size.X, 0), new Vector2(0, size.Y - seen.Y));
        }

        line.Box.AnchoredPosition = place;
        _marks!.Box.SizeDelta = line.Box.SizeDelta;
        _marks.Box.AnchoredPosition = place;
    }

    private void Blink()
    {
        if (_shownFor != _window!.Size)
            Show();
        // Counted from the last change, so the caret shows at once after a key: on for 0.53
        // seconds, then off as long.
        var isOn = IsWriting && (Clock.UnscaledTime - _lastChange) % (BlinkTime * 2) < BlinkTime;
        _marks!.Caret = isOn ? LineText!.PlaceOf(_entry.Caret + _composed.Length) : null;
    }
}

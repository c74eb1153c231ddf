using System.Numerics;

namespace Vyr.Engine;

/// <summary>What keys and the pointer do in the field.</summary>
public sealed partial class InputField
{
    private const double DoubleClickTime = 0.35;

    private double _lastPress = double.NegativeInfinity;
    private int _presses;
    private string _composed = "";

    /// <summary>Hands the keys that have come in since the last time to the field that is being written in, if any.</summary>
    internal static void TakeKeys()
    {
        Keyboard.IsTakenByText |= Current != null;
        // The caret may move on to another field between two keys.
        while (Keyboard.TakeEntry() is { } entry)
            Current?.Take(entry);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsWriting)
            TakeKeys();
        Blink();
    }

    protected override void OnPointer(PointerEvent e)
    {
        switch (e.Kind)
        {
            case PointerKind.Select:
                BeginWriting();
                break;
            case PointerKind.Deselect:
                EndWriting();
                break;
            case PointerKind.Down when IsWriting:
                if (_composed.Length > 0)
                {
                    EndComposing();
                    InputMethod.Begin();
                }

                Press(IndexAt(e.Position));
                Show();
                break;
            case PointerKind.Drag when IsWriting:
                _entry.MoveTo(IndexAt(e.Position), selects: true);
                Show();
                break;
        }
    }

    private void Press(int index)
    {
        _presses = Clock.UnscaledTime - _lastPress < DoubleClickTime ? _presses + 1 : 1;
        _lastPress = Clock.UnscaledTime;
        if (_presses == 1)
            _entry.MoveTo(index, Keyboard.IsShiftHeld);
        else if (_presses == 2)
            _entry.SelectWordAt(index);
        else
            _entry.Select(0, Text.Length);
    }

    private int IndexAt(Vector2 point) => LineText!.IndexAt(Pointer.PlaceOn(LineText.Object, point));

    /// <summary>What stands in the line is what is taken, also if it is still being put together.</summary>
    private void EndComposing()
    {
        InputMethod.End(_composed);
        if (_composed.Length == 0)
            return;
        var before = Text;
        _entry.Insert(_composed);
        _composed = "";
        if (before != Text)
            Guard.Raise(this, Changed, Text);
    }

    private void Take(KeyEntry entry)
    {
        var before = Text;
        if (entry.Composed != null)
        {
            // It takes the place of what is selected, as typed letters do.
            if (entry.Composed.Length > 0)
                _entry.Insert("");
            _composed = entry.Composed;
        }
        else if (entry.Typed != null)
        {
            if (InputMethod.IsEcho(entry.Typed))
                return;
            // The Chinese method puts a sign in front of the word that it goes on with. Any other text ends the word, since
            // not every method says so.
            if (entry.Typed == _composed || !IsSign(entry.Typed))
                _composed = "";
            _entry.Insert(entry.Typed);
        }
        else if (_composed.Length == 0 && entry.Key is { } key)
        {
            // While a text is being put together, keys belong to the input method.
            Press(key, entry.HasControl, entry.HasShift);
        }

        Show();
        if (before != Text)
            Guard.Raise(this, Changed, Text);
    }

    private static bool IsSign(string text) => text.All(letter => char.IsPunctuation(letter) || char.IsSymbol(letter));

    private void Press(Key key, bool hasControl, bool selects)
    {
        switch (key)
        {
            case Key.Backspace or Key.Delete:
                _entry.Delete(key == Key.Delete ? 1 : -1, hasControl);
                break;
            case Key.Left or Key.Right:
                _entry.Move(key == Key.Right ? 1 : -1, hasControl, selects);
                break;
            case Key.Up or Key.Down:
                MoveLine(key == Key.Up, selects);
                break;
            case Key.Home or Key.End:
                MoveToEdge(key == Key.End, hasControl, selects);
                break;
            case Key.Enter when TakesLines:
                _entry.Insert("\n");
                break;
            case Key.Enter:
                Guard.Raise(this, Submitted, Text);
                if (!KeepsWriting)
                    Leave();
                break;
            case Key.Tab:
                WriteInNext(backwards: selects);
                break;
            case Key.Escape:
                _entry.Text = _before;
                Leave();
                break;
            case Key.A or Key.C or Key.X or Key.V when hasControl:
                UseClipboard(key);
                break;
        }
    }

    /// <summary>Goes round the fields that could be clicked, in the order of the layout.</summary>
    private void WriteInNext(bool backwards)
    {
        var fields = Object.Root.GetAllBelow<InputField>().FindAll(other => other == this || other is { IsReadOnly: false, IsInReach: true });
        fields[(fields.IndexOf(this) + fields.Count + (backwards ? -1 : 1)) % fields.Count].Write();
    }

    private void UseClipboard(Key key)
    {
        if (key == Key.A)
            _entry.Select(0, Text.Length);
        if (key is Key.C or Key.X && !IsPassword && _entry.Selected.Length > 0)
            Clipboard.Text = _entry.Selected;
        if (key == Key.X && !IsPassword)
            _entry.Insert("");
        if (key == Key.V)
            _entry.Insert(Clipboard.Text);
    }

    private void MoveLine(bool isUp, bool selects)
    {
        if (!TakesLines)
            return;
        // From the foot of this line to the middle of the next.
        var way = new Vector2(0, LineText!.LineHeight * (isUp ? 1.5f : -0.5f));
        _entry.MoveTo(LineText.IndexAt(LineText.PlaceOf(_entry.Caret) + way), selects);
    }

    private void MoveToEdge(bool isEnd, bool isWhole, bool selects)
    {
        var place = LineText!.PlaceOf(_entry.Caret) + new Vector2(0, LineText.LineHeight / 2);
        var edge = LineText.IndexAt(place with { X = isEnd ? 1e6f : -1e6f });
        _entry.MoveTo(isWhole ? (isEnd ? Text.Length : 0) : edge, selects);
    }
}

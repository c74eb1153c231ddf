using System.Numerics;
using Line = Vyr.Engine.Text;

namespace Vyr.Engine;

/// <summary>
/// A field to write in, with selection, clipboard and input methods. It shows its words in the text named "Line" below
/// it, and the one named "Placeholder" while it is empty. If there is a text named "Room", it says how full the field is.
/// </summary>
public sealed partial class InputField : Control
{
    private const char Dot = '•';

    private readonly TextEntry _entry = new();
    private string _before = "";
    private bool _isReady;

    /// <summary>The field that takes what is typed, if any. Keys that mean something to the game should wait meanwhile.</summary>
    public static InputField? Current { get; private set; }

    /// <summary>Called with the new text whenever it has changed.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Called with the text when the user leaves the field, also by the enter key.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>Called with the text when the user presses the enter key in a field of one line.</summary>
    public Action<string>? Submitted { get; set; }

    public string Text
    {
        get => _entry.Text;
        set => Set(value, raises: true);
    }

    /// <summary>The most UTF-16 units that can be written; 0 for any number.</summary>
    public int Limit
    {
        get => _entry.Limit;
        set => _entry.Limit = value;
    }

    /// <summary>The characters that can be written, such as "0123456789"; nothing for all.</summary>
    public string? Allowed
    {
        get => _entry.Allowed;
        set => _entry.Allowed = value;
    }

    /// <summary>Whether the enter key begins a new line.</summary>
    public bool TakesLines
    {
        get => _entry.TakesLines;
        set => _entry.TakesLines = value;
    }

    /// <summary>Shows dots, and lets nobody copy the text.</summary>
    public bool IsPassword { get; set; }

    /// <summary>The caret stays after the enter key, for the next line of a chat.</summary>
    public bool KeepsWriting { get; set; }

    public bool IsReadOnly { get; set; }

    /// <summary>The words that show while the field is empty.</summary>
    public string Placeholder
    {
        get => PlaceholderText?.Content ?? "";
        set
        {
            if (PlaceholderText != null)
                PlaceholderText.Content = value;
        }
    }

    /// <summary>Behind what is selected.</summary>
    public Color SelectionColor { get; set; } = new(0.35f, 0.6f, 0.95f, 0.45f);

    /// <summary>The frame while someone writes.</summary>
    public Sprite? WritingSprite { get; set; }

    [Wired("Placeholder")]
    public Line? PlaceholderText { get; set; }

    [Wired("Room")]
    public Line? RoomText { get; set; }

    /// <summary>Whether what is typed goes here.</summary>
    public bool IsWriting => Current == this;

    internal float LineHeight => LineText!.LineHeight;

    /// <summary>Where the caret stands on the screen, for the window of an input method.</summary>
    public Vector2 CaretPlace => _marks is { } marks
        ? Pointer.ToScreen(marks.Object, LineText!.PlaceOf(_entry.Caret + _composed.Length))
        : default;

    protected override PointerKind Takes => base.Takes | PointerKind.Dragging | PointerKind.Selection;

    protected override Sprite? SpriteOf(ControlState state) => IsWriting ? WritingSprite : base.SpriteOf(state);

    /// <summary>Sets the text without a word to anyone.</summary>
    public void SetSilently(string text) => Set(text, raises: false);

    /// <summary>Puts the caret into the field, with all of its text selected.</summary>
    public void Write()
    {
        Pointer.Select(Object);
        _entry.Select(0, Text.Length);
        Show();
    }

    /// <summary>Takes the caret out of the field.</summary>
    public void Leave()
    {
        if (Pointer.Selected == Object)
            Pointer.Select(null);
        EndWriting();
    }

    protected override void OnCreated()
    {
        MakeParts();
        _isReady = true;
        Show();
    }

    protected override void OnDisabled()
    {
        Leave();
        base.OnDisabled();
    }

    private void Set(string? text, bool raises)
    {
        var before = Text;
        _entry.Text = text ?? "";
        if (before == Text)
            return;
        Show();
        if (raises)
            Guard.Raise(this, Changed, Text);
    }

    private void BeginWriting()
    {
        if (IsWriting || IsReadOnly)
            return;
        Current.OrNone()?.Leave();
        Current = this;
        InputMethod.Begin();
        _before = Text;
        Show();
    }

    private void EndWriting()
    {
        if (!IsWriting)
            return;
        Current = null;
        EndComposing();
        _entry.MoveTo(_entry.Caret);
        Show();
        Guard.Raise(this, Ended, Text);
    }
}

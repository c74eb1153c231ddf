namespace Vyr.Engine;

/// <summary>The keys of this frame.</summary>
public static class Keyboard
{
    private static readonly HashSet<Key> Held = [];
    private static readonly HashSet<Key> Pressed = [];
    private static readonly HashSet<Key> Released = [];
    private static readonly List<KeyEntry> EntryList = [];
    private static int _taken;

    /// <summary>What was pressed and typed in this frame, in its order; held keys repeat. For what takes text.</summary>
    public static IReadOnlyList<KeyEntry> Entries => EntryList;

    /// <summary>Whether a text has taken the keys of this frame, also one that the enter key has ended with it. Then they mean nothing else.</summary>
    public static bool IsTakenByText { get; internal set; }

    public static bool IsShiftHeld => IsHeld(Key.LeftShift) || IsHeld(Key.RightShift);

    /// <summary>Control, or the key that stands for it on some machines.</summary>
    public static bool IsControlHeld =>
        IsHeld(Key.LeftControl) || IsHeld(Key.RightControl) || IsHeld(Key.LeftCommand) || IsHeld(Key.RightCommand);

    public static bool IsHeld(Key key) => Held.Contains(key);

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool WasPressed(Key key) => Pressed.Contains(key);

    /// <summary>Whether the key went up in this frame.</summary>
    public static bool WasReleased(Key key) => Released.Contains(key);

    internal static void BeginFrame()
    {
        Pressed.Clear();
        Released.Clear();
        EntryList.Clear();
        _taken = 0;
        IsTakenByText = false;
    }

    /// <summary>The next entry that no text has been asked to take yet.</summary>
    internal static KeyEntry? TakeEntry() => _taken < EntryList.Count ? EntryList[_taken++] : null;

    internal static void Press(Key key)
    {
        if (Held.Add(key))
            Pressed.Add(key);
        EntryList.Add(new KeyEntry(key) { HasShift = IsShiftHeld, HasControl = IsControlHeld });
    }

    internal static void Release(Key key)
    {
        if (Held.Remove(key))
            Released.Add(key);
    }

    internal static void Enter(KeyEntry entry) => EntryList.Add(entry);

    internal static void Reset()
    {
        BeginFrame();
        Held.Clear();
    }
}
